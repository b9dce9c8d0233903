import { AppDefaults } from 'app/engine/AppDefaults';
import { AppLogger } from 'app/engine/AppLogger';
import { REVIEW_EVENT_COUNT, REVIEW_SHOWN_TIME } from 'app/StorageKeys';
import { openUrl } from 'platform/links';
import { defaultPreferences } from 'platform/storage';
import { canReview, requestReview } from 'platform/storeReview';

const EVENTS_UNTIL_PROMPT = 6;
/** A third of a year, in ms. */
const TIME_BETWEEN_PROMPTS = 10519200000;
const STORE_PAGE = `market://details?id=${AppDefaults.BUNDLE_IDS.ANDROID}`;

interface NavigationReference {
  current?: { navigate(route: string): void } | null;
}

/** Asks now and then for a rating in the phone's store, after good things happened. */
export const ReviewPrompter = {
  /** Used to open the app's own rating dialog when the system's is not available. */
  navigationRef: undefined as NavigationReference | undefined,

  async promptReview(): Promise<void> {
    await this.addEventCount();
    if (await this.checkReviewCriteria()) void this.handlePrompt();
  },

  async addEventCount(): Promise<void> {
    try {
      const count = (await defaultPreferences.getItem(REVIEW_EVENT_COUNT)) ?? '0';
      await defaultPreferences.setItem(REVIEW_EVENT_COUNT, String(parseInt(count, 10) + 1));
    } catch {
      // Losing one counted event does not matter.
    }
  },

  async checkReviewCriteria(): Promise<boolean> {
    try {
      if (!(await canReview())) return false;
      const count = await defaultPreferences.getItem(REVIEW_EVENT_COUNT);
      const shown = (await defaultPreferences.getItem(REVIEW_SHOWN_TIME)) ?? '0';
      const isLongAgo = Date.now() - parseInt(shown, 10) > TIME_BETWEEN_PROMPTS;
      return isLongAgo && parseInt(count ?? '', 10) >= EVENTS_UNTIL_PROMPT;
    } catch {
      return false;
    }
  },

  async resetReviewCriteria(): Promise<void> {
    try {
      await defaultPreferences.setItem(REVIEW_EVENT_COUNT, '0');
      await defaultPreferences.setItem(REVIEW_SHOWN_TIME, String(Date.now()));
    } catch {
      // The next counted event tries again.
    }
  },

  async handlePrompt(): Promise<void> {
    try {
      await requestReview();
    } catch (error) {
      this.openVexelReview();
      void AppLogger.log('Falling back to VX review prompt', error);
    }
    void this.resetReviewCriteria();
  },

  openVexelReview(): void {
    this.navigationRef?.current?.navigate('ReviewModal');
  },

  async openFallbackStoreReview(): Promise<void> {
    try {
      await openUrl(STORE_PAGE);
    } catch {
      // The phone has no app store to open.
    }
  },
};
