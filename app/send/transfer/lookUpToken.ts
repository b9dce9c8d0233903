import { toChecksumAddress } from 'app/engine/addresses';
import type { EngineContext } from 'app/engine/createControllers';
import { toLowerCaseEquals } from 'app/engine/general';
import { MOST_DECIMALS } from 'kit/controllers/TokensController';
import { clipLabel, LONGEST_SYMBOL } from 'kit/rpc/clipLabel';

export interface ShownToken {
  address: string;
  symbol: string;
  decimals: number;
  /** The token's decimals are unknown. They count as 0, since any other guess could make a huge amount look small. */
  isUnreadable: boolean;
}

type Sources = Pick<EngineContext, 'TokensController' | 'AssetsContractController'>;

/** How the amounts of a token are written, as its contract tells it. The user's list stands in for a silent one. */
export async function lookUpToken(
  contract: string,
  unknownSymbol: string,
  { TokensController, AssetsContractController }: Sources,
): Promise<ShownToken> {
  const address = toChecksumAddress(contract);
  const own = TokensController.state.tokens.find(token => toLowerCaseEquals(token.address, address));
  const [decimals, symbol] = await Promise.all([
    AssetsContractController.getERC20TokenDecimals(address).catch(() => own?.decimals),
    AssetsContractController.getERC721AssetSymbol(address).catch(() => ''),
  ]);
  const isUnreadable = !(Number(decimals) <= MOST_DECIMALS);
  return {
    address,
    symbol: clipLabel(symbol.trim() || own?.symbol || unknownSymbol, LONGEST_SYMBOL),
    decimals: isUnreadable ? 0 : Number(decimals),
    isUnreadable,
  };
}
