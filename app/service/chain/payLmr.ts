import { AppLogger } from 'app/engine/AppLogger';
import { TextError } from 'app/engine/explainFailure';
import { isQRHardwareAccount } from 'app/engine/keyrings';
import { strings } from 'app/i18n/strings';
import { Lock } from 'kit/controllers/Lock';
import { getContractConfig } from '../ChainConfig';
import { approveLmr, limitAllowance } from './allowance';
import type { Signer } from './getWallet';
import { readContract } from './readContract';
import { UnfinishedError, type Receipt } from './sendAndWait';

interface Payment {
  /** The contract that takes the LMR. */
  spender: string;
  /** What the buyer was shown, in minimal units. */
  price: bigint;
  /** The most that may be taken, where the price can still move. */
  most?: bigint;
}

/** Payments share the account's balance and its allowances, so each account makes one at a time. */
const accounts = new Map<string, Lock>();

/**
 * The one way to pay with LMR. `pay` sends the call that takes them. Its contract is allowed what the buyer was shown,
 * for this payment alone.
 */
export function payLmr(signer: Signer, payment: Payment, pay: () => Promise<Receipt>): Promise<Receipt> {
  const { spender, price, most = price } = payment;
  const lock = accounts.get(signer.address) ?? new Lock();
  accounts.set(signer.address, lock);
  let isAllowed = false;
  const receipt = lock.run(async () => {
    const { lmr } = getContractConfig();
    if ((await readContract('erc20', lmr, 'balanceOf', [signer.address])) < price)
      throw new TextError(strings('borvik.lmrnotenough'));
    await limitAllowance(signer, spender, most);
    isAllowed = true;
    return pay();
  });

  // The buyer has the answer already. Only the account's next payment waits for this.
  const revoke = () => lock.run(() => approveLmr(signer, spender, 0n)).catch(AppLogger.error);
  // What is left of a known price is limited, and the next payment replaces it: no device is fetched for that.
  const isWorthSigning = !price || !isQRHardwareAccount(signer.address);
  receipt.then(
    // What rounding leaves of a known price is not worth a fee.
    () => void (price || revoke()),
    // A payment with an unknown outcome may still need it, and whoever has said no is asked nothing more.
    error => void (isAllowed && isWorthSigning && !(error instanceof UnfinishedError) && revoke()),
  );
  return receipt;
}
