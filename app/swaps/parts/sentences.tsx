import { Children, type ReactNode } from 'react';
import { ThemedText, type ThemedTextProps } from 'app/components/UI/text/ThemedText';

/** A text made of pieces, with one blank between them. Pieces that are left out leave none. */
export function Sentence({ children, end, ...text }: ThemedTextProps & { end?: string }) {
  const pieces = Children.toArray(children).filter(piece => piece !== '');
  return (
    <ThemedText {...text}>
      {pieces.flatMap((piece, index) => (index ? [' ', piece] : [piece]))}
      {end}
    </ThemedText>
  );
}

export const Bold = (text: ThemedTextProps) => <ThemedText reset bold {...text} />;

/** Without `onPress` it is plain text. */
export const Link = ({ onPress, ...text }: ThemedTextProps & { children: ReactNode }) => (
  <ThemedText reset link={!!onPress} accessibilityRole={onPress && 'link'} onPress={onPress} {...text} />
);
