/** Texts by name, in groups of any depth; a list holds the pieces of a sentence that is styled piece by piece. */
export interface LocaleCatalogue {
  readonly [name: string]: string | readonly string[] | LocaleCatalogue;
}
