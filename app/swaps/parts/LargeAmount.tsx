import { useWindowDimensions } from 'react-native';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { space, typography } from 'app/theme/scale';

const [LARGEST, SMALLEST] = [44, 14];
/** How wide a digit is for its height. */
const DIGIT = 0.66;

/** A figure that grows smaller as it grows longer, so that none of its digits is ever cut off. */
export function LargeAmount({ children, testID }: { children: string; testID?: string }) {
  const room = useWindowDimensions().width - 2 * space.xl;
  const fontSize = Math.max(SMALLEST, Math.min(LARGEST, room / (children.length * DIGIT)));
  return (
    <ThemedText centered noMargin testID={testID} style={[typography.figure, { fontSize, lineHeight: 56 }]}>
      {children}
    </ThemedText>
  );
}
