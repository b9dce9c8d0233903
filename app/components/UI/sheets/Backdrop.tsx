import { Animated, StyleSheet, View } from 'react-native';
import { useTheme } from 'app/theme/theme';

interface BackdropProps {
  /** From 0 to 1, as the modal comes and goes. */
  shown: Animated.Value;
  onPress?: () => void;
}

/** Dims what lies behind a modal. No button: whoever uses keys or a screen reader closes the modal itself. */
export function Backdrop({ shown, onPress }: BackdropProps) {
  const { colors } = useTheme();
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { backgroundColor: colors.overlay.default, opacity: shown }]}
    >
      <View
        testID="backdrop"
        aria-hidden
        style={StyleSheet.absoluteFill}
        onStartShouldSetResponder={() => true}
        onResponderRelease={onPress}
      />
    </Animated.View>
  );
}
