export function BackupReminderBanner(_props: object) {
  return null;
}
