/*
 * Draws a small handle centred in a strip of fixed height; it is decoration and handles no touches
 * itself.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'app/theme/theme';

interface SheetGrabberProps {
  /**
   * Makes the line below the strip transparent instead of removing it, so the layout stays the
   * same.
   */
  borderless?: boolean;
}

/** The strip at the top of a sheet that shows where to pull. */
export function SheetGrabber({ borderless = false }: SheetGrabberProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.strip, { borderColor: borderless ? 'transparent' : colors.border.muted }]}>
      <View style={[styles.handle, { backgroundColor: colors.border.default }]} />
    </View>
  );
}

/**
 * `pointerEvents: 'none'` leaves touches to whatever lies around or behind the strip.
 */
const styles = StyleSheet.create({
  strip: {
    width: '100%',
    height: 33,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    pointerEvents: 'none',
  },
  handle: { width: 48, height: 5, borderRadius: 4 },
});
