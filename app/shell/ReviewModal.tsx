export function ReviewModal(_props: object) {
  return null;
}
