import { zeroAddress } from 'viem';
import { isValidAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { MOST_DECIMALS } from 'kit/controllers/TokensController';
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

/**
 * Gives the holder the tokens of the list that they neither have nor have hidden. The decimals decide how much is
 * sent, so a token counts only when its contract names the same ones.
 */
export async function addDefaultTokens(list: DefaultToken[], holder: Holder): Promise<void> {
  const { AssetsContractController, TokensController } = Engine.context;
  const newIn = (candidates: DefaultToken[]) => {
    if (!holder.isCurrent()) return [];
    const { tokens, ignoredTokens } = TokensController.state;
    const settled = [zeroAddress, ...ignoredTokens, ...tokens.map(token => token.address)];
    const known = new Set(settled.map(address => address.toLowerCase()));
    return candidates.filter(({ address }) => !known.has(address.toLowerCase()));
  };
  const confirmed = await Promise.all(
    newIn(list.filter(token => Number(token.chainId) === Number(holder.chainId))).map(async token => {
      const decimals = await AssetsContractController.getERC20TokenDecimals(token.address).catch(() => NaN);
      return decimals === Number(token.decimals) && decimals <= MOST_DECIMALS ? [token] : [];
    }),
  );
  const added = newIn(confirmed.flat()).map(token => ({ ...token, image: token.logoURI }));
  if (added.length) await TokensController.addTokens(added);
}
