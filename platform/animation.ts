import { LayoutAnimation } from 'react-native';

/** Animates the next layout change. */
export const animateNextLayout = (): void =>
  LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
