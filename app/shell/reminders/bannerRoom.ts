import { Signal } from 'app/components/UI/sheets/hostStack';

/** How much of the tabs' pages the reminder of the backup covers, so that they can leave room for it. */
export const bannerRoom = new Signal(0);
