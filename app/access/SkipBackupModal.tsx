import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { Checkbox } from 'app/components/UI/inputs/Checkbox';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ConfirmCancelModal } from 'app/components/UI/sheets/ConfirmCancelModal';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface SkipBackupModalProps {
  modalVisible: boolean;
  /** "Skip". */
  onConfirm: () => void;
  /** "Secure now". */
  onCancel: () => void;
  /** Shows a closing cross. */
  onPress?: () => void;
  skipCheckbox: boolean;
  toggleSkipCheckbox: () => void;
}

/** Asks the user to acknowledge the risk before skipping the backup. */
export function SkipBackupModal({
  modalVisible,
  onConfirm,
  onCancel,
  onPress,
  skipCheckbox,
  toggleSkipCheckbox,
}: SkipBackupModalProps) {
  const { colors } = useTheme();
  return (
    <ConfirmCancelModal
      modalVisible={modalVisible}
      confirmText={strings('account_backup_step_1.skip_button_confirm')}
      cancelText={strings('account_backup_step_1.skip_button_cancel')}
      confirmButtonMode="confirm"
      cancelButtonMode="normal"
      confirmDisabled={!skipCheckbox}
      onConfirmPress={onConfirm}
      onCancelPress={onCancel}
      actionContainerStyle={styles.actions}
    >
      <View style={styles.body}>
        {onPress ? (
          <IconButton
            name="close"
            size={20}
            label={strings('navigation.close')}
            onPress={onPress}
            style={styles.cross}
          />
        ) : null}
        <Icon name="warning" size={38} color={colors.error.default} testID="skip_backup_warning" />
        <Text
          accessibilityRole="header"
          style={[typography.title, styles.title, { color: colors.text.default }]}
        >
          {strings('account_backup_step_1.skip_title')}
        </Text>
        <View testID="skip-backup-modal" style={styles.check}>
          <Checkbox
            value={skipCheckbox}
            onChange={toggleSkipCheckbox}
            label={strings('account_backup_step_1.skip_check')}
            testID="skip-backup-check"
            labelTestID="skip-backup-text"
          />
        </View>
      </View>
    </ConfirmCancelModal>
  );
}

const styles = StyleSheet.create({
  actions: { borderTopWidth: 0 },
  body: { flex: 1, alignItems: 'center', padding: space.xl, paddingBottom: space.l, gap: space.m },
  cross: { position: 'absolute', top: space.s, right: space.s },
  title: { textAlign: 'center' },
  check: { alignSelf: 'stretch' },
});
