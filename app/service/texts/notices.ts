import { showToast, type ToastOptions } from 'app/components/UI/sheets/Toast';
import { isWatched, untilSeen } from './untilSeen';

function tell(text: string, options: ToastOptions): void {
  const show = () => showToast(text.trim(), options);
  if (isWatched()) show();
  else void untilSeen().then(show);
}

/** One second for a word or two; a longer text, such as the reason for a failure, stays until it can be read. */
export const infoToast = (text: string) =>
  tell(text, { duration: Math.min(6000, Math.max(1000, text.length * 70)) });

export const successToast = (text: string) => tell(text, { type: 'success', duration: 3000 });

export const failureToast = (text: string) => tell(text, { type: 'error' });
