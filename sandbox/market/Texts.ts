/** English, Japanese, Korean, Chinese. */
export type Texts = [string, string, string, string];

/**
 * A text in all languages, as the maker's services hold it: the plain field is Chinese, and each service has endings
 * of its own for English, Japanese and Korean.
 */
export const inFields =
  (...endings: [string, string, string]) =>
  (key: string, texts: Texts): Record<string, string> => ({
    [key]: texts[3],
    ...Object.fromEntries(endings.map((ending, index) => [key + ending, texts[index]])),
  });

export const everywhere = (text: string): Texts => [text, text, text, text];
