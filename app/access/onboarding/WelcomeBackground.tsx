import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { WelcomePicture, type WelcomePictureName } from 'app/images/WelcomePicture';
import { useTheme } from 'app/theme/theme';

const pictures: Record<string, WelcomePictureName | undefined> = {
  a: 'dawn',
  b: 'reeds',
  c: 'water',
  d: 'night',
};

interface WelcomeBackgroundProps {
  /** "a" to "d" for a picture behind the children; anything else for the plain colour. */
  screen: string;
  children?: ReactNode;
}

export function WelcomeBackground({ screen, children }: WelcomeBackgroundProps) {
  const { colors } = useTheme();
  const picture = Object.hasOwn(pictures, screen) ? pictures[screen] : undefined;
  return (
    <View style={[styles.fill, { backgroundColor: colors.background.default }]}>
      {picture ? (
        <View style={[StyleSheet.absoluteFill, styles.behind]}>
          <WelcomePicture name={picture} width="100%" height="100%" />
        </View>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, behind: { pointerEvents: 'none' } });
