import { parseEventLogs } from 'viem/utils';
import { AppLogger } from 'app/engine/AppLogger';
import { TextError } from 'app/engine/explainFailure';
import { toLowerCaseEquals } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { Lock } from 'kit/controllers/Lock';
import { getContractConfig } from '../ChainConfig';
import { marketplaceAbis } from '../marketplaceAbis';
import { limitAllowance } from './allowance';
import { hasFees } from './balances';
import type { Signer } from './getWallet';
import { readContract } from './readContract';
import { OutcomeUnknownError, UnfinishedError, type Receipt } from './sendAndWait';

interface Payment {
  /** The contract that takes the LMR. */
  spender: string;
  /** What the buyer was shown, in minimal units. */
  price: bigint;
  /** The most that may be taken, where the price can still move. */
  most?: bigint;
  /** Whether to look first if there is BNB for the fees. */
  needsFees?: boolean;
}

export class LacksLmrError extends TextError {}

/** Payments share the account's balance and its allowances, so each account makes one at a time. */
const accounts = new Map<string, Lock>();

/** What a transaction has taken of its sender's LMR. Nothing if the node has not told. */
const readPaid = ({ logs }: Receipt, payer: string): bigint | undefined =>
  logs &&
  parseEventLogs({ abi: marketplaceAbis().erc20, eventName: 'Transfer', logs })
    .filter(
      ({ address, args }) =>
        toLowerCaseEquals(address, getContractConfig().lmr) && toLowerCaseEquals(args.from, payer),
    )
    .reduce((sum, { args }) => sum + args.value, 0n);

/**
 * The one way to pay with LMR. `pay` sends the call that takes them. Its contract is allowed what the buyer was shown,
 * for this payment alone. Gives what was paid, in minimal units.
 */
export function payLmr(signer: Signer, payment: Payment, pay: () => Promise<Receipt>): Promise<bigint> {
  const { spender, price, most = price, needsFees } = payment;
  const lock = accounts.get(signer.address) ?? new Lock();
  accounts.set(signer.address, lock);
  const paid = lock.run(async () => {
    const balance = await readContract('erc20', getContractConfig().lmr, 'balanceOf', [signer.address]);
    if (balance < price) throw new LacksLmrError(strings('borvik.lmrnotenough'));
    if (needsFees && !(await hasFees(signer.address))) throw new UnfinishedError(strings('borvik.atten8'));
    await limitAllowance(signer, spender, most);
    return readPaid(await pay(), signer.address) ?? price;
  });

  // An allowance without a known price has no limit worth the name. Only the account's next payment waits for its end, and
  // a payment with an unknown outcome may still need it.
  const revoke = () => void lock.run(() => limitAllowance(signer, spender, 0n)).catch(AppLogger.error);
  if (!price) paid.then(revoke, error => error instanceof OutcomeUnknownError || revoke());
  return paid;
}
