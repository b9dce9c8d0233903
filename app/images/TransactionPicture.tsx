/*
 * Draws a sign in a faint disc of the same colour, with a small cross at the lower right if the
 * transaction failed. The name picks the sign, while name and failure together pick the colour.
 */
import { Circle, Path, Svg } from 'react-native-svg';
import { useTheme } from 'app/theme/theme';

/**
 * Strokes on the 28 by 28 ground, around its middle at 14,14. The keys also form the type of
 * allowed names, so a new kind starts with a new line here.
 */
const signs = {
  sent: 'M10 18L18 10M11.500 10H18V16.500',
  received: 'M18 10L10 18M16.500 18H10V11.500',
  approve: 'M9 14.500L12.500 18L19 10.500',
  interaction: 'M9.500 11.500H18.500L15.800 8.800M18.500 16.500H9.500L12.200 19.200',
};

export type TransactionPictureName = keyof typeof signs;

interface TransactionPictureProps {
  /**
   * Keeps choosing the sign even when failed is set, so a failed approval still shows its tick
   * beside the cross.
   */
  name: TransactionPictureName;
  /** Also for what was cancelled. */
  failed?: boolean;
  size?: number;
}

/** What a transaction did, in front of its row. */
export function TransactionPicture({ name, failed, size = 28 }: TransactionPictureProps) {
  const { colors } = useTheme();
  // Failure is asked first and outweighs the kind: a failed receipt takes the error colour, not
  // the success one. Sent, approve and interaction share the info colour. The badge's outer circle
  // uses the default background to cut a gap around the cross, which blends in on a row of that
  // same colour.
  const ink = failed
    ? colors.error.alternative
    : name === 'received'
      ? colors.success.alternative
      : colors.info.alternative;
  return (
    <Svg width={size} height={size} viewBox="0 0 28 28">
      <Circle cx={14} cy={14} r={14} fill={ink} opacity={0.14} />
      <Path
        d={signs[name]}
        fill="none"
        stroke={ink}
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      {failed && (
        <>
          <Circle cx={22.5} cy={22.5} r={6.5} fill={colors.background.default} />
          <Circle cx={22.5} cy={22.5} r={5} fill={ink} />
          <Path
            d="M20.800 20.800l3.400 3.400m0-3.400l-3.400 3.400"
            stroke="#FFFFFF"
            strokeWidth={1.4}
            strokeLinecap="round"
          />
        </>
      )}
    </Svg>
  );
}
