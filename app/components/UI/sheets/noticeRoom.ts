import { Signal } from 'kit/controllers/Signal';

/** The height of the notice that is shown, so that a toast stands above it. */
export const noticeRoom = new Signal(0);
