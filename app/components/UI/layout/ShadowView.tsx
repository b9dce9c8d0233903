import { View, type ViewProps } from 'react-native';
import { useTheme } from 'app/theme/theme';

interface ShadowViewProps extends ViewProps {
  /** How far the view floats above the page: 5 for a hint, 100 for a card over everything. */
  elevation?: number;
}

/** Lies above the page and throws a shadow on it. */
export function ShadowView({ elevation = 0, style, ...view }: ShadowViewProps) {
  const { colors } = useTheme();
  const opacity = (0.0015 * elevation + 0.18).toFixed(3);
  const boxShadow = `0 ${0.6 * elevation}px ${0.54 * elevation}px rgba(0, 0, 0, ${opacity})`;
  return (
    <View
      {...view}
      style={[
        { backgroundColor: colors.background.alternative, boxShadow: elevation ? boxShadow : undefined },
        style,
      ]}
    />
  );
}
