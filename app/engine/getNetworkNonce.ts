import { Engine } from 'app/engine/Engine';

/** The sender's next nonce, counting what is under way. */
export async function getNetworkNonce({ from }: { from: string }): Promise<number> {
  return Number(await Engine.context.TransactionController.nextNonce(from));
}
