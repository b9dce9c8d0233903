/**
 * Texts by name, in groups of any depth; a list holds the pieces of a sentence that is styled piece by piece.
 * Screens join some texts to values and to each other, so blanks at the ends of a text belong to it.
 */
export interface LocaleCatalogue {
  readonly [name: string]: string | readonly string[] | LocaleCatalogue;
}
