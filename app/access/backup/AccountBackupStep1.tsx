import { useEffect, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { track } from 'app/analytics/track';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { getOnboardingNavbarOptionsNoBack } from 'app/components/UI/headers/navbarOptions';
import { HardwareBackHandler } from 'app/components/UI/layout/HardwareBackHandler';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { TextLink } from 'app/components/UI/text/TextLink';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { BackupPicture } from 'app/images/BackupPicture';
import { resetTo } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { onBackButton } from 'platform/backButton';
import { FormPage } from '../controls/FormPage';
import { SkipBackupModal } from '../SkipBackupModal';
import { SeedPhraseInfoModal } from './SeedPhraseInfoModal';

const header = (colors: ThemeColors) => ({
  ...getOnboardingNavbarOptionsNoBack(colors),
  gestureEnabled: false,
});

/**
 * Explains why the recovery phrase must be written down. The backup cannot be skipped here if the wallet holds funds.
 */
export function AccountBackupStep1({ navigation, route }: ScreenProps<'AccountBackupStep1'>) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const [hasFunds] = useState(() => Engine.hasFunds() === true);
  const [explaining, setExplaining] = useState(false);
  const [skipping, setSkipping] = useState(false);
  const [skipChecked, setSkipChecked] = useState(false);
  useHeader(navigation, header);
  useEffect(() => onBackButton(() => navigation.isFocused()), [navigation]);

  const pressBack = () => {
    if (hasFunds || !navigation.isFocused()) return;
    track('WALLET_SECURITY_SKIP_INITIATED');
    setSkipping(true);
  };
  const next = () => {
    navigation.navigate('ManualBackupStep1', { ...route.params });
    track('WALLET_SECURITY_STARTED');
  };
  const skip = () => {
    track('WALLET_SECURITY_SKIP_CONFIRMED');
    resetTo('HomeNav');
  };

  const picture = Math.min(width / 3, 160);
  const text = [typography.body, { color: colors.text.alternative }];
  const heading = [typography.heading, { color: colors.text.default }];
  return (
    <View style={[styles.fill, { backgroundColor: colors.background.default }]}>
      <FormPage
        testID="account-backup-step-1-screen"
        bodyTestID="protect-your-account-screen"
        footer={
          <ThemedButton type="confirm" onPress={next}>
            {strings('kelda.wallet.next')}
          </ThemedButton>
        }
      >
        <View style={styles.body}>
          <View style={styles.picture}>
            <BackupPicture width={picture} height={picture} />
          </View>
          <Text accessibilityRole="header" style={heading}>
            {strings('account_backup_step_1.title')}
          </Text>
          <Sentence reset style={text}>
            {strings('account_backup_step_1.info_text_1_1')}
            <TextLink inline onPress={() => setExplaining(true)}>
              {strings('account_backup_step_1.info_text_1_2')}
            </TextLink>
            {strings('account_backup_step_1.info_text_1_3')}
            <Bold primary>{strings('account_backup_step_1.info_text_1_4')}</Bold>
          </Sentence>
          <Text accessibilityRole="header" style={[heading, styles.group]}>
            {strings('kelda.wallet.backup_title_safely_backup')}
          </Text>
          {[1, 2].map(tip => (
            <View key={tip} style={styles.tip}>
              <Text style={[text, styles.number]}>{tip}. </Text>
              <Text style={[text, styles.fill]}>
                {strings(`kelda.wallet.backup_tip_safely_backup_${tip}`)}
              </Text>
            </View>
          ))}
        </View>
      </FormPage>
      <HardwareBackHandler customBackPress={pressBack} />
      <SeedPhraseInfoModal
        showWhatIsSeedphraseModal={explaining}
        hideWhatIsSeedphrase={() => setExplaining(false)}
      />
      <SkipBackupModal
        modalVisible={skipping}
        skipCheckbox={skipChecked}
        toggleSkipCheckbox={() => setSkipChecked(!skipChecked)}
        onConfirm={skip}
        onCancel={() => setSkipping(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { gap: space.m },
  picture: { alignItems: 'center', paddingBottom: space.m },
  group: { marginTop: space.m },
  number: { minWidth: space.xl },
  tip: { flexDirection: 'row' },
});
