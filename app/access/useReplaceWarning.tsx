import { useRef, useState } from 'react';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { ExistingWalletWarningModal } from './ExistingWalletWarningModal';

/**
 * `ask` resolves with whether another wallet may take the place of the phone's own. Where not all of that one goes, it
 * is told what does. The screen draws `modal`.
 */
export function useReplaceWarning() {
  const [asked, setAsked] = useState(false);
  const [loss, setLoss] = useState<string>();
  const answer = useRef<(yes: boolean) => void>(undefined);
  const ask = (what?: string) => {
    setLoss(what);
    setAsked(true);
    return new Promise<boolean>(resolve => (answer.current = resolve));
  };
  const reply = (yes: boolean) => () => {
    setAsked(false);
    answer.current?.(yes);
  };
  const modal = (
    <ExistingWalletWarningModal
      warningModalVisible={asked}
      onCancelPress={reply(true)}
      onConfirmPress={reply(false)}
      onRequestClose={reply(false)}
      cancelText={loss && strings('import_from_seed.import_button')}
    >
      {loss && (
        <ThemedText centered style={{ margin: space.xl }}>
          {loss}
        </ThemedText>
      )}
    </ExistingWalletWarningModal>
  );
  return { ask, modal };
}
