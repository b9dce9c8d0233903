import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { useHeader } from 'app/components/hooks/useHeader';
import { useScreenshotGuard } from 'app/components/hooks/useScreenshotGuard';
import { ActionFrame } from 'app/components/UI/buttons/ActionFrame';
import { BusyView } from 'app/components/UI/status/BusyView';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { WrongPasswordError } from 'kit/keyrings/vaultErrors';
import { ConfirmPassword } from '../password/ConfirmPassword';
import { PasswordKeychain } from '../PasswordKeychain';
import { getSeedPhrase } from '../vault';
import { CONFIRM_PASSWORD, MANUAL_BACKUP_STEPS, SEED_PHRASE } from './backupConstants';
import { backupHeader } from './backupHeader';
import { WordColumns } from './WordColumns';

const readWords = async (password: string) => (await getSeedPhrase(password)).split(' ');

/** The words of the phrase, when the phone still knows the password. */
async function readWordsByKeychain(): Promise<string[]> {
  const entry = await PasswordKeychain.getGenericPassword();
  return entry ? readWords(entry.password) : [];
}

/** Shows the recovery phrase to whoever knows the password. */
export function ManualBackupStep1({ navigation, route }: ScreenProps<'ManualBackupStep1'>) {
  const given = route.params?.words;
  const [words, setWords] = useState(given ?? []);
  const [ready, setReady] = useState(words.length > 0);
  const [password, setPassword] = useState('');
  const [warningIncorrectPassword, setWarning] = useState('');
  const [unlocking, run] = useBusy();
  useHeader(navigation, backupHeader);
  useScreenshotGuard();

  useEffect(() => {
    if (given?.length) return undefined;
    let mounted = true;
    readWordsByKeychain()
      .then(
        found => mounted && setWords(found),
        () => undefined,
      )
      .finally(() => mounted && setReady(true));
    return () => {
      mounted = false;
    };
  }, [given]);

  const unlock = () =>
    run(async () => {
      try {
        setWords(await readWords(password));
        setPassword('');
      } catch (error) {
        const reason = error instanceof WrongPasswordError ? 'warning_incorrect_password' : 'unknown_error';
        setWarning(strings(`reveal_credential.${reason}`));
      }
    });

  const view = words.length ? SEED_PHRASE : CONFIRM_PASSWORD;
  if (!ready || unlocking) return <BusyView />;
  if (view === CONFIRM_PASSWORD)
    return (
      <ConfirmPassword
        password={password}
        onChangePassword={setPassword}
        warning={warningIncorrectPassword}
        onConfirm={unlock}
      />
    );
  return (
    <PhraseView
      words={words}
      onContinue={() => navigation.navigate('ManualBackupStep2', { words, steps: MANUAL_BACKUP_STEPS })}
    />
  );
}

function PhraseView({ words, onContinue }: { words: readonly string[]; onContinue: () => void }) {
  const { colors } = useTheme();
  return (
    <ActionFrame
      showCancelButton={false}
      confirmText={strings('manual_backup_step_1.continue')}
      confirmButtonMode="confirm"
      confirmTestID="manual-backup-step-1-continue-button"
      onConfirmPress={onContinue}
      style={{ backgroundColor: colors.background.default }}
    >
      <View testID="manual_backup_step_1-screen" style={styles.body}>
        <Text
          accessibilityRole="header"
          style={[typography.heading, styles.centred, { color: colors.text.default }]}
        >
          {strings('manual_backup_step_1.action')}
        </Text>
        <Text style={[typography.small, styles.centred, { color: colors.text.alternative }]}>
          {strings('manual_backup_step_1.info')}
        </Text>
        <WordColumns
          count={words.length}
          style={[
            styles.words,
            { borderColor: colors.border.muted, backgroundColor: colors.background.alternative },
          ]}
          renderWord={index => (
            <Text
              key={index}
              numberOfLines={1}
              style={[
                typography.smallBold,
                styles.word,
                { color: colors.text.default, borderColor: colors.primary.default },
              ]}
            >{`${index + 1}. ${words[index]}`}</Text>
          )}
        />
      </View>
    </ActionFrame>
  );
}

const styles = StyleSheet.create({
  body: { padding: space.xl, gap: space.s, width: '100%', maxWidth: 560, alignSelf: 'center' },
  centred: { textAlign: 'center' },
  words: { marginTop: space.l },
  word: {
    textAlign: 'center',
    paddingVertical: space.s,
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderRadius: 18,
    overflow: 'hidden',
  },
});
