export function SwapsLivenessPoller(_props: object) {
  return null;
}
