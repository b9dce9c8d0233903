export function ToastAlertHost(_props: object) {
  return null;
}
