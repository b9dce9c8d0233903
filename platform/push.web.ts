import type { PushNotice } from './push';

export type { PushNotice };

let onTapped: ((tag: string) => void) | undefined;

export function configurePush({ onTap }: { onTap(tag: string): void }): void {
  onTapped = onTap;
}

const mayShow = () => 'Notification' in window && Notification.permission === 'granted';

export async function showPush({ title, message, tag }: PushNotice): Promise<void> {
  if (!mayShow()) return;
  const notice = new Notification(title, { body: message, tag });
  notice.onclick = () => {
    window.focus();
    notice.close();
    if (tag !== undefined) onTapped?.(tag);
  };
}

export async function requestPushPermission(): Promise<boolean> {
  if ('Notification' in window && Notification.permission === 'default') {
    await Notification.requestPermission();
  }
  return mayShow();
}
