import type { Address } from 'viem';
import { Engine } from 'app/engine/Engine';
import { encodeCall, type ArgumentsOf, type ContractKind, type FunctionOf } from './ContractCall';
import { sendAndWait, type Receipt } from './sendAndWait';

/** Signs for one account without the approval sheets. Make one for each job, and keep none. */
export interface Signer {
  address: Address;
  /**
   * Resolves when the transaction has succeeded in a block. One that costs LMR or points names its `purchase`, in words
   * that all tries of it have in common, and is paid once however often it is tried.
   */
  send<Kind extends ContractKind, Name extends FunctionOf<Kind>>(
    kind: Kind,
    contract: string,
    functionName: Name,
    args: ArgumentsOf<Kind, Name>,
    purchase?: string,
  ): Promise<Receipt>;
}

/** Rejects a wrong password, and an account that is not in the wallet, before any node is asked. */
export async function getWallet(password: string, address: string): Promise<Signer> {
  // The vault signs, or has the hardware wallet sign, and stops doing so when the wallet locks.
  Engine.context.KeyringController.checkSigner(password, address);
  return {
    address: address as Address,
    send: (kind, to, functionName, args, purchase) =>
      sendAndWait({ from: address, to, data: encodeCall(kind, functionName, args), purchase }),
  };
}
