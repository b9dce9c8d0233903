export function BackupReminderBanner(_props: { navigation: object; onDismiss?(): void }) {
  return null;
}
