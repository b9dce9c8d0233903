/*
 * Shows a secret that is already revealed on two tabs, as text or as a QR code drawn from the same
 * string. Changing the tab and copying are each reported to analytics. Only the tab index is kept
 * in state; the secret stays a property, so it goes when the parent stops passing it.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { PlainTabs } from 'app/components/UI/layout/PlainTabs';
import { Icon } from 'app/components/UI/pictures/Icon';
import { QrCode } from 'app/components/UI/pictures/QrCode';
import { AppDefaults } from 'app/engine/AppDefaults';
import { strings } from 'app/i18n/strings';
import { showClipboardAlert } from 'app/store/slices/alert';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { deviceInfo } from 'platform/deviceInfo';
import { trackRevealed } from './revealEvents';

/** Older versions of Android let every app read the clipboard. */
const isAndroidSupportedVersion = () =>
  deviceInfo.platform !== 'android' || deviceInfo.apiLevel >= AppDefaults.LEAST_SUPPORTED_ANDROID_API_LEVEL;

/** Few enough for a narrow phone: a word that is scrolled out of sight would not be written down. */
const LETTERS_PER_LINE = 24;

/**
 * The position in this list is the tab index. `key` picks the label and the content, `action` goes
 * into the event. A private key shown as text also reports "viewed SRP"; the event name tells the
 * two apart.
 */
const tabs = [
  { key: 'text', action: 'viewed SRP' },
  { key: 'qr_code', action: 'viewed QR code' },
] as const;

interface Props {
  /**
   * Completes the text keys, such as `reveal_credential.private_key_copied_android`, and decides
   * which events are sent.
   */
  credentialName: string;
  credential: string;
}

/** The secret as text and as a QR code. */
export function RevealedCredential({ credentialName, credential }: Props) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  // Follows the window, so the QR code is sized anew when the phone is turned.
  const { width } = useWindowDimensions();
  const [tab, setTab] = useState(0);
  const isPrivateKey = credentialName === 'private_key';
  const heading = strings(`reveal_credential.${credentialName}`);

  // The event is sent before copying starts, so it counts the attempt. The alert comes after the
  // wait, so a copy that fails is not announced as done.
  const copy = async () => {
    trackRevealed(isPrivateKey, { action: 'copied to clipboard' });
    await ClipboardHelper.setStringExpire(credential);
    const msg = strings(`reveal_credential.${credentialName}_copied_android`);
    dispatch(showClipboardAlert({ msg, width: '70%' }));
  };

  // The text field has at least three lines: 64 characters need 64 / 24, rounded up to 3, and 100
  // characters get 5. The QR code leaves 160 of the width free and stops growing at 320, so a
  // window 390 wide gives a code of 230.
  return (
    <View style={styles.box}>
      <PlainTabs
        labels={tabs.map(({ key }) => strings(`reveal_credential.${key}`))}
        index={tab}
        onIndexChange={index => {
          setTab(index);
          trackRevealed(isPrivateKey, { action: tabs[index].action });
        }}
        style={[styles.tabs, { borderColor: colors.border.muted }]}
      />
      {tabs[tab].key === 'text' ? (
        <>
          <Text style={[typography.bodyBold, styles.centred, { color: colors.text.default }]}>{heading}</Text>
          <TextInput
            testID="private-credential-text"
            accessibilityLabel={heading}
            value={credential}
            editable={false}
            multiline
            numberOfLines={Math.max(3, Math.ceil(credential.length / LETTERS_PER_LINE))}
            selectTextOnFocus
            style={[
              typography.body,
              styles.secret,
              {
                color: colors.text.default,
                borderColor: colors.border.default,
                backgroundColor: colors.background.alternative,
              },
            ]}
          />
          {isAndroidSupportedVersion() ? (
            <ThemedButton
              type="transparent-blue"
              onPress={copy}
              testID="private-credential-touchable"
              childGroupStyle={styles.copy}
            >
              <Icon name="copy-outline" size={20} color={colors.primary.default} />
              {strings('reveal_credential.copy_to_clipboard')}
            </ThemedButton>
          ) : null}
        </>
      ) : (
        <View style={styles.code}>
          <QrCode value={credential} size={Math.min(width - 160, 320)} accessibilityLabel={heading} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: space.l },
  tabs: { borderBottomWidth: 1 },
  centred: { textAlign: 'center' },
  secret: { minHeight: 104, padding: space.l, borderWidth: 1, borderRadius: radius.m, textAlign: 'center' },
  copy: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
  code: { alignItems: 'center', paddingVertical: space.s },
});
