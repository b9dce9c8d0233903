/*
 * Gives the browser's home page its way to bookmarks, the tutorial and the address bar. The table
 * is built for every requester, so the right to call is tested at the time of each call and not
 * when the table is made.
 */
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import { removeBookmark } from 'app/store/slices/bookmarks';
import { setOnboardingWizardStep } from 'app/store/slices/wizard';
import { store } from 'app/store/store';
import { listOf, type MethodTable } from 'kit/rpc/engine/Middleware';
import { unauthorized } from 'kit/rpc/errors';
import { confirm } from 'platform/alert';
import { askUser } from '../askUser';
import { requireActiveTab } from '../permissions';
import type { HomePage, Requester } from '../Requester';

/** The methods that only the browser's home page may call. */
export function homePageMethods(requester: Requester): MethodTable {
  const { homePage } = requester;

  // Tested anew on each call, since one tab can show the home page now and another site later. A
  // requester without `homePage`, or on another page, gets "Forbidden."
  function requireHomePage(): HomePage {
    requireActiveTab(requester);
    if (!homePage?.isHomepage()) throw unauthorized('Forbidden.');
    return homePage;
  }

  return {
    async vexel_removeFavorite(request) {
      const home = requireHomePage();
      const favorites = store.getState().bookmarks;
      const isAgreed = await askUser(requester, () =>
        confirm(strings('browser.remove_bookmark_title'), strings('browser.remove_bookmark_msg'), {
          ok: strings('browser.yes'),
          cancel: strings('browser.cancel'),
        }),
      );
      if (isAgreed) {
        store.dispatch(removeBookmark({ url: String(listOf(request)[0]) }));
        // The tab may have left the home page while the alert was open, and the bookmarks must not
        // be injected into another site.
        if (home.isHomepage()) home.injectHomePageScripts(store.getState().bookmarks);
      }
      return { favorites };
    },
    vexel_showTutorial() {
      const { wizardScrollAdjusted } = requireHomePage();
      if (wizardScrollAdjusted) wizardScrollAdjusted.current = false;
      store.dispatch(setOnboardingWizardStep(1));
      navigate('WalletView');
      return true;
    },
    vexel_showAutocomplete() {
      requireHomePage().toggleUrlModal();
      return true;
    },
    vexel_injectHomepageScripts() {
      // Unlike the others, this one does not throw elsewhere: it does nothing and still answers
      // true.
      if (homePage?.isHomepage()) homePage.injectHomePageScripts();
      return true;
    },
  };
}
