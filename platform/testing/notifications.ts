import { phone } from './phone';

type Response = { notification: { request: { content: { data: object } } } };
let listener: ((response: Response) => void) | undefined;

/** The user taps a notice of the phone. */
export const tapPush = (tag: string): void =>
  listener?.({ notification: { request: { content: { data: { tag } } } } });

export const AndroidImportance = { HIGH: 6 };
export const setNotificationHandler = () => {};
export const setNotificationChannelAsync = async () => null;
export const getLastNotificationResponse = () => null;
export const clearLastNotificationResponse = () => {};
export const addNotificationResponseReceivedListener = (added: typeof listener) => {
  listener = added;
  return { remove: () => (listener = undefined) };
};
export const getPermissionsAsync = async () => ({ granted: phone.mayPush, canAskAgain: true });
export const requestPermissionsAsync = async () => ({ granted: (phone.mayPush = true) });
export const scheduleNotificationAsync = async ({
  content,
}: {
  content: { title: string; body: string; data: { tag?: string } };
}) => void phone.pushes.push({ title: content.title, message: content.body, tag: content.data.tag });
