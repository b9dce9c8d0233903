export function InAppNotificationHost(_props: object) {
  return null;
}
