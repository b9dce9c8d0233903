import { useRef, useState } from 'react';
import { ExistingWalletWarningModal } from './ExistingWalletWarningModal';

/** `ask` resolves with whether another wallet may take the place of the phone's own. The screen draws `modal`. */
export function useReplaceWarning() {
  const [asked, setAsked] = useState(false);
  const answer = useRef<(yes: boolean) => void>(undefined);
  const ask = () => {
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
    />
  );
  return { ask, modal };
}
