import { StyleSheet, Text, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ConfirmCancelModal } from 'app/components/UI/sheets/ConfirmCancelModal';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface TransactionUpdateRetryModalProps {
  retryIsOpen: boolean;
  onConfirmPress: () => void;
  onCancelPress: () => void;
}

export function TransactionUpdateRetryModal({
  retryIsOpen,
  onConfirmPress,
  onCancelPress,
}: TransactionUpdateRetryModalProps) {
  const { colors } = useTheme();
  return (
    <ConfirmCancelModal
      modalVisible={retryIsOpen}
      onRequestClose={onCancelPress}
      cancelText={strings('transaction_update_retry_modal.cancel_button')}
      onCancelPress={onCancelPress}
      confirmText={strings('transaction_update_retry_modal.retry_button')}
      confirmButtonMode="confirm"
      onConfirmPress={onConfirmPress}
    >
      <View style={styles.body}>
        <Icon name="alert-circle" size={44} color={colors.error.default} />
        <Text
          accessibilityRole="header"
          style={[typography.title, styles.text, { color: colors.text.default }]}
        >
          {strings('transaction_update_retry_modal.title')}
        </Text>
        <Text style={[typography.small, styles.text, { color: colors.text.alternative }]}>
          {strings('transaction_update_retry_modal.text')}
        </Text>
      </View>
    </ConfirmCancelModal>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', gap: space.s, padding: space.xl },
  text: { textAlign: 'center' },
});
