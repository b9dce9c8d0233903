import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewErrorBoundary } from 'app/access/errors/ViewErrorBoundary';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useLoaded } from 'app/components/hooks/useLoaded';
import { PageLoadProgressBar } from 'app/components/UI/status/PageLoadProgressBar';
import { ProviderScriptLoader } from 'app/dapp/inpage/ProviderScriptLoader';
import { AppDefaults } from 'app/engine/AppDefaults';
import { AboveKeyboard } from 'platform/keyboard';
import { WebPage } from 'platform/webView';
import { AddressLine } from '../toolbar/AddressLine';
import { BOTTOM_BAR_HEIGHT } from '../toolbar/BottomBar';
import { BrowserToolbar } from '../toolbar/BrowserToolbar';
import { PageLoadErrorView } from '../warnings/PageLoadErrorView';
import { PhishingWarning } from '../warnings/PhishingWarning';
import { SPA_urlChangeListener } from './pageScripts';
import { useBrowserTab, type BrowserTabOptions } from './useBrowserTab';

/** What a header can show of the page. */
export interface ShownPage {
  url: string;
  icon?: string;
  error: boolean;
  showUrlModal(): void;
}

interface Props extends BrowserTabOptions {
  /** The chosen tab. The others keep their pages out of sight. */
  isChosen: boolean;
  showBottomBar?: boolean;
  /** For a screen whose header names the page. Without it the tab does so itself. */
  onPage?(page: ShownPage): void;
  showTabs(): void;
  newTab(): void;
}

const loadEntryScript = async () => (await ProviderScriptLoader.get()) + SPA_urlChangeListener;

/** One tab: a web view with the wallet's provider injected. */
export const BrowserTab = (props: Props) => (
  <View style={props.isChosen ? styles.fill : styles.hidden} collapsable={false}>
    <ViewErrorBoundary view={props.kind.view}>
      <Tab {...props} />
    </ViewErrorBoundary>
  </View>
);

function Tab({ isChosen, showBottomBar, onPage, showTabs, newTab, ...options }: Props) {
  const [state, session] = useBrowserTab(options);
  const { sourceUrl, blockedPageUrl, loadError, icon } = state;
  const pageEntryScript = useLoaded(loadEntryScript);
  const bottomRoom = useBottomRoom();
  const url = blockedPageUrl ?? state.displayUrl;
  const error = !!(loadError || blockedPageUrl);

  useEffect(() => {
    if (isChosen) onPage?.({ url, icon, error, showUrlModal: () => session.showUrlModal() });
  }, [isChosen, onPage, url, icon, error, session]);

  const errorView = (failure: { description?: string }) => (
    <PageLoadErrorView error={failure} returnHome={session.goHome} />
  );
  return (
    <>
      {isChosen && !onPage ? (
        <AddressLine
          url={url}
          hasFailed={error}
          onPress={options.kind.isPinned ? undefined : () => session.showUrlModal()}
        />
      ) : null}
      <AboveKeyboard
        inset={bottomRoom + (showBottomBar ? BOTTOM_BAR_HEIGHT : 0)}
        style={[styles.fill, !showBottomBar && { marginBottom: bottomRoom }]}
      >
        {sourceUrl && pageEntryScript ? (
          <WebPage
            key={state.viewKey}
            ref={session.attach}
            testID="browser-webview"
            source={{ uri: sourceUrl }}
            // Neither a finger nor the keyboard may reach a page behind the warning.
            style={!!blockedPageUrl && styles.hidden}
            injectedScript={pageEntryScript}
            userAgent={AppDefaults.USER_AGENT}
            onShouldStart={session.handleNavigationRequest}
            onLoadStart={session.handlePageLoadStart}
            onLoadEnd={session.handlePageLoadEnd}
            onLoadProgress={session.handleLoadProgress}
            onMessage={session.handlePageMessage}
            onError={session.handleLoadError}
            renderError={errorView}
          />
        ) : null}
        {!sourceUrl && loadError ? errorView(loadError) : null}
        <PageLoadProgressBar progress={state.progress} />
        {blockedPageUrl ? (
          <PhishingWarning
            fullUrl={blockedPageUrl}
            goBackToSafety={session.goBackToSafety}
            continueToPhishingSite={session.continueToPhishingSite}
            openUrl={help => void session.openUrl(help)}
          />
        ) : null}
      </AboveKeyboard>
      {isChosen && showBottomBar ? (
        <BrowserToolbar
          state={state}
          session={session}
          navigation={options.navigation}
          showTabs={showTabs}
          newTab={newTab}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' },
});
