import { showToast, type ToastOptions } from 'app/components/UI/sheets/Toast';
import { isWatched, untilSeen } from './untilSeen';

function tell(text: string, options: ToastOptions): void {
  const show = () => showToast(text.trim(), options);
  if (isWatched()) show();
  else void untilSeen().then(show);
}

export const infoToast = (text: string) => tell(text, {});

export const successToast = (text: string) => tell(text, { type: 'success', duration: 3000 });

export const failureToast = (text: string) => tell(text, { type: 'error' });
