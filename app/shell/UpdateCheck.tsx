/**
 * Renders nothing and ignores whatever props it is given.
 */
export function UpdateCheck(_props: object) {
  return null;
}
