import { Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { TextField } from 'app/components/UI/inputs/TextField';
import { ConfirmCancelModal } from 'app/components/UI/sheets/ConfirmCancelModal';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

export interface SeedPhraseHintModalProps {
  modalVisible: boolean;
  value?: string;
  onChangeText: (text: string) => void;
  onConfirm: () => void;
  onCancel: () => void;
  /** Also called by a tap beside the field. */
  onRequestClose: () => void;
}

/** Where the phrase is kept, in the user's own words; never the phrase itself. */
export function SeedPhraseHintModal({
  modalVisible,
  value,
  onChangeText,
  onConfirm,
  onCancel,
  onRequestClose,
}: SeedPhraseHintModalProps) {
  const { colors } = useTheme();
  return (
    <ConfirmCancelModal
      modalVisible={modalVisible}
      confirmText={strings('manual_backup_step_3.save')}
      confirmButtonMode="confirm"
      onConfirmPress={onConfirm}
      onCancelPress={onCancel}
      onRequestClose={onRequestClose}
    >
      <Pressable accessible={false} tabIndex={-1} onPress={onRequestClose} style={styles.body}>
        <View style={styles.header}>
          <Text
            accessibilityRole="header"
            style={[typography.heading, styles.title, { color: colors.text.default }]}
          >
            {strings('manual_backup_step_3.recovery_hint')}
          </Text>
          <IconButton name="close" size={16} label={strings('navigation.close')} onPress={onCancel} />
        </View>
        <Text style={[typography.small, { color: colors.text.alternative }]}>
          {strings('manual_backup_step_3.leave_hint')}
        </Text>
        <Text style={[typography.small, { color: colors.error.alternative }]}>
          {strings('manual_backup_step_3.no_seedphrase')}
        </Text>
        <TextField
          multiline
          accessibilityLabel={strings('manual_backup_step_3.recovery_hint')}
          placeholder={strings('manual_backup_step_3.example')}
          value={value}
          onChangeText={onChangeText}
        />
      </Pressable>
    </ConfirmCancelModal>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, gap: space.m, paddingHorizontal: space.xl, paddingBottom: space.l },
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
});
