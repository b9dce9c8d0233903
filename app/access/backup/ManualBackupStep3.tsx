import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { track } from 'app/analytics/track';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getTransparentOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { HardwareBackHandler } from 'app/components/UI/layout/HardwareBackHandler';
import { TextLink } from 'app/components/UI/text/TextLink';
import { strings } from 'app/i18n/strings';
import { DonePicture } from 'app/images/DonePicture';
import { resetTo } from 'app/navigation/navigation';
import { openSupport } from 'app/navigation/openSupport';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { typography } from 'app/theme/scale';
import { baseStyles, useTheme } from 'app/theme/theme';
import { onBackButton } from 'platform/backButton';
import { ConfettiBurst } from '../controls/ConfettiBurst';
import { DoneView } from '../controls/DoneView';
import { FormPage } from '../controls/FormPage';
import { SeedPhraseHintModal } from './SeedPhraseHintModal';
import { StepProgressBar } from './StepProgressBar';
import { useRecoveryHint } from './useRecoveryHint';

const LAST_STEP = 4;

/** Congratulates on a wallet whose phrase is safe, and offers to leave a hint. */
export function ManualBackupStep3({ navigation, route }: ScreenProps<'ManualBackupStep3'>) {
  const { colors } = useTheme();
  const { steps } = route.params ?? {};
  const { openEditor, editor } = useRecoveryHint(() => track('WALLET_SECURITY_RECOVERY_HINT_SAVED'));
  useHeader(navigation, getTransparentOnboardingNavbarOptions);

  useEffect(() => {
    track('WALLET_SECURITY_COMPLETED');
  }, []);
  useEffect(() => onBackButton(() => navigation.isFocused()), [navigation]);

  const done = () => resetTo('HomeNav');
  const back = () => navigation.isFocused() && (navigation.canGoBack() ? navigation.goBack() : done());

  return (
    <View style={[baseStyles.flexGrow, { backgroundColor: colors.background.default }]}>
      <ConfettiBurst />
      <FormPage
        bodyTestID="import-congrats-screen"
        footer={
          <ThemedButton type="confirm" testID="manual-backup-step-3-done-button" onPress={done}>
            {strings('manual_backup_step_3.done')}
          </ThemedButton>
        }
      >
        {steps ? <StepProgressBar steps={steps} currentStep={LAST_STEP} /> : null}
        <DoneView
          picture={<DonePicture width={160} height={136} />}
          title={strings('manual_backup_step_3.congratulations')}
          text={strings('manual_backup_step_3.success')}
        >
          <TextLink onPress={openEditor}>{strings('manual_backup_step_3.hint')}</TextLink>
          <Text style={[typography.body, { color: colors.text.alternative, textAlign: 'center' }]}>
            {strings('manual_backup_step_3.recover')}
          </Text>
          <TextLink onPress={openSupport}>{strings('manual_backup_step_3.learn')}</TextLink>
        </DoneView>
      </FormPage>
      <HardwareBackHandler customBackPress={back} />
      <SeedPhraseHintModal {...editor} />
    </View>
  );
}
