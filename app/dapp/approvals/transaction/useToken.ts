import { useEffect, useMemo, useState } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import { isCollectibleAddress } from 'app/engine/classifyTransaction';
import { Engine } from 'app/engine/Engine';
import type { TokenCall } from 'app/engine/transactionData';
import { lookUpToken, type ShownToken } from 'app/send/transfer/lookUpToken';

/** What a token call is about. */
export interface CalledToken extends ShownToken {
  /** Set for an NFT: what the call names is then no amount. */
  tokenId?: string;
  /** Of an NFT's collection. */
  name?: string;
}

export async function lookUp(
  { token: contract, method, amount, pieces }: TokenCall,
  unknownSymbol: string,
): Promise<CalledToken> {
  const tokenId = String(amount);
  const isAlwaysNFT = !!pieces || method === 'setApprovalForAll';
  const [isNFT, token, name] = await Promise.all([
    isAlwaysNFT || isCollectibleAddress(contract, tokenId).catch(() => undefined),
    lookUpToken(contract, '', Engine.context),
    Engine.context.AssetsContractController.getERC721AssetName(contract).catch(() => ''),
  ]);
  const symbol = token.symbol || (isNFT ? 'NFT' : unknownSymbol);
  // While nobody knows what the number means, it is shown as it stands.
  if (isNFT === undefined) return { ...token, symbol, decimals: 0, isUnreadable: true };
  return { ...token, symbol, ...(isNFT && { tokenId, name: name.trim() || symbol }) };
}

/** The token of a call, once its contract has been asked. `call` must keep its identity. */
export function useToken(call: TokenCall | undefined, unknownSymbol?: string): CalledToken | undefined {
  const calls = useMemo(() => (call ? [call] : []), [call]);
  return useTokens(calls, unknownSymbol)?.[0];
}

/** The tokens of several calls, once all their contracts have been asked. `calls` must keep its identity. */
export function useTokens(
  calls: readonly TokenCall[],
  unknownSymbol = 'ERC20',
): readonly CalledToken[] | undefined {
  const [answer, setAnswer] = useState<{ calls: typeof calls; tokens: CalledToken[] }>();
  useEffect(() => {
    if (calls.length)
      Promise.all(calls.map(call => lookUp(call, unknownSymbol))).then(
        tokens => setAnswer({ calls, tokens }),
        AppLogger.error,
      );
  }, [calls, unknownSymbol]);
  if (!calls.length) return [];
  return answer?.calls === calls ? answer.tokens : undefined;
}
