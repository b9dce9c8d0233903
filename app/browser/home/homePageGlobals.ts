import { Analytics } from 'app/analytics/Analytics';
import type { Bookmark } from 'app/store/slices/bookmarks';
import { store } from 'app/store/store';

/** What a home page finds on its window. */
export async function homePageGlobals(favorites?: Bookmark[]): Promise<Record<string, unknown>> {
  const distinctId = await Analytics.getDistinctId();
  const { bookmarks, settings } = store.getState();
  return {
    __vxFavorites: favorites ?? bookmarks,
    __vxSearchEngine: settings.searchEngine,
    __vxVantrel: !!Analytics.getEnabled(),
    __vxDistinctId: String(distinctId),
    __vxMixpanelToken: 'undefined',
  };
}
