import * as Notifications from 'expo-notifications';
import { inFront } from './inFront';
import { inSystemDialog } from './systemDialog';

export interface PushNotice {
  title: string;
  message: string;
  /** Comes back when the notice is tapped. */
  tag?: string;
}

const channel = 'lumacor';
let onTapped: ((tag: string) => void) | undefined;
let configured = false;

const tagOf = (response: Notifications.NotificationResponse | null) => {
  const tag = response?.notification.request.content.data?.tag;
  return typeof tag === 'string' ? tag : undefined;
};

/** Asks for no permission. A notice that started the app is told as well. */
export function configurePush({ onTap }: { onTap(tag: string): void }): void {
  onTapped = onTap;
  if (configured) return;
  configured = true;
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: false,
      shouldSetBadge: false,
    }),
  });
  const tell = (response: Notifications.NotificationResponse | null) => {
    const tag = tagOf(response);
    if (tag === undefined) return;
    Notifications.clearLastNotificationResponse();
    onTapped?.(tag);
  };
  tell(Notifications.getLastNotificationResponse());
  Notifications.addNotificationResponseReceivedListener(tell);
}

/** Shows a notice of the phone at once. Nothing happens while notices are not allowed. */
export async function showPush({ title, message, tag }: PushNotice): Promise<void> {
  await openChannel();
  await Notifications.scheduleNotificationAsync({
    content: { title, body: message, data: tag === undefined ? {} : { tag } },
    trigger: { channelId: channel },
  });
}

/** Asks once, when the app is in front; later calls give the user's answer. */
export async function requestPushPermission(): Promise<boolean> {
  // Android shows its question only to an app that has a channel.
  await openChannel();
  const { granted, canAskAgain } = await Notifications.getPermissionsAsync();
  if (granted || !canAskAgain) return granted;
  await inFront();
  return (await inSystemDialog(() => Notifications.requestPermissionsAsync())).granted;
}

const openChannel = () =>
  Notifications.setNotificationChannelAsync(channel, {
    name: 'Lumacor',
    importance: Notifications.AndroidImportance.HIGH,
  });
