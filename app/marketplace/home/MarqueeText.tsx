import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Animated, Easing, PixelRatio, ScrollView, StyleSheet, View } from 'react-native';
import { ShopText, type ShopTextProps } from 'app/components/shop/ShopText';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';

const PAUSE = 1000;

interface MarqueeTextProps extends ShopTextProps {
  ref?: Ref<{ start(): void; stop(): void }>;
  marqueeOnStart?: boolean;
  /** Pixels in a millisecond. */
  speed?: number;
  loop?: boolean;
  /** Milliseconds before each run. */
  delay?: number;
  onMarqueeComplete?(): void;
  children: string;
}

/** One line of text. Once started, it moves through its box if it is too long for it. */
export function MarqueeText({
  ref,
  marqueeOnStart = true,
  speed = 1,
  loop = true,
  delay = 0,
  onMarqueeComplete,
  ...text
}: MarqueeTextProps) {
  // Another text starts afresh.
  const [choice, setChoice] = useState<{ of: string; moves: boolean }>();
  const moves = choice?.of === text.children ? choice.moves : marqueeOnStart;
  const setMoves = (value: boolean) => setChoice({ of: text.children, moves: value });
  useImperativeHandle(ref, () => ({ start: () => setMoves(true), stop: () => setMoves(false) }));

  const [boxWidth, setBoxWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  const [offset] = useState(() => new Animated.Value(0));
  const finish = useRef(() => {});
  useEffect(() => {
    finish.current = () => {
      setMoves(false);
      onMarqueeComplete?.();
    };
  });

  useEffect(() => {
    if (!moves || !boxWidth || textWidth <= boxWidth) return undefined;
    const run = Animated.timing(offset, {
      toValue: boxWidth - textWidth,
      duration: PixelRatio.getPixelSizeForLayoutSize(textWidth) / speed,
      delay,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    });
    const animation = loop ? Animated.loop(Animated.sequence([run, Animated.delay(PAUSE)])) : run;
    animation.start(({ finished }) => finished && finish.current());
    return () => animation.reset();
  }, [moves, boxWidth, textWidth, offset, speed, delay, loop, text.children]);

  return (
    <View style={styles.box}>
      <ShopText {...text} numberOfLines={1} style={[text.style, moves && styles.hidden]} />
      {moves ? (
        <ScrollView
          horizontal
          aria-hidden
          scrollEnabled={false}
          showsHorizontalScrollIndicator={false}
          style={StyleSheet.absoluteFill}
          onLayout={event => setBoxWidth(event.nativeEvent.layout.width)}
          onContentSizeChange={setTextWidth}
        >
          <Animated.View style={{ transform: [{ translateX: offset }] }}>
            <ShopText {...text} numberOfLines={1} />
          </Animated.View>
        </ScrollView>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1, overflow: 'hidden' }, hidden: { opacity: 0 } });
