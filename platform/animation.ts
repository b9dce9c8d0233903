import { LayoutAnimation } from 'react-native';

/** Moves what the next drawing places elsewhere, in place of letting it jump. */
export const animateNextLayout = (): void =>
  LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
