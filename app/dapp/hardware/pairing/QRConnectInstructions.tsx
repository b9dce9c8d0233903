/*
 * Shows the first step of pairing: texts with two web links among them, a picture and one button.
 * Nothing is scanned or loaded here; the button calls `onConnect`, and the parent swaps this step
 * for the picker once it has accounts. After a failed attempt it stays, with the banner above the
 * texts.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { strings } from 'app/i18n/strings';
import { HardwareWalletPicture } from 'app/images/HardwareWalletPicture';
import { LinkUrls } from 'app/navigation/links';
import { openWebPage } from 'app/navigation/navigation';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { PairingStep } from './PairingStep';

/** What to do on the device before its code is scanned. */
export function QRConnectInstructions({ banner, onConnect }: { banner: ReactNode; onConnect: () => void }) {
  const { colors } = useTheme();
  // Called as a plain function and not used as a component, since a component defined in here
  // would be a new type at each render and be mounted afresh.
  const line = (text: string) => (
    <Text style={[typography.body, { color: colors.text.default }]}>{text}</Text>
  );
  // The visible text is also passed to `openWebPage` as its second argument, where the account row
  // passes the explorer's host.
  const link = (text: string, url: string) => (
    <Text
      accessibilityRole="link"
      onPress={() => openWebPage(url, text)}
      style={[typography.bodyBold, styles.link, { color: colors.primary.default }]}
    >
      {text}
    </Text>
  );
  return (
    <PairingStep
      title={strings('connect_qr_hardware.title')}
      buttons={
        <ThemedButton type="confirm" testID="qr-continue-button" onPress={onConnect}>
          {strings('connect_qr_hardware.button_continue')}
        </ThemedButton>
      }
    >
      {banner}
      <View>
        {line(strings('connect_qr_hardware.description1'))}
        {link(strings('connect_qr_hardware.description2'), LinkUrls.KEYSTONE_SUPPORT_VIDEO)}
        {line(strings('connect_qr_hardware.description3'))}
        {link(strings('connect_qr_hardware.description4'), LinkUrls.KEYSTONE_SUPPORT)}
        {line(strings('connect_qr_hardware.description5'))}
        {line(strings('connect_qr_hardware.description6'))}
      </View>
      <View style={styles.picture}>
        <HardwareWalletPicture />
      </View>
    </PairingStep>
  );
}

/**
 * `alignSelf` keeps a link as wide as its text, so that a touch on the empty space beside it does
 * not open the page.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', paddingTop: space.xs, paddingBottom: space.l },
  picture: { alignItems: 'center', paddingTop: space.s },
});
