import { useDispatch, useSelector } from 'react-redux';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { clearHistory } from 'app/store/slices/browser';
import { clearHosts } from 'app/store/slices/privacy';
import { clearCookies } from 'platform/webView';
import { ClearingSetting } from '../page/ClearingSetting';

async function forgetCookies() {
  await clearCookies();
  void AppLogger.log('Browser cookies cleared');
}

/** Clears what the browser remembers of sites, and what sites remember of the user. */
export function BrowserDataSettings() {
  const dispatch = useDispatch();
  const hasHosts = useSelector(({ privacy }: RootState) => Object.keys(privacy.approvedHosts).length > 0);
  const hasHistory = useSelector(({ browser }: RootState) => browser.history.length > 0);
  return (
    <>
      <ClearingSetting
        testID="clear-privacy-section"
        title={strings('app_settings.clear_privacy_title')}
        description={strings('app_settings.clear_privacy_desc')}
        question={strings('app_settings.clear_approvals_modal_title')}
        consequence={strings('app_settings.clear_approvals_modal_message')}
        disabled={!hasHosts}
        clear={() => dispatch(clearHosts())}
      />
      <ClearingSetting
        title={strings('app_settings.clear_browser_history_desc')}
        description={strings('app_settings.clear_history_desc')}
        question={strings('app_settings.clear_browser_history_modal_title')}
        consequence={strings('app_settings.clear_browser_history_modal_message')}
        disabled={!hasHistory}
        clear={() => dispatch(clearHistory())}
      />
      <ClearingSetting
        testID="clear-cookies-section"
        title={strings('app_settings.clear_browser_cookies_desc')}
        description={strings('app_settings.clear_cookies_desc')}
        question={strings('app_settings.clear_cookies_modal_title')}
        consequence={strings('app_settings.clear_cookies_modal_message')}
        clear={forgetCookies}
      />
    </>
  );
}
