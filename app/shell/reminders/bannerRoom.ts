import { Signal } from 'app/components/UI/sheets/hostStack';

/** The height that the reminder of the backup takes, so that the tabs' pages and the notices can leave room for it. */
export const bannerRoom = new Signal(0);
