import { Children, isValidElement, type PropsWithChildren, type ReactNode } from 'react';
import { ThemedText, type ThemedTextProps } from 'app/components/UI/text/ThemedText';

/** Japanese and Chinese set no blank between two of their own characters, nor beside their punctuation. */
const TIGHT_JOINT = /[\u3040-\u9fff]{2}|[\u3001-\u3011\uff01-\uff1f]/;

const textOf = (piece: ReactNode): string =>
  isValidElement<PropsWithChildren>(piece)
    ? textOf(piece.props.children)
    : typeof piece === 'string'
      ? piece
      : '';

/** A text made of pieces, with a blank between them where the language sets one. Pieces that are left out leave none. */
export function Sentence({ children, end, ...text }: ThemedTextProps & { end?: string }) {
  const pieces = Children.toArray(children).filter(piece => piece !== '');
  const needsBlank = (index: number) =>
    index > 0 && !TIGHT_JOINT.test(textOf(pieces[index - 1]).slice(-1) + textOf(pieces[index]).charAt(0));
  return (
    <ThemedText {...text}>
      {pieces.flatMap((piece, index) => (needsBlank(index) ? [' ', piece] : [piece]))}
      {end}
    </ThemedText>
  );
}

export const Bold = (text: ThemedTextProps) => <ThemedText reset bold {...text} />;

/** Without `onPress` it is plain text. */
export const Link = ({ onPress, ...text }: ThemedTextProps & { children: ReactNode }) => (
  <ThemedText reset link={!!onPress} accessibilityRole={onPress && 'link'} onPress={onPress} {...text} />
);
