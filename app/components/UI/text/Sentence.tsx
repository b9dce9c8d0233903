import { Children, isValidElement, type PropsWithChildren, type ReactNode } from 'react';
import { needsBlank } from 'app/i18n/joinWords';
import { ThemedText, type ThemedTextProps } from './ThemedText';

const textOf = (piece: ReactNode): string =>
  isValidElement<PropsWithChildren>(piece)
    ? textOf(piece.props.children)
    : typeof piece === 'string'
      ? piece
      : '';

/** A text made of pieces, with a blank between them where the language sets one. Pieces that are left out leave none. */
export function Sentence({ children, end, ...text }: ThemedTextProps & { end?: string }) {
  const pieces = Children.toArray(children).filter(piece => piece !== '');
  const isApart = (index: number) =>
    index > 0 && needsBlank(textOf(pieces[index - 1]), textOf(pieces[index]));
  return (
    <ThemedText {...text}>
      {pieces.flatMap((piece, index) => (isApart(index) ? [' ', piece] : [piece]))}
      {end}
    </ThemedText>
  );
}

export const Bold = (text: ThemedTextProps) => <ThemedText reset bold {...text} />;
