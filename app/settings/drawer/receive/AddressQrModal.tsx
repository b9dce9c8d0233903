import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions } from 'react-native';
import { copyAccountToClipboard } from 'app/accounts/copyAccountToClipboard';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { QrCode } from 'app/components/UI/pictures/QrCode';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { processAddress } from './processAddress';

interface AddressQrModalProps {
  address: string;
  isVisible: boolean;
  /** A tap beside it, a swipe down or the back button: back to the sheet below. */
  onBack: () => void;
  /** The cross: done with receiving. */
  closeQrModal: () => void;
}

/** The address for any chain, large, and spelled out for comparing. */
export function AddressQrModal({ address, isVisible, onBack, closeQrModal }: AddressQrModalProps) {
  const { colors } = useTheme();
  const size = Math.min(useWindowDimensions().width - 88, 360);
  return (
    <BottomSheet isVisible={isVisible} onClose={onBack} testID="qr-modal">
      <IconButton
        testID="close-qr-modal"
        name="close"
        label={strings('navigation.close')}
        onPress={closeQrModal}
        style={styles.cross}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <QrCode testID="address-qr-code" value={`ethereum:${address}`} size={size} />
        <Pressable
          accessibilityRole="button"
          accessibilityHint={strings('receive_request.copy')}
          onPress={() => copyAccountToClipboard(address).catch(AppLogger.error)}
          style={[styles.card, { width: size, backgroundColor: colors.background.alternative }]}
        >
          <Text style={[typography.smallBold, styles.text, { color: colors.text.alternative }]}>
            {strings('receive_request.public_address_qr_code')}
          </Text>
          <Text
            testID="public-address-input"
            style={[typography.body, styles.text, { color: colors.text.default }]}
          >
            {processAddress(address)}
          </Text>
        </Pressable>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  cross: { alignSelf: 'flex-end', marginRight: space.m },
  content: { alignItems: 'center', gap: space.l, paddingTop: space.s, paddingBottom: space.xxl },
  card: { gap: space.xs, padding: space.l, borderRadius: radius.l },
  text: { textAlign: 'center' },
});
