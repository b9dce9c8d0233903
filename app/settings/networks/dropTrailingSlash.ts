/** Takes off one last slash, no more: the key under which a node's address is remembered. */
export const dropTrailingSlash = <Text extends string | undefined>(text: Text) =>
  text?.replace(/\/$/, '') as Text extends string ? string : undefined;
