import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { Animated, Easing, PanResponder, Pressable, StyleSheet, View } from 'react-native';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';
import { SheetGrabber } from 'app/components/UI/sheets/SheetGrabber';
import { strings } from 'app/i18n/strings';
import { radius, shadow, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

interface FoldingPanelProps {
  /** Always in view. */
  top: ReactNode;
  /** Tells how much of its parent the folded panel covers. */
  onFoldedHeight: (height: number) => void;
  /** Comes into view when the panel is pulled up. */
  children: ReactNode;
}

/** Lies over the lower edge of its parent, which hides the rest of it until the user pulls it up. */
export function FoldingPanel({ top, onFoldedHeight, children }: FoldingPanelProps) {
  const { colors } = useTheme();
  const [isExpanded, setExpanded] = useState(false);
  const [hiddenHeight, setHiddenHeight] = useState<number>();
  const raised = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const slide = Animated.timing(raised, {
      toValue: Number(isExpanded),
      duration: 250,
      easing: Easing.ease,
      useNativeDriver: nativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [isExpanded, raised]);

  const drag = useMemo(
    () =>
      PanResponder.create({
        // On the phone a modal takes every touch that nobody claims at its start, and never gives it back.
        onStartShouldSetPanResponder: () => true,
        onMoveShouldSetPanResponder: (_, { dy }) => Math.abs(dy) > 8,
        onPanResponderMove: (_, { dy, vy }) => {
          if (vy && Math.abs(dy) > 4) setExpanded(vy < 0);
        },
        onShouldBlockNativeResponder: () => false,
      }),
    [],
  );

  const translateY = raised.interpolate({ inputRange: [0, 1], outputRange: [hiddenHeight ?? 0, 0] });
  return (
    <Animated.View
      {...drag.panHandlers}
      style={[
        styles.panel,
        { backgroundColor: colors.background.alternative, transform: [{ translateY }] },
        hiddenHeight === undefined && styles.unmeasured,
      ]}
    >
      <View style={styles.part} onLayout={({ nativeEvent }) => onFoldedHeight(nativeEvent.layout.height)}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={strings('nft.TAB_INFO')}
          aria-expanded={isExpanded}
          onPress={() => setExpanded(!isExpanded)}
        >
          <SheetGrabber borderless />
        </Pressable>
        {top}
      </View>
      <View
        style={styles.part}
        // A browser would scroll to a hidden link that gets the focus.
        {...(!isExpanded && { inert: true })}
        onLayout={({ nativeEvent }) => setHiddenHeight(nativeEvent.layout.height)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...shadow.card,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    userSelect: 'none',
  },
  unmeasured: { opacity: 0 },
  part: { paddingHorizontal: space.xl, paddingBottom: space.l },
});
