import { View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { radius } from 'app/theme/scale';

interface QrCodeProps {
  value: string;
  /** Edge of the whole card, its quiet border included. */
  size?: number;
  accessibilityLabel?: string;
  testID?: string;
}

/** Always dark on white with a quiet edge: readers fail on anything else, in the dark theme too. */
export function QrCode({ value, size = 240, accessibilityLabel, testID }: QrCodeProps) {
  const edge = Math.max(12, Math.round(size / 14));
  return (
    <View
      testID={testID}
      accessible
      accessibilityRole="image"
      accessibilityLabel={accessibilityLabel ?? value}
      style={{ width: size, height: size, padding: edge, borderRadius: radius.l, backgroundColor: '#FFFFFF' }}
    >
      {value ? (
        <QRCode value={value} size={size - 2 * edge} color="#002029" backgroundColor="#FFFFFF" ecl="M" />
      ) : null}
    </View>
  );
}
