import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import { isSwapsNativeAsset, type SwapsTokenInfo } from 'app/engine/swaps';

/** Puts a token into the wallet's list, unless it is there already or is the coin. */
export async function trackToken(token: SwapsTokenInfo): Promise<void> {
  const { TokensController } = Engine.context;
  const isListed = TokensController.state.tokens.some(({ address }) =>
    toLowerCaseEquals(address, token.address),
  );
  if (!isListed && !isSwapsNativeAsset(token))
    await TokensController.addToken(token.address, token.symbol, token.decimals);
}
