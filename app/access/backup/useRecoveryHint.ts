import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useModalVisibility } from 'app/components/hooks/useModalVisibility';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { alert } from 'platform/alert';
import { holdsPhrase } from '../phrases';
import { readRecoveryHint, saveRecoveryHint } from './recoveryHint';
import type { SeedPhraseHintModalProps } from './SeedPhraseHintModal';

/** The hint to the recovery phrase, and everything that its editor needs. */
export function useRecoveryHint(onSaved?: () => void) {
  const [showHint, , openEditor, closeEditor] = useModalVisibility();
  const [hasHint, setHasHint] = useState(false);
  const [hintText, setHintText] = useState('');
  useEffect(() => {
    readRecoveryHint().then(
      hint => {
        setHintText(hint ?? '');
        setHasHint(!!hint);
      },
      () => undefined,
    );
  }, []);

  const save = () => {
    if (!hintText) return;
    // The hint is stored unencrypted, so it must not contain the phrase.
    if (holdsPhrase(hintText)) {
      alert(`${strings('enter_password.error')}!`, strings('manual_backup_step_3.no_seedphrase'));
      return;
    }
    closeEditor();
    saveRecoveryHint(hintText).then(() => setHasHint(true), AppLogger.error);
    onSaved?.();
  };

  const editor: SeedPhraseHintModalProps = {
    modalVisible: showHint,
    value: hintText,
    onChangeText: setHintText,
    onConfirm: save,
    onCancel: closeEditor,
    onRequestClose: Keyboard.dismiss,
  };
  return { hasHint, openEditor, editor };
}
