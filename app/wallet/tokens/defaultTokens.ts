import { zeroAddress } from 'viem';
import { isValidAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { keyValueStore } from 'platform/storage';
import type { Holder } from '../currentHolder';
import { NftIndexService } from '../NftIndexService';

/** An entry of the list that every account of a chain starts with. */
export interface DefaultToken {
  address: string;
  symbol: string;
  decimals: number | string;
  chainId: number | string;
  logoURI?: string;
}

const cacheKey = (chainId: string) => `tokenListStr_${chainId}`;

const isToken = (entry: Partial<DefaultToken> | null): entry is DefaultToken =>
  !!entry &&
  isValidAddress(entry.address) &&
  typeof entry.symbol === 'string' &&
  entry.symbol !== '' &&
  /^\d+$/.test(String(entry.decimals));

const tokensIn = (list: unknown): DefaultToken[] =>
  (Array.isArray(list) ? list.filter(isToken) : []).map(token =>
    typeof token.logoURI === 'string' ? token : { ...token, logoURI: undefined },
  );

/** The chain's list as it was last heard; empty when there is none to read. */
export async function readTokenList(chainId: string): Promise<DefaultToken[]> {
  try {
    return tokensIn(JSON.parse((await keyValueStore.getItem(cacheKey(chainId))) ?? '[]'));
  } catch {
    return [];
  }
}

/** Asks for the chain's list and remembers it. Empty after a failure or a useless reply, which change nothing. */
export async function requestNewTokenList(chainId: string): Promise<DefaultToken[]> {
  try {
    const { code, data } = await NftIndexService.getTokenDefaultTokenByChainId(chainId);
    const tokens = String(code) === '1' ? tokensIn(data) : [];
    if (tokens.length) await keyValueStore.setItem(cacheKey(chainId), JSON.stringify(data));
    return tokens;
  } catch {
    return [];
  }
}

/** Gives the holder the tokens of the list that they neither have nor have hidden. */
export async function addDefaultTokens(list: DefaultToken[], holder: Holder): Promise<void> {
  if (!holder.isCurrent()) return;
  const { TokensController } = Engine.context;
  const { tokens, ignoredTokens } = TokensController.state;
  const settled = [zeroAddress, ...ignoredTokens, ...tokens.map(token => token.address)];
  const known = new Set(settled.map(address => address.toLowerCase()));
  const added = list.filter(
    ({ address, chainId }) => Number(chainId) === Number(holder.chainId) && !known.has(address.toLowerCase()),
  );
  if (added.length)
    await TokensController.addTokens(
      added.map(({ address, symbol, logoURI }) => ({ address, symbol, image: logoURI })),
    );
}
