import {
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import {
  Animated,
  Easing,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { nativeDriver } from 'app/components/UI/nativeDriver';
import { useTheme } from 'app/components/UI/theme';
import { strings } from 'app/i18n/strings';
import type { SideDrawerHandle } from 'app/shell/DrawerContext';
import { onBackButton } from 'platform/backButton';
import { DragView } from 'platform/dragView';
import { DrawerPanel } from './DrawerPanel';

export interface SideDrawerProps {
  ref?: Ref<SideDrawerHandle>;
  /** Of the screen that holds the drawer. */
  navigation: any;
  style?: StyleProp<ViewStyle>;
  /** What the drawer slides over. */
  children?: ReactNode;
}

/** How long the speed of a released drag counts on, in seconds. */
const MOMENTUM = 0.15;

/** Slides in from the left, over a navigator. Its panel lives as long as the navigator does. */
export function SideDrawer({ ref, navigation, style, children }: SideDrawerProps) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  // 0 is closed, 1 is open.
  const rest = useRef(new Animated.Value(0)).current;
  const drag = useRef(new Animated.Value(0)).current;
  const [isShown, setIsShown] = useState(false);
  const isSettled = useRef(false);

  const slide = useCallback(
    (
      toValue: 0 | 1,
      movement = Animated.timing(rest, {
        toValue,
        duration: toValue ? 250 : 200,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: nativeDriver,
      }),
    ) => {
      isSettled.current = false;
      if (toValue) setIsShown(true);
      movement.start(({ finished }) => {
        if (!finished) return;
        isSettled.current = true;
        if (!toValue) setIsShown(false);
      });
    },
    [rest],
  );
  const showDrawer = useCallback(() => slide(1), [slide]);
  const dismissDrawer = useCallback(() => slide(0), [slide]);
  useImperativeHandle(ref, () => ({ showDrawer, dismissDrawer }), [showDrawer, dismissDrawer]);

  useEffect(() => {
    if (!isShown) return undefined;
    return onBackButton(() => {
      dismissDrawer();
      return true;
    });
  }, [isShown, dismissDrawer]);

  const onDragEnd = (distance: number, speed: number) =>
    rest.stopAnimation(from => {
      const position = Math.min(1, Math.max(0, from + distance / width));
      rest.setValue(position);
      drag.setValue(0);
      const toValue = position + (speed * MOMENTUM) / width > 0.5 ? 1 : 0;
      slide(
        toValue,
        Animated.spring(rest, {
          toValue,
          velocity: speed / width,
          damping: 100,
          mass: 6,
          stiffness: 800,
          restSpeedThreshold: 5 / width,
          restDisplacementThreshold: 5 / width,
          useNativeDriver: nativeDriver,
        }),
      );
    });

  const position = Animated.add(rest, Animated.divide(drag, width)).interpolate({
    inputRange: [0, 1],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const along = (inputRange: number[], outputRange: number[]) => ({
    transform: [{ translateX: position.interpolate({ inputRange, outputRange }) }],
  });

  return (
    <View style={styles.fill}>
      <View style={styles.fill} aria-hidden={isShown}>
        {children}
      </View>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: colors.overlay.default, opacity: position },
          along([0, 0.001, 1], [-width, 0, 0]),
        ]}
      />
      <Animated.View
        style={[StyleSheet.absoluteFill, along([0, 1], [-width, 0]), isShown ? style : [hidden, style]]}
      >
        <DragView distance={drag} onEnd={onDragEnd} style={styles.row}>
          <DrawerPanel navigation={navigation} onCloseDrawer={dismissDrawer} />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={strings('navigation.close')}
            onPress={() => isSettled.current && dismissDrawer()}
            style={styles.fill}
          />
        </DragView>
      </Animated.View>
    </View>
  );
}

/** Keeps the keyboard of a browser out of the closed drawer; a phone does not know it and needs no such thing. */
const hidden = { visibility: 'hidden' } as ViewStyle;

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row' },
});
