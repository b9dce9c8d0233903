import type { ComponentType } from 'react';
import type { ApprovalKind, ApprovalSheetProps } from './queue/ApprovalRequest';

export type SheetLoader<Kind extends ApprovalKind> = () => Promise<ComponentType<ApprovalSheetProps<Kind>>>;

/** What the sheet shows for each kind of request. Each is loaded when it is first needed. */
export const approvalSheets: { [Kind in ApprovalKind]?: SheetLoader<Kind> } = {};
