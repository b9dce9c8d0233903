import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { ActionFrame } from 'app/components/UI/ActionFrame';
import { ANALYTICS_EVENTS_V2 } from 'app/components/UI/analyticsEvents';
import { EventTracking } from 'app/components/UI/EventTracking';
import { getTransparentOnboardingNavbarOptions } from 'app/components/UI/navbarOptions';
import { space, typography } from 'app/components/UI/scale';
import { useTheme } from 'app/components/UI/theme';
import { strings } from 'app/i18n/strings';
import { settings } from 'app/settings';
import { resetTo } from 'app/shell/navigation/navigation';
import { alert } from 'platform/alert';
import { onBackButton } from 'platform/backButton';
import { ConfettiBurst } from '../controls/ConfettiBurst';
import { EmojiText } from '../controls/EmojiText';
import { HardwareBackHandler } from '../HardwareBackHandler';
import { isThePhrase, readRecoveryHint, saveRecoveryHint } from './recoveryHint';
import type { ScreenProps } from '../ScreenProps';
import { SeedPhraseHintModal } from './SeedPhraseHintModal';
import { StepProgressBar } from './StepProgressBar';

const LAST_STEP = 4;

/** The wallet is safe. */
export function ManualBackupStep3({
  navigation,
  route,
}: ScreenProps<{ steps?: string[]; words?: string[] }>) {
  const { colors } = useTheme();
  const { steps, words } = route.params ?? {};
  const [showHint, setShowHint] = useState(false);
  const [hintText, setHintText] = useState('');
  useHeader(navigation, getTransparentOnboardingNavbarOptions);

  useEffect(() => {
    readRecoveryHint().then(
      hint => setHintText(hint ?? ''),
      () => undefined,
    );
    EventTracking.trackEvent(ANALYTICS_EVENTS_V2.WALLET_SECURITY_COMPLETED);
  }, []);
  useEffect(() => onBackButton(() => navigation.isFocused()), [navigation]);

  const toggleHint = () => setShowHint(!showHint);
  const save = () => {
    if (!hintText) return;
    if (isThePhrase(hintText, words)) {
      alert(`${strings('enter_password.error')}!`, strings('manual_backup_step_3.no_seedphrase'));
      return;
    }
    setShowHint(false);
    void saveRecoveryHint(hintText).catch(() => undefined);
    EventTracking.trackEvent(ANALYTICS_EVENTS_V2.WALLET_SECURITY_RECOVERY_HINT_SAVED);
  };
  const learnMore = () =>
    navigation.navigate('Webview', {
      screen: 'SimpleWebview',
      params: { url: `${settings.makerUrl}/support`, title: strings('drawer.tavrin_support') },
    });

  const text = [typography.body, styles.centred, { color: colors.text.alternative }];
  const link = [typography.bodyBold, styles.link, { color: colors.primary.alternative }];
  return (
    <View style={[styles.screen, { backgroundColor: colors.background.default }]}>
      <ConfettiBurst />
      {steps ? <StepProgressBar steps={steps} currentStep={LAST_STEP} /> : null}
      <ActionFrame
        showCancelButton={false}
        confirmText={strings('manual_backup_step_3.done')}
        confirmButtonMode="confirm"
        confirmTestID="manual-backup-step-3-done-button"
        onConfirmPress={() => resetTo('HomeNav')}
      >
        <View testID="import-congrats-screen" style={styles.body}>
          <EmojiText name="tada" style={styles.emoji} />
          <Text
            accessibilityRole="header"
            style={[typography.display, styles.title, { color: colors.text.default }]}
          >
            {strings('manual_backup_step_3.congratulations')}
          </Text>
          <Text style={text}>{strings('manual_backup_step_3.success')}</Text>
          <Text accessibilityRole="link" onPress={toggleHint} style={link}>
            {strings('manual_backup_step_3.hint')}
          </Text>
          <Text style={text}>{strings('manual_backup_step_3.recover')}</Text>
          <Text accessibilityRole="link" onPress={learnMore} style={link}>
            {strings('manual_backup_step_3.learn')}
          </Text>
        </View>
      </ActionFrame>
      <HardwareBackHandler customBackPress={() => navigation.isFocused() && navigation.goBack()} />
      <SeedPhraseHintModal
        modalVisible={showHint}
        value={hintText}
        onChangeText={setHintText}
        onConfirm={save}
        onCancel={toggleHint}
        onRequestClose={Keyboard.dismiss}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  body: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.xl,
    gap: space.m,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
  emoji: { fontSize: 65, lineHeight: 84 },
  title: { fontSize: 32, lineHeight: 40, textAlign: 'center' },
  centred: { textAlign: 'center' },
  link: { textAlign: 'center', paddingVertical: space.s },
});
