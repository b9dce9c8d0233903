/*
 * Turns presses on the bottom row into calls on the tab's session, and reports them to analytics.
 * Which buttons are enabled follows the session's state, while the only state held here is whether
 * the options menu is open. Opening the switcher is left to the parent.
 */
import { useState } from 'react';
import { track } from 'app/analytics/track';
import { IconButton, type IconButtonProps } from 'app/components/UI/buttons/IconButton';
import { strings } from 'app/i18n/strings';
import { baseStyles } from 'app/theme/theme';
import { BottomBar } from './BottomBar';
import { browserOptions, type ToolbarTab } from './browserOptions';
import { OpenTabsBadge } from './OpenTabsBadge';
import { OptionsMenu } from './OptionsMenu';

/**
 * The props are spread last, so a caller can replace the default size and style.
 */
const Button = (props: IconButtonProps) => <IconButton size={24} style={baseStyles.flexGrow} {...props} />;

/** Back, forward, search, tabs, home and options. */
export function BrowserToolbar({ showTabs, ...tab }: ToolbarTab & { showTabs(): void }) {
  const { state, session } = tab;
  const [optionsVisible, setOptionsVisible] = useState(false);

  // Returns a press handler that acts first and reports afterwards.
  const move = (go: () => void, option_chosen: string) => () => {
    go();
    track('BROWSER_NAVIGATION', { option_chosen, os: 'android' });
  };
  // On the start address with no blocked page, this reloads and returns before DAPP_HOME is
  // tracked. The surrounding move still reports the press.
  const goHome = () => {
    if (state.url === session.kind.startUrl() && !state.blockedPageUrl) return session.reloadPage();
    session.goHome();
    track('DAPP_HOME');
  };
  const search = () => {
    session.showUrlModal();
    track('BROWSER_SEARCH_USED', { option_chosen: 'Browser Bottom Bar Menu' });
  };
  // Also serves as the menu's onClose, so closing the menu clears the selection and is tracked
  // too.
  const toggleOptions = () => {
    session.deselectPageText();
    setOptionsVisible(!optionsVisible);
    track('DAPP_BROWSER_OPTIONS');
  };

  // goBack and goForward are handed over as bare functions, so they must work without being called
  // on the session.
  return (
    <BottomBar>
      <Button
        testID="go-back-button"
        name="angle-left"
        label={strings('browser.go_back')}
        disabled={!state.canGoBack}
        onPress={move(session.goBack, 'Go Back')}
      />
      <Button
        testID="go-forward-button"
        name="angle-right"
        label={strings('browser.go_forward')}
        disabled={!state.canGoForward}
        onPress={move(session.goForward, 'Go Forward')}
      />
      <Button testID="search-button" name="search" label={strings('browser.search')} onPress={search} />
      <OpenTabsBadge
        onPress={() => {
          // Requested before showTabs, which takes the picture of the page.
          session.deselectPageText();
          showTabs();
        }}
      />
      <Button
        testID="home-button"
        name="home"
        label={strings('browser.home')}
        onPress={move(goHome, 'Go Home')}
      />
      <Button
        testID="options-button"
        name="ellipsis"
        label={strings('controls.menu')}
        onPress={toggleOptions}
      />
      {optionsVisible ? <OptionsMenu options={browserOptions(tab)} onClose={toggleOptions} /> : null}
    </BottomBar>
  );
}
