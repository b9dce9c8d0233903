import { StyleSheet, Text, View } from 'react-native';
import { useModalVisibility } from 'app/components/hooks/useModalVisibility';
import { ConfirmCancelModal } from 'app/components/UI/sheets/ConfirmCancelModal';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { SettingButton } from './SettingButton';
import { SettingCard, type SettingCardProps } from './SettingCard';

interface Props extends Pick<SettingCardProps, 'title' | 'description' | 'testID'> {
  buttonText?: string;
  /** There is nothing to clear. */
  disabled?: boolean;
  question: string;
  consequence: string;
  confirmText?: string;
  /** The question stays open when this fails. */
  clear: () => unknown;
}

/** A setting that throws something away, after asking. */
export function ClearingSetting({
  buttonText,
  disabled,
  question,
  consequence,
  confirmText = strings('app_settings.clear'),
  clear,
  ...card
}: Props) {
  const { colors } = useTheme();
  const [isAsking, , ask, close] = useModalVisibility();
  const confirm = async () => {
    await clear();
    close();
  };
  return (
    <SettingCard {...card}>
      <SettingButton disabled={disabled} onPress={ask}>
        {buttonText ?? card.title}
      </SettingButton>
      <ConfirmCancelModal
        modalVisible={isAsking}
        confirmText={confirmText}
        cancelText={strings('app_settings.reset_account_cancel_button')}
        onConfirmPress={() => confirm().catch(AppLogger.error)}
        onCancelPress={close}
        onRequestClose={close}
      >
        <View style={styles.question}>
          <Text accessibilityRole="header" style={[typography.heading, { color: colors.text.default }]}>
            {question}
          </Text>
          <Text style={[typography.body, { color: colors.text.alternative }]}>{consequence}</Text>
        </View>
      </ConfirmCancelModal>
    </SettingCard>
  );
}

const styles = StyleSheet.create({
  question: { flex: 1, gap: space.s, padding: space.xl, paddingTop: space.m },
});
