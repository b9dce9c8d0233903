import { hexToBytes } from '@noble/hashes/utils';
import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { QrCode } from 'app/components/UI/pictures/QrCode';
import { UREncoder } from 'kit/ur/UREncoder';

const MAX_FRAGMENT_LENGTH = 400;
const FRAME_TIME = 250;

interface AnimatedURCodeProps {
  /** In hexadecimal. */
  cbor: string;
  type: string;
  /** What a screen reader says. */
  label: string;
  shouldPause: boolean;
}

/** A body of any length as a QR code, whose frames take turns when it does not fit into one. */
export function AnimatedURCode({ cbor, type, label, shouldPause }: AnimatedURCodeProps) {
  const encoder = useMemo(
    () => new UREncoder({ type, cbor: hexToBytes(cbor) }, MAX_FRAGMENT_LENGTH),
    [type, cbor],
  );
  const [number, setNumber] = useState(1);
  const isMoving = !shouldPause && encoder.count > 1;
  useEffect(() => {
    if (!isMoving) return undefined;
    const timer = setInterval(() => setNumber(shown => shown + 1), FRAME_TIME);
    return () => clearInterval(timer);
  }, [isMoving]);

  return (
    <View style={{ alignItems: 'center' }}>
      {/* Capital letters have a denser form in a QR code. */}
      <QrCode
        testID="sign-request-code"
        size={300}
        value={encoder.frame(number).toUpperCase()}
        accessibilityLabel={label}
      />
    </View>
  );
}
