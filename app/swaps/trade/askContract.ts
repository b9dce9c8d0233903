import { Engine } from 'app/engine/Engine';
import { isSwapsNativeAsset, type SwapsTokenInfo } from 'app/engine/swaps';

/** A token of the service with the symbol and decimals of its contract: they decide how much is sold. */
export async function askContract(token: SwapsTokenInfo): Promise<SwapsTokenInfo> {
  if (isSwapsNativeAsset(token)) return token;
  const { address, symbol } = token;
  const told = await Engine.context.TokensController.lookUp({ address, symbol });
  return { ...token, symbol: told.symbol, decimals: told.decimals };
}
