import { showToast } from 'app/components/UI/sheets/Toast';

/** One second for a word or two; a longer text, such as the reason for a failure, stays until it can be read. */
export const infoToast = (text: string) =>
  showToast(text.trim(), { duration: Math.min(6000, Math.max(1000, text.length * 70)) });

export const successToast = (text: string) => showToast(text.trim(), { type: 'success', duration: 3000 });

export const failureToast = (text: string) => showToast(text.trim(), { type: 'error' });
