import { Children, isValidElement, type PropsWithChildren, type ReactNode } from 'react';
import { ThemedText, type ThemedTextProps } from './ThemedText';

/**
 * Where two pieces meet without a blank: at a line break, beside kana and the punctuation of Japanese and Chinese, and
 * between two of their characters.
 */
const TIGHT_JOINT = /\s|[\u3001-\u30ff\uff01-\uff1f]|[\u4e00-\u9fff]{2}/;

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
