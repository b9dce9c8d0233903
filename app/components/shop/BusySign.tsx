import { StyleSheet, View } from 'react-native';
import { radius, shadow, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { Spinner } from '../UI/status/Spinner';
import { ShopText } from './ShopText';

/** A progress overlay that covers its parent and blocks touches. */
export function BusySign({ text }: { text: string }) {
  const { overlay } = useTheme().colors;
  return (
    <View testID="busy-sign" style={[StyleSheet.absoluteFill, styles.cover]}>
      <View style={[styles.sign, { backgroundColor: overlay.alternative }]}>
        <Spinner size="large" color={overlay.inverse} />
        <ShopText ink="onFill" centered accessibilityLiveRegion="polite">
          {text}
        </ShopText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center' },
  sign: {
    minWidth: 140,
    maxWidth: 260,
    padding: space.xl,
    gap: space.m,
    borderRadius: radius.l,
    ...shadow.toast,
  },
});
