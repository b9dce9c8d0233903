import type { Screens } from 'app/navigation/routeTypes';
import type { AssetRecord } from 'app/store/slices/transaction';
import type { PaymentLink } from 'kit/links/parseEip681';
import type { FinishedRequest } from './request/buildRequest';

/** What a link from outside asks to be paid. */
export type TxMeta = PaymentLink & { source?: string; action?: string };

declare module 'app/navigation/routeTypes' {
  interface RouteParams {
    SendTo: { txMeta?: TxMeta } | undefined;
    Send: { txMeta?: TxMeta } | undefined;
    PaymentRequest: { receiveAsset?: AssetRecord } | undefined;
    PaymentRequestSuccess: FinishedRequest | undefined;
  }
}

export const sendScreens = {
  SendTo: () => import('./recipient/SendTo').then(m => m.SendTo),
  Amount: () => import('./amount/Amount').then(m => m.Amount),
  Confirm: () => import('./confirm/Confirm').then(m => m.Confirm),
  Send: () => import('./link/Send').then(m => m.Send),
  PaymentRequest: () => import('./request/PaymentRequest').then(m => m.PaymentRequest),
  PaymentRequestSuccess: () => import('./request/PaymentRequestSuccess').then(m => m.PaymentRequestSuccess),
} satisfies Screens;
