/*
 * Offers a single button that has the selected account sign and then acts on the outcome. Success
 * is recorded as a flag in the store; the component itself does not navigate afterwards. Expected
 * failures show a message, while a thrown error is caught at the button and only logged.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { RoundedTextButton } from 'app/components/UI/buttons/RoundedTextButton';
import { getOnboardingNavbarOptionsNoBack } from 'app/components/UI/headers/navbarOptions';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { HeronPicture } from 'app/images/HeronPicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { signInBySignature } from 'app/service/signIn/signInBySignature';
import { failureToast } from 'app/service/texts/notices';
import { setSignLoginedIn } from 'app/store/slices/kelda';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { alert } from 'platform/alert';

/**
 * Defined outside the component, so the function stays the same one from render to render.
 */
const header = (colors: ThemeColors) => getOnboardingNavbarOptionsNoBack(colors);

/** Signs the selected account in to the back end without a password. */
export function SignatureSignIn({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const account = useSelectedAddress();
  // The layout follows the window, also after a rotation. At 400 by 800 the picture is 200 wide,
  // the top padding 128, the foot 160 high and the button 240 wide.
  const { width, height } = useWindowDimensions();
  const { colors } = useTheme();
  useHeader(navigation, header);

  async function connect() {
    // Without a selected account there is nothing to sign with, so the attempt ends here, before
    // any request.
    if (!account) return failureToast(strings('borvik.nologin'));
    const outcome = await signInBySignature(account);
    if (outcome === 'signed in') dispatch(setSignLoginedIn(true));
    // An outcome other than these two would pass without a message and leave the flag as it was.
    if (outcome === 'failed') alert(strings('kelda.wallet.sign_exception'));
  }

  return (
    <View
      testID="signature-sign-in"
      style={[styles.page, { paddingTop: height * 0.16, backgroundColor: colors.background.default }]}
    >
      <HeronPicture size={width / 2} />
      <View style={[styles.foot, { height: height * 0.2 }]}>
        <RoundedTextButton
          btnText={strings('kelda.wallet.connect_wallet')}
          onPress={() => connect().catch(AppLogger.error)}
          style={{ width: width * 0.6, height: 45 }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  foot: { justifyContent: 'flex-end' },
});
