import type { Provider } from '../rpc/Provider';

/**
 * The hash of the transaction that has used a sender's nonce, read from its block: a node may know the block well before
 * it finds what is in there by its hash. Rejects where the node no longer has the states of that time.
 */
export async function findByNonce(node: Provider, from: string, nonce: number): Promise<string | undefined> {
  const at = (block: bigint) => `0x${block.toString(16)}`;
  const isUsed = async (block: bigint) =>
    Number(await node.request({ method: 'eth_getTransactionCount', params: [from, at(block)] })) > nonce;

  let used = BigInt(await node.request<string>({ method: 'eth_blockNumber' }));
  let unused = used - 1n;
  for (let step = 2n; unused > 0n && (await isUsed(unused)); step *= 2n) {
    used = unused;
    unused = used > step ? used - step : 0n;
  }
  while (used - unused > 1n) {
    const middle = (used + unused) / 2n;
    if (await isUsed(middle)) used = middle;
    else unused = middle;
  }
  const block = await node.request({ method: 'eth_getBlockByNumber', params: [at(used), true] });
  const isIt = (one: { from: string; nonce: string }) =>
    one.from.toLowerCase() === from && Number(one.nonce) === nonce;
  return block?.transactions.find(isIt)?.hash;
}
