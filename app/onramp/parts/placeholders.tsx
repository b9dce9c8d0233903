/*
 * Draws faint bars in place of content that is not there yet; the icon variant is the same bar
 * made square.
 */
import { View, type DimensionValue } from 'react-native';
import { radius } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface PlaceholderBarProps {
  width?: DimensionValue;
  height?: number;
  center?: boolean;
}

/** Stands where a text will be. */
export function PlaceholderBar({ width = '100%', height = 14, center }: PlaceholderBarProps) {
  // The suffix 59 below is a hex alpha of about 35 percent, added to a six-digit colour.
  const { colors } = useTheme();
  return (
    <View
      style={{
        width,
        height,
        borderRadius: radius.m,
        alignSelf: center ? 'center' : undefined,
        backgroundColor: `${colors.border.muted}59`,
      }}
    />
  );
}

export const PlaceholderIcon = () => <PlaceholderBar width={36} height={36} />;
