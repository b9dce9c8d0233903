import { StyleSheet, View, type GestureResponderHandlers } from 'react-native';
import { radius, space, touchTarget } from 'app/theme/scale';

interface SeekBarProps extends GestureResponderHandlers {
  /** Distance of the handle from the left end. */
  position: number;
  onWidth: (width: number) => void;
}

export const SeekBar = ({ position, onWidth, ...touches }: SeekBarProps) => (
  <View style={styles.frame}>
    <View
      testID="seek-bar"
      {...touches}
      onLayout={({ nativeEvent }) => onWidth(nativeEvent.layout.width)}
      style={styles.bar}
    >
      <View style={[styles.track, styles.whole]} />
      <View style={[styles.track, styles.played, { width: position }]} />
      <View style={[styles.handle, { left: position - 14 }]}>
        <View style={styles.knob} />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    height: touchTarget,
    paddingHorizontal: space.l,
    borderRadius: radius.s,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  bar: { flex: 1, justifyContent: 'center' },
  track: { position: 'absolute', left: 0, height: 3, borderRadius: 2, pointerEvents: 'none' },
  whole: { right: 0, backgroundColor: 'rgba(255, 255, 255, 0.35)' },
  played: { backgroundColor: '#FFFFFF' },
  handle: {
    position: 'absolute',
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  knob: { width: 14, height: 14, borderRadius: 7, backgroundColor: '#FFFFFF' },
});
