import type { PermissionReason, PhonePermission } from './permissions';

export type { PermissionReason, PhonePermission };

/** The browser asks by itself when something is used. */
export const hasPermission = async (_permission: PhonePermission): Promise<boolean> => true;

export const requestPermission = async (
  _permission: PhonePermission,
  _reason?: PermissionReason,
): Promise<boolean> => true;
