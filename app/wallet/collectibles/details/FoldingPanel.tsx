import { useEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { Animated, Easing, PanResponder, Pressable, StyleSheet, View } from 'react-native';
import { SheetGrabber } from 'app/components/UI/sheets/SheetGrabber';
import { strings } from 'app/i18n/strings';
import { radius, shadow, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** Keeps a browser's keyboard focus off what is folded away. */
const outOfReach = { inert: true };

interface FoldingPanelProps {
  /** Always in view. */
  top: ReactNode;
  /** Tells how much of its parent the folded panel covers. */
  onFoldedHeight: (height: number) => void;
  /** Comes into view when the panel is pulled up. */
  children: ReactNode;
}

/** Lies over the lower edge of its parent, and unfolds when the user pulls it up. */
export function FoldingPanel({ top, onFoldedHeight, children }: FoldingPanelProps) {
  const { colors } = useTheme();
  const [isExpanded, setExpanded] = useState(false);
  const [hiddenHeight, setHiddenHeight] = useState(0);
  const raised = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const slide = Animated.timing(raised, {
      toValue: Number(isExpanded),
      duration: 250,
      easing: Easing.ease,
      useNativeDriver: false,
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

  const height = raised.interpolate({ inputRange: [0, 1], outputRange: [0, hiddenHeight] });
  return (
    <View {...drag.panHandlers} style={[styles.panel, { backgroundColor: colors.background.alternative }]}>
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
      <Animated.View
        style={[styles.fold, { height }]}
        aria-hidden={!isExpanded}
        {...(!isExpanded && outOfReach)}
      >
        <View
          style={[styles.part, styles.folded]}
          onLayout={({ nativeEvent }) => setHiddenHeight(nativeEvent.layout.height)}
        >
          {children}
        </View>
      </Animated.View>
    </View>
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
  fold: { overflow: 'hidden' },
  folded: { position: 'absolute', left: 0, right: 0 },
  part: { paddingHorizontal: space.xl, paddingBottom: space.l },
});
