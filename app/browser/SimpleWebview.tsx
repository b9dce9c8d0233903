import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useHeader } from 'app/components/hooks/useHeader';
import { getWebviewNavbar } from 'app/components/UI/headers/flowNavbarOptions';
import { PageLoadProgressBar } from 'app/components/UI/status/PageLoadProgressBar';
import { AppLogger } from 'app/engine/AppLogger';
import { getHost, isWebAddress } from 'app/engine/browserInput';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { AboveKeyboard } from 'platform/keyboard';
import { shareText } from 'platform/share';
import { WebPage } from 'platform/webView';
import { openContactLink } from './openContactLink';
import { PageLoadErrorView } from './warnings/PageLoadErrorView';

/** Shows one web page, without a wallet provider. Messages from the page are ignored. */
export function SimpleWebview({ navigation, route }: ScreenProps<'SimpleWebview'>) {
  const { colors } = useTheme();
  const paddingBottom = useBottomRoom();
  const [progress, setProgress] = useState(0);
  const url = isWebAddress(route.params?.url) ? route.params.url : '';
  const title = route.params?.title || getHost(url);

  const header = useCallback(
    (palette: ThemeColors) => {
      const share = () => {
        if (url)
          shareText({ url }).catch(error =>
            AppLogger.log('Error while trying to share simple web view', error),
          );
      };
      return getWebviewNavbar(navigation, { params: { title, dispatch: share } }, palette);
    },
    [navigation, title, url],
  );
  useHeader(navigation, header);

  return (
    <View style={{ flex: 1, paddingBottom, backgroundColor: colors.background.default }}>
      {url ? (
        <AboveKeyboard inset={paddingBottom} style={{ flex: 1 }}>
          <WebPage
            testID="simple-webview"
            source={{ uri: url }}
            onShouldStart={request => {
              openContactLink(request.url);
              return isWebAddress(request.url);
            }}
            onLoadProgress={setProgress}
            renderError={error => <PageLoadErrorView error={error} />}
          />
        </AboveKeyboard>
      ) : null}
      <PageLoadProgressBar progress={progress} />
    </View>
  );
}
