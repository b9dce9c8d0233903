import { Signal } from 'kit/controllers/Signal';

/** The height that the reminder of the backup takes, so that the tabs' pages and the notices can leave room for it. */
export const bannerRoom = new Signal(0);
