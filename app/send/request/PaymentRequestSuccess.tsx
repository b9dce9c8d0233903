import { useEffect, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { useHeader } from 'app/components/hooks/useHeader';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getPaymentRequestSuccessOptionsTitle } from 'app/components/UI/headers/flowNavbarOptions';
import type { HeaderNavigation } from 'app/components/UI/headers/headerControls';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { Icon } from 'app/components/UI/pictures/Icon';
import { QrCode } from 'app/components/UI/pictures/QrCode';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { AppLogger } from 'app/engine/AppLogger';
import { renderNumber } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { showClipboardAlert } from 'app/store/slices/alert';
import { protectWalletModalVisible } from 'app/store/slices/user';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { shareText } from 'platform/share';

const header = (colors: ThemeColors, navigation: HeaderNavigation) =>
  getPaymentRequestSuccessOptionsTitle(navigation, colors);

/** A finished request, to copy, to share or to show as a code. */
export function PaymentRequestSuccess({ navigation, route }: ScreenProps<'PaymentRequestSuccess'>) {
  const { link = '', qrLink = '', amount = '', symbol = '' } = route.params ?? {};
  useHeader(navigation, header);
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const dispatch = useDispatch();
  const [qrModalVisible, setQrModalVisible] = useState(false);
  const closeQrModal = () => setQrModalVisible(false);
  // On leaving, prompts the user to protect the wallet, since it is about to receive funds.
  useEffect(() => () => void dispatch(protectWalletModalVisible()), [dispatch]);

  const copy = async () => {
    await ClipboardHelper.setString(link);
    dispatch(showClipboardAlert({ msg: strings('payment_request.link_copied') }));
  };
  const share = () =>
    shareText({ message: link }).catch(error =>
      AppLogger.log('Error while trying to share payment request', error),
    );
  const buttons = [
    { icon: 'link', text: 'payment_request.copy_to_clipboard', onPress: () => copy().catch(AppLogger.error) },
    { icon: 'qrcode', text: 'payment_request.qr_code', onPress: () => setQrModalVisible(true) },
    { icon: 'share', text: 'payment_request.send_link', onPress: share },
  ] as const;
  const strong = { color: colors.text.default };

  return (
    <MenuPage testID="send-link-screen">
      <View style={styles.head}>
        <View style={[styles.disc, { backgroundColor: colors.primary.muted }]}>
          <Icon name="share" size={32} color={colors.primary.default} />
        </View>
        <Text accessibilityRole="header" style={[typography.title, styles.centred, strong]}>
          {strings('payment_request.send_link')}
        </Text>
        <Text style={[typography.body, styles.centred, { color: colors.text.alternative }]}>
          {`${strings('payment_request.description_1')}\n${strings('payment_request.description_2')}`}
          {/* An amount that is too small for the short form must not read as nothing. */}
          <Text style={[typography.bodyBold, strong]}>
            {` ${Number(renderNumber(amount)) ? renderNumber(amount) : amount} ${symbol}`}
          </Text>
        </Text>
      </View>
      <View style={[styles.card, { backgroundColor: colors.background.alternative }]}>
        <Text
          selectable
          testID="request-link"
          style={[typography.small, { color: colors.primary.alternative }]}
        >
          {link}
        </Text>
      </View>
      <View style={styles.buttons}>
        {buttons.map(({ icon, text, onPress }) => (
          <ThemedButton
            key={icon}
            type={icon === 'share' ? 'blue' : 'normal'}
            testID={`request-${icon}-button`}
            onPress={() => void onPress()}
            childGroupStyle={styles.label}
          >
            <Icon
              name={icon}
              size={18}
              color={icon === 'share' ? colors.primary.inverse : colors.primary.default}
            />
            {strings(text)}
          </ThemedButton>
        ))}
      </View>
      <BottomSheet isVisible={qrModalVisible} onClose={closeQrModal} testID="payment-request-qrcode">
        <View style={styles.sheetHead}>
          <Text accessibilityRole="header" style={[typography.heading, styles.fill, strong]}>
            {strings('payment_request.request_qr_code')}
          </Text>
          <IconButton
            testID="payment-request-qrcode-close-button"
            name="close"
            label={strings('navigation.close')}
            onPress={closeQrModal}
          />
        </View>
        <View style={styles.code}>
          {/* The picture has a quiet margin around the code. */}
          <QrCode testID="request-qr-code" value={qrLink} size={Math.min(width - 160 + space.xxl, 360)} />
        </View>
      </BottomSheet>
    </MenuPage>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.m },
  disc: { padding: space.xl, borderRadius: radius.pill },
  centred: { textAlign: 'center' },
  card: { padding: space.l, borderRadius: radius.l },
  buttons: { gap: space.m },
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
  sheetHead: { flexDirection: 'row', alignItems: 'center', paddingLeft: space.xl, paddingRight: space.m },
  fill: { flex: 1 },
  code: { alignItems: 'center', paddingVertical: space.xl },
});
