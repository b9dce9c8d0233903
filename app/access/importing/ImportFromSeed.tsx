import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { useScreenshotGuard } from 'app/components/hooks/useScreenshotGuard';
import { TestIds } from 'app/components/TestIds';
import { BusyButton } from 'app/components/UI/buttons/BusyButton';
import { getOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { TextField } from 'app/components/UI/inputs/TextField';
import { showToast } from 'app/components/UI/sheets/Toast';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { resetTo } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { ONBOARDING_WIZARD } from 'app/StorageKeys';
import type { ThemeColors } from 'app/theme/theme';
import { alert } from 'platform/alert';
import { onBackButton } from 'platform/backButton';
import { defaultPreferences } from 'platform/storage';
import { FormError } from '../controls/FormError';
import { FormPage } from '../controls/FormPage';
import { leaveOnboarding } from '../login/leaveOnboarding';
import { TermsLink } from '../onboarding/TermsLink';
import { NewPasswordFields } from '../password/NewPasswordFields';
import { alertMissingPasscode } from '../password/passcodeAlert';
import { parseSeedPhrase, parseVaultValue } from '../phrases';
import { useReplaceWarning } from '../useReplaceWarning';
import { clearPastedPhrase } from './clearPastedPhrase';
import { importPhrase, reportImportFailure, type ImportOutcome } from './importPhrase';
import { secretEntry } from './secretEntry';

const header = (colors: ThemeColors, navigation: ScreenProps['navigation']) => ({
  ...getOnboardingNavbarOptions(
    colors,
    { goBack: () => void leaveOnboarding(navigation) },
    strings('import_from_seed.title'),
  ),
  headerShown: true,
});

/** Resets the navigation, because the screens below this one belonged to the replaced wallet. */
async function goOn(): Promise<void> {
  if (await defaultPreferences.getItem(ONBOARDING_WIZARD).catch(() => null))
    resetTo('OnboardingRootNav', { screen: 'OnboardingNav', params: { screen: 'ManualBackupStep3' } });
  else resetTo('HomeNav');
}

async function tell(outcome: ImportOutcome): Promise<void> {
  if (outcome.kind === 'imported') await goOn();
  else if (outcome.kind === 'signed out') showToast(strings('borvik.nologin'), { type: 'error' });
  else if (outcome.kind === 'rule') alert(strings('import_from_seed.error'), outcome.message);
  // No title is used: the phone truncates long titles, which would cut off the address.
  else if (outcome.kind === 'account') alert('', outcome.message);
}

/** Brings back the phone's wallet or that of the signed-in account, from its phrase or from the text of a vault. */
export function ImportFromSeed({ navigation, route }: ScreenProps<'ImportFromSeed'>) {
  const [seed, setSeed] = useState('');
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [error, setError] = useState('');
  const [loading, run] = useBusy();
  const warning = useReplaceWarning();
  const passwordField = useRef<TextInput>(null);
  useHeader(navigation, header);
  useEffect(() => onBackButton(() => navigation.isFocused() && leaveOnboarding(navigation)), [navigation]);
  useScreenshotGuard();

  const changeSeed = (text: string) => {
    setSeed(text);
    clearPastedPhrase(text).catch(() => undefined);
  };

  const submit = () =>
    run(async () => {
      setError('');
      const phrase = parseSeedPhrase((await parseVaultValue(password, seed.trim())) ?? seed);
      setSeed(phrase);
      try {
        await tell(
          await importPhrase({ phrase, password, confirmation }, warning.ask, route.params?.session),
        );
      } catch (failure) {
        reportImportFailure(failure);
        if (!alertMissingPasscode(failure)) setError(explainFailure(failure));
      }
    });

  return (
    <FormPage
      testID={TestIds.IMPORT_PASSWORD_CONTAINER_ID}
      footer={
        <>
          <BusyButton
            type="blue"
            testID="submit"
            label={strings('import_from_seed.import_button')}
            busy={loading}
            disabled={!password || password !== confirmation}
            onPress={submit}
          />
          <TermsLink navigation={navigation} />
        </>
      }
    >
      <TextField
        {...secretEntry}
        testID={TestIds.SECRET_RECOVERY_PHRASE_INPUT_BOX_ID}
        label={strings('choose_password.seed_phrase')}
        placeholder={strings('import_from_seed.seed_phrase_placeholder')}
        value={seed}
        onChangeText={changeSeed}
        onSubmitEditing={() => setTimeout(() => passwordField.current?.focus())}
      />
      <NewPasswordFields
        ref={passwordField}
        label={strings('borvik.pay_password')}
        placeholder={strings('borvik.pay_password')}
        password={password}
        confirmation={confirmation}
        onChangePassword={setPassword}
        onChangeConfirmation={setConfirmation}
        onSubmit={submit}
      />
      <FormError testID="invalid-seed-phrase" text={error} />
      {warning.modal}
    </FormPage>
  );
}
