import type { SwapsConfig, SwapsToken } from '../controllers/SwapsController';
import { fetchJson, HttpError } from '../rpc/fetchJson';
import type { Shape } from '../shape/shapes';
import { statusReply, tokenReply } from './replies';

const NO_TOKEN_CONTRACT = 422;

async function ask<Value>(url: string, shape: Shape<Value>, signal?: AbortSignal): Promise<Value> {
  const reply = shape(await fetchJson(url, { signal }));
  if (reply === undefined) throw new Error('The reply of the swaps service cannot be read');
  return reply;
}

/** Asks the swaps service about the configured chain. A reply of another shape is a failure. */
export const askAboutChain = <Value>(
  { swapsUrl, chainId }: SwapsConfig,
  path: string,
  shape: Shape<Value>,
  signal?: AbortSignal,
) => ask(`${swapsUrl}/networks/${chainId}/${path}`, shape, signal);

export const fetchSwapsFeatureLiveness = ({ swapsUrl, clientId }: SwapsConfig, chainId: string) =>
  ask(`${swapsUrl}/status?client=${clientId}`, statusReply(chainId));

export async function fetchTokenMetadata(
  config: SwapsConfig,
  address: string,
  signal?: AbortSignal,
): Promise<SwapsToken | undefined> {
  try {
    const token = await askAboutChain(
      config,
      `token?address=${encodeURIComponent(address)}`,
      tokenReply,
      signal,
    );
    if (token.address !== address.toLowerCase()) throw new Error('The swaps service named another token');
    return token;
  } catch (error) {
    if (error instanceof HttpError && error.status === NO_TOKEN_CONTRACT) return undefined;
    throw error;
  }
}
