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

type Sources = Pick<EngineContext, 'TokenListController' | 'TokensController' | 'AssetsContractController'>;

/**
 * How the amounts of a token are written. The contract's decimals count before those of the user's own list,
 * where a page may have put wrong ones by suggesting the token.
 */
export async function lookUpToken(
  contract: string,
  unknownSymbol: string,
  { TokenListController, TokensController, AssetsContractController }: Sources,
): Promise<ShownToken> {
  const address = toChecksumAddress(contract);
  const { tokenList } = TokenListController.state;
  const listed = tokenList[address] ?? tokenList[address.toLowerCase()];
  const own = TokensController.state.tokens.find(token => toLowerCaseEquals(token.address, address));
  const [decimals, symbol] = await Promise.all([
    listed?.decimals ?? AssetsContractController.getERC20TokenDecimals(address).catch(() => own?.decimals),
    listed?.symbol ?? own?.symbol ?? AssetsContractController.getERC721AssetSymbol(address).catch(() => ''),
  ]);
  const isUnreadable = !(Number(decimals) <= MOST_DECIMALS);
  return {
    address,
    symbol: clipLabel(symbol, LONGEST_SYMBOL).trim() || unknownSymbol,
    decimals: isUnreadable ? 0 : Number(decimals),
    isUnreadable,
  };
}
