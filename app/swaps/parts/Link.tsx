import type { ReactNode } from 'react';
import { ThemedText, type ThemedTextProps } from 'app/components/UI/text/ThemedText';

/** Without `onPress` it is plain text. */
export const Link = ({ onPress, ...text }: ThemedTextProps & { children: ReactNode }) => (
  <ThemedText reset link={!!onPress} accessibilityRole={onPress && 'link'} onPress={onPress} {...text} />
);
