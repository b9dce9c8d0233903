/*
 * Answers a dapp that wants to see the account or to send a transaction. Both methods start from
 * the accounts that the requester is already permitted to see, and both put their question through
 * `askUser`, the connection by way of `requestUserApproval`.
 */
import { Engine } from 'app/engine/Engine';
import { store } from 'app/store/store';
import { isRecord, listOf, type MethodTable } from 'kit/rpc/engine/Middleware';
import { invalidParams, userRejected } from 'kit/rpc/errors';
import { WALLET_CONNECT_ORIGIN } from '../../parseRequester';
import { ApprovalTypes } from '../ApprovalTypes';
import { askUser, requestUserApproval } from '../askUser';
import { checkActiveAccountAndChainId, listPermittedAccounts, requireActiveTab } from '../permissions';
import type { Requester } from '../Requester';

/** Nodes refuse transactions above 128 KB; this is twice as much, in hexadecimal digits. */
const LONGEST_FIELD = 512 * 1024;

export const accountMethods = (requester: Requester): MethodTable => ({
  async eth_requestAccounts({ params }) {
    const { hostname, isWalletConnect } = requester;
    const permitted = listPermittedAccounts(requester);
    // A page can have the question asked again with `force`, but only in privacy mode. For a peer
    // the flag does nothing.
    const isForced =
      isRecord(params) && params.force && !isWalletConnect && store.getState().privacy.privacyMode;
    if (permitted.length && !isForced) return permitted;
    // Read before the wait, because the tab may move on while the sheet is open. On a gateway the
    // approval is bound to the content at this URL.
    const { url } = requester.getPageMeta();
    try {
      await requestUserApproval(requester, ApprovalTypes.CONNECT_ACCOUNTS, { hostname });
    } catch {
      // Every failure ends here as a refusal, also when a newer question displaced this one.
      throw userRejected('User denied account authorization.');
    }
    requester.approval?.give(url);
    return listPermittedAccounts(requester);
  },

  eth_sendTransaction(request) {
    const [transaction] = listOf(request);
    requireActiveTab(requester);
    if (!isRecord(transaction)) throw invalidParams('The transaction is missing');
    if (Object.values(transaction).some(field => typeof field === 'string' && field.length > LONGEST_FIELD))
      throw invalidParams('The transaction is too large');
    const activeAccounts = listPermittedAccounts(requester);
    // A missing `from` becomes the first permitted account, and the check below runs on the
    // account that is actually sent.
    const from = transaction.from ?? activeAccounts[0];
    checkActiveAccountAndChainId({ address: from, chainId: transaction.chainId, activeAccounts });
    return askUser(requester, id =>
      Engine.context.NetworkController.provider.request({
        id,
        method: 'eth_sendTransaction',
        params: [{ ...transaction, from }],
        origin: requester.isWalletConnect
          ? WALLET_CONNECT_ORIGIN + requester.getPageMeta().url
          : requester.hostname,
      }),
    );
  },
});
