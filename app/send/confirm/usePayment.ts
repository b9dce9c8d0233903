import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { isValidAddress } from 'app/engine/addresses';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { useFees } from 'app/fees/useFees';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import type { TransactionState } from 'app/store/slices/transaction';
import { createId } from 'kit/controllers/createId';
import { toBigInt } from 'kit/units/toBigInt';
import { readTransfer } from '../transfer/readTransfer';
import { nodeUnreachable, validateAmount, type Shortfall } from '../transfer/validateAmount';
import { usePayer } from '../usePayer';
import { sendDraft } from './sendDraft';
import { useCustomNonce } from './useCustomNonce';

const movesNothing = ({ transactionTo }: TransactionState): Shortfall => ({
  message: strings(
    isValidAddress(transactionTo) ? 'transaction.invalid_amount' : 'transaction.invalid_address',
  ),
  over: false,
});

/** The draft as it will be sent: what it moves, who pays which fee, and what stands in its way. */
export function usePayment() {
  const stored = useSelector((state: RootState) => state.transaction);
  // A snapshot of the draft from the press on "Send", since the store is reset while the screen is still sliding away.
  const [sent, setSent] = useState<TransactionState>();
  const draft = sent ?? stored;
  const payer = usePayer(draft);
  const { from, asset, isBalanceLoading } = payer;
  // The last balance may be old, and asking for it again also shows whether the node answers.
  useEffect(() => void Engine.context.AccountTrackerController.refresh().catch(AppLogger.log), []);
  const awaitsNode = payer.isCutOff && !sent;
  const transfer = readTransfer(asset, draft.transaction);
  const transaction = transfer && draft.transaction;

  const fees = useFees({
    // Without the node the gas would be a guess. It is estimated anew when the node is back.
    transaction: awaitsNode ? undefined : transaction,
    asset,
    stopUpdateGas: !!sent,
    check: ({ total }) =>
      sent || isBalanceLoading
        ? undefined
        : validateAmount({
            asset,
            transaction: { ...transaction, from },
            total,
            accounts: payer.accounts,
            tokenBalance: payer.balance,
            ticker: payer.provider.ticker,
          }),
  });
  const { fee } = fees;
  const nonce = useCustomNonce(from, draft);
  const problem = !transfer ? movesNothing(draft) : awaitsNode ? nodeUnreachable() : fees.problem;

  /** The id of the transaction while it is being sent. */
  const sending = useRef<string>(undefined);

  /** Returns whether it was sent; if not, the user has been told. */
  async function send(): Promise<boolean> {
    if (!fee) return false;
    const id = (sending.current = createId());
    setSent(draft);
    const isSent = await sendDraft(draft, { ...fee.fields, from, nonce: nonce.own }, id);
    sending.current = undefined;
    if (!isSent) setSent(undefined);
    return isSent;
  }

  /** Takes back what is being sent. Returns false when it is signed already. */
  const takeBack = (): boolean =>
    !sending.current || Engine.context.TransactionController.cancelTransaction(sending.current);

  return {
    draft,
    payer,
    transfer,
    awaitsNode,
    fees,
    /** Wei that leave the account at most, as far as they are known. */
    cost: fee?.total ?? toBigInt(transaction?.value),
    nonce,
    problem,
    isReady: !!fee && !problem && !isBalanceLoading && !fees.fading.isAnimating && !sent,
    /** From the press on "Send" until it has failed. */
    isSent: !!sent,
    send,
    takeBack,
  };
}

export type Payment = ReturnType<typeof usePayment>;
