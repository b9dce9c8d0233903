import { Engine } from 'app/engine/Engine';
import { isSwapsNativeAsset, type SwapsTokenInfo } from 'app/engine/swaps';

/** Puts a token into the wallet's list. */
export async function trackToken(token: SwapsTokenInfo): Promise<void> {
  if (!isSwapsNativeAsset(token)) await Engine.context.TokensController.addToken(token.address, token.symbol);
}
