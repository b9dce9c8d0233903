/*
 * Fades in a logo and a name, each when the parent calls `play()` on the ref it passed for it.
 * Nothing moves by itself: until then both are mounted but fully transparent. The parent's
 * `opacity` lies over the pair, so it can fade them together, and only the logo reports its end.
 */
import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { nativeDriver } from 'app/components/UI/layout/nativeDriver';
import { HeronPicture } from 'app/images/HeronPicture';
import { WordmarkPicture } from 'app/images/WordmarkPicture';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

type Player = Ref<{ play(): void }>;

interface SplashLogoAnimationProps {
  opacity: Animated.Value;
  animation?: Player;
  animationName?: Player;
  /** Called when the logo has come. */
  onAnimationFinish?(): void;
}

/** An animated splash whose logo and name animations the parent starts. The app itself shows a static image instead. */
export function SplashLogoAnimation({
  opacity,
  animation,
  animationName,
  onAnimationFinish,
}: SplashLogoAnimationProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.cover, { backgroundColor: colors.background.default }]}>
      <Animated.View style={[styles.logo, { opacity }]}>
        <Appearing ref={animation} onFinish={onAnimationFinish}>
          <HeronPicture size={110} />
        </Appearing>
        <Appearing ref={animationName}>
          <WordmarkPicture width={140} height={26} />
        </Appearing>
      </Animated.View>
    </View>
  );
}

function Appearing({ ref, onFinish, children }: { ref?: Player; onFinish?(): void; children: ReactNode }) {
  // Kept in a ref so that a new render does not start again from 0. It multiplies with the
  // parent's value: 1 here under 0.5 there shows at 0.5.
  const opacity = useRef(new Animated.Value(0)).current;
  // Without a dependency list the handle is renewed after every render, so `play` calls the latest
  // `onFinish`. The callback ignores whether the animation ran to its end, so an interrupted one
  // reports too.
  useImperativeHandle(ref, () => ({
    play: () =>
      Animated.timing(opacity, { toValue: 1, duration: 800, useNativeDriver: nativeDriver }).start(() =>
        onFinish?.(),
      ),
  }));
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  logo: { height: 225, paddingTop: 50, alignItems: 'center', gap: space.l },
});
