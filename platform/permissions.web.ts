import type { PhonePermission } from './permissions';

export type { PhonePermission };

/** The browser asks by itself when something is used. */
export const hasPermission = async (_permission: PhonePermission): Promise<boolean> => true;
export const requestPermission = async (_permission: PhonePermission): Promise<boolean> => true;
