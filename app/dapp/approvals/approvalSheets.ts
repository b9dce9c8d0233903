import type { ComponentType } from 'react';
import type { ApprovalKind, ApprovalSheetProps } from './queue/ApprovalRequest';

export type SheetLoader<Kind extends ApprovalKind> = () => Promise<ComponentType<ApprovalSheetProps<Kind>>>;

/** What the sheet shows for each kind of request. Each is loaded when it is first needed. */
export const approvalSheets: { [Kind in ApprovalKind]: SheetLoader<Kind> } = {
  CONNECT_ACCOUNTS: () => import('./connection/ConnectSheet').then(m => m.ConnectSheet),
  WALLET_CONNECT_SESSION: () => import('./connection/SessionSheet').then(m => m.SessionSheet),
  ADD_ETHEREUM_CHAIN: () => import('./network/AddNetworkApprovalView').then(m => m.AddNetworkApprovalView),
  SWITCH_ETHEREUM_CHAIN: () =>
    import('./network/SwitchNetworkApprovalView').then(m => m.SwitchNetworkApprovalView),
  SIGN_MESSAGE: () => import('./signature/SignRequest').then(m => m.SignRequest),
  WATCH_ASSET: () => import('./asset/WatchAssetView').then(m => m.WatchAssetView),
  TRANSACTION: () => import('./transaction/Approval').then(m => m.Approval),
  TOKEN_APPROVE: () => import('./allowance/Approve').then(m => m.Approve),
};
