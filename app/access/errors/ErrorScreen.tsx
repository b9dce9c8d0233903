import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { Sentence } from 'app/components/UI/text/Sentence';
import { TextLink } from 'app/components/UI/text/TextLink';
import { strings } from 'app/i18n/strings';
import { ErrorPicture } from 'app/images/ErrorPicture';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface Props {
  errorMessage: string;
  resetError: () => void;
  showExportSeedphrase: () => void;
  copyErrorToClipboard: () => void;
  openTicket: () => void;
}

/** Stands in for a view that failed. */
export function ErrorScreen({
  errorMessage,
  resetError,
  showExportSeedphrase,
  copyErrorToClipboard,
  openTicket,
}: Props) {
  const { colors } = useTheme();
  const plain = [typography.small, { color: colors.text.default }];
  const link = (text: string, onPress: () => void) => (
    <TextLink inline onPress={onPress}>
      {text}
    </TextLink>
  );
  const step = (icon: IconName, children: ReactNode) => (
    <View style={styles.step}>
      <Icon name={icon} size={20} color={colors.icon.alternative} />
      <Text style={[plain, styles.fill]}>{children}</Text>
    </View>
  );

  return (
    <SafeAreaView style={[styles.fill, { backgroundColor: colors.background.default }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <ErrorPicture />
          <Text accessibilityRole="header" style={[typography.title, { color: colors.text.default }]}>
            {strings('error_screen.title')}
          </Text>
          <Text style={[typography.small, styles.centred, { color: colors.text.alternative }]}>
            {strings('error_screen.subtitle')}
          </Text>
        </View>
        <View
          style={[styles.message, { borderColor: colors.error.default, backgroundColor: colors.error.muted }]}
        >
          <Text selectable style={plain}>
            {errorMessage}
          </Text>
        </View>
        <ThemedButton
          type="normal"
          onPress={resetError}
          containerStyle={styles.again}
          childGroupStyle={styles.row}
        >
          <Icon name="refresh" size={16} color={colors.primary.default} />
          {strings('error_screen.try_again_button')}
        </ThemedButton>
        <View style={styles.steps}>
          <Text style={plain}>{strings('error_screen.submit_ticket_1')}</Text>
          {step('phone-portrait-outline', strings('error_screen.submit_ticket_2'))}
          {step(
            'copy-outline',
            <Sentence reset>
              {link(strings('error_screen.submit_ticket_3'), copyErrorToClipboard)}
              {strings('error_screen.submit_ticket_4')}
            </Sentence>,
          )}
          {step(
            'send-outline',
            <Sentence reset>
              {strings('error_screen.submit_ticket_5')}
              {link(strings('error_screen.submit_ticket_6'), openTicket)}
              {strings('error_screen.submit_ticket_7')}
            </Sentence>,
          )}
        </View>
        <Sentence reset style={plain}>
          {strings('error_screen.save_seedphrase_1')}
          {link(strings('error_screen.save_seedphrase_2'), showExportSeedphrase)}
          {strings('error_screen.save_seedphrase_3')}
        </Sentence>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: space.xl, gap: space.xl, width: '100%', maxWidth: 560, alignSelf: 'center' },
  head: { alignItems: 'center', gap: space.s, paddingTop: space.xl },
  centred: { textAlign: 'center' },
  message: { borderWidth: 1, borderRadius: radius.m, padding: space.l },
  again: { alignSelf: 'center', paddingHorizontal: space.xl, borderRadius: radius.pill },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  steps: { gap: space.m },
  step: { flexDirection: 'row', gap: space.s, paddingLeft: space.l },
});
