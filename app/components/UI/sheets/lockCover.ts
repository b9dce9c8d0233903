import { Signal } from 'kit/controllers/Signal';

/** True while the lock screen covers the app. Whatever is drawn above the screens waits meanwhile. */
export const lockCover = new Signal(false);
