/*
 * Scans a code with the camera and hands the decoded UR to the caller if its type fits the
 * purpose. The camera mounts only once permission is granted. Each frame then goes to one decoder,
 * which returns nothing until the code is complete. A bad frame, a wrong type or a camera fault is
 * tracked and reported through onScanError.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Text } from 'react-native';
import { Viewfinder } from 'app/access/scanner/Viewfinder';
import { askForCamera } from 'app/components/askForCamera';
import { AppModal } from 'app/components/UI/sheets/AppModal';
import { strings } from 'app/i18n/strings';
import { typography } from 'app/theme/scale';
import type { UR } from 'kit/ur/UR';
import { URDecoder } from 'kit/ur/URDecoder';
import { CodeCamera } from 'platform/camera';
import { scanPurposes, type ScanPurpose } from './scanPurposes';
import { trackHardwareError } from './trackHardwareError';

interface URScannerModalProps {
  visible: boolean;
  purpose: ScanPurpose;
  onScanSuccess: (ur: UR) => void;
  onScanError: (message: string) => void;
  hideModal: () => void;
}

/** Reads a hardware wallet's code, which may come in many frames. Every opening is a new scan, with one outcome. */
export const URScannerModal = (props: URScannerModalProps) => (props.visible ? <Scan {...props} /> : null);

function Scan({ purpose, onScanSuccess, onScanError, hideModal }: URScannerModalProps) {
  const { types, hint, wrongCode } = scanPurposes[purpose];
  const [decoder] = useState(() => new URDecoder());
  const [progress, setProgress] = useState(0);
  const [isAllowed, setAllowed] = useState(false);
  // A ref changes at once, whereas state would wait for a render and let the next frame through.
  const hasEnded = useRef(false);

  // The effect below runs once on mount, but this event still calls the onScanError of the latest
  // render when the user answers late.
  const onAnswer = useEffectEvent((granted: boolean) =>
    granted ? setAllowed(true) : onScanError(strings('transaction.no_camera_permission')),
  );
  useEffect(() => void askForCamera().then(granted => onAnswer(granted)), []);

  const fail = (message: string, facts: { error: string; received_ur_type?: string }) => {
    hasEnded.current = true;
    trackHardwareError({ purpose, ...facts });
    onScanError(message);
  };

  const take = (frame: string) => {
    if (hasEnded.current) return;
    let ur: UR | undefined;
    try {
      ur = decoder.receive(frame);
    } catch (error) {
      // A frame that the decoder throws on ends the whole scan and is not skipped.
      return fail(strings('transaction.unknown_qr_code'), { error: (error as Error).message });
    }
    // Rounding up makes the first small step visible: a progress of 0.004 shows as 1, not 0.
    setProgress(Math.ceil(decoder.progress * 100));
    if (!ur) return;
    if (!types.includes(ur.type))
      return fail(strings(wrongCode), { received_ur_type: ur.type, error: `invalid \`${purpose}\` qr code` });
    // Set before the callback, so that frames still arriving while the caller reacts are dropped.
    hasEnded.current = true;
    onScanSuccess(ur);
  };

  return (
    <AppModal onRequestClose={hideModal}>
      <Viewfinder
        testID="hardware-scanner"
        progress={progress}
        onClose={hideModal}
        hint={
          <>
            {strings('connect_qr_hardware.hint_text')}
            <Text style={typography.bodyBold}>{strings(hint)}</Text>
          </>
        }
      >
        {isAllowed ? (
          <CodeCamera onCode={take} onError={({ message }) => fail(message, { error: message })} />
        ) : null}
      </Viewfinder>
    </AppModal>
  );
}
