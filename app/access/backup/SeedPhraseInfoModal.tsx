import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ConfirmCancelModal } from 'app/components/UI/sheets/ConfirmCancelModal';
import { strings } from 'app/i18n/strings';
import { space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface SeedPhraseInfoModalProps {
  showWhatIsSeedphraseModal: boolean;
  hideWhatIsSeedphrase: () => void;
}

/** What a recovery phrase is, for whoever hears of it for the first time. */
export function SeedPhraseInfoModal({
  showWhatIsSeedphraseModal,
  hideWhatIsSeedphrase,
}: SeedPhraseInfoModalProps) {
  const { colors } = useTheme();
  return (
    <ConfirmCancelModal
      modalVisible={showWhatIsSeedphraseModal}
      onRequestClose={hideWhatIsSeedphrase}
      displayCancelButton={false}
      displayConfirmButton={false}
      actionContainerStyle={styles.actions}
    >
      <View style={styles.body}>
        <View style={styles.header}>
          <View style={styles.spacer} />
          <Text
            accessibilityRole="header"
            style={[typography.heading, styles.title, { color: colors.text.default }]}
          >
            {strings('account_backup_step_1.what_is_seedphrase_title')}
          </Text>
          <IconButton
            name="close"
            size={20}
            label={strings('navigation.close')}
            onPress={hideWhatIsSeedphrase}
          />
        </View>
        {[1, 2, 3].map(paragraph => (
          <Text key={paragraph} style={[typography.small, styles.text, { color: colors.text.alternative }]}>
            {strings(`account_backup_step_1.what_is_seedphrase_text_${paragraph}`)}
          </Text>
        ))}
      </View>
    </ConfirmCancelModal>
  );
}

const styles = StyleSheet.create({
  actions: { borderTopWidth: 0 },
  body: { flex: 1, paddingHorizontal: space.l, gap: space.m },
  header: { flexDirection: 'row', alignItems: 'center' },
  spacer: { width: touchTarget },
  title: { flex: 1, textAlign: 'center' },
  text: { textAlign: 'center', paddingHorizontal: space.s },
});
