import { StyleSheet, Text } from 'react-native';
import { useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import type { RootState } from 'app/store/RootState';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/**
 * Demands that the wallet be protected, and cannot be dismissed. No screen shows it, on purpose: the app reminds
 * with a banner that can be put off. `needsProtecting` tells when this sheet would be due.
 */
export function ProtectWalletReminder({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) {
  const { colors } = useTheme();
  const passwordSet = useSelector(({ user }: RootState) => user.passwordSet);
  const protect = () => {
    onClose();
    navigate('SetPasswordFlow', passwordSet ? { screen: 'AccountBackupStep1' } : undefined);
    track('WALLET_SECURITY_PROTECT_ENGAGED', { wallet_protection_required: true, source: 'Modal' });
  };
  const text = [styles.text, { color: colors.text.default }];
  return (
    <BottomSheet isVisible={isVisible} onClose={onClose} dismissable={false} style={styles.sheet}>
      <Icon name="warning" size={48} color={colors.error.default} />
      <Text accessibilityRole="header" style={[typography.title, text]}>
        {strings('protect_your_wallet_modal.title')}
      </Text>
      <Text style={[typography.body, text]}>
        {strings(`protect_your_wallet_modal.body_for_${passwordSet ? 'seedphrase' : 'password'}`)}
      </Text>
      <ThemedButton type="confirm" onPress={protect}>
        {strings('protect_your_wallet_modal.button')}
      </ThemedButton>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: space.l, paddingHorizontal: space.xl, paddingTop: space.xxl },
  text: { textAlign: 'center' },
});
