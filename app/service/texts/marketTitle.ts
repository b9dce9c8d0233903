import type { Hex } from 'viem';
import { decodeFunctionData } from 'viem/utils';
import { toLowerCaseEquals } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import type { CellState, FactoryNft } from 'app/store/slices/cell';
import type { TransactionParams } from 'kit/transactions/TransactionRecord';
import type { ContractKind } from '../chain/ContractCall';
import { getContractConfig } from '../ChainConfig';
import { marketplaceAbis } from '../marketplaceAbis';
import { getTcInfo, programName } from './stages';

/** What the calls that a user pays for do. */
const ACTIONS: Record<string, string> = {
  mint: 'borvik.gobuy',
  mintWithPoints: 'borvik.exchange',
  fillAsk: 'borvik.gobuy',
  createAsk: 'borvik.sell',
  cancelAsk: 'borvik.cancelsell',
  lock: 'borvik.reserve',
  unlock: 'borvik.cancel_visit',
  createCollection: 'mechanism.zhiya',
};

/** The code comes first, since a row has little room. */
const packageOf = (stage?: number | string) => `${getTcInfo(stage).code} ${programName(stage)}`;

/** What a transaction with the marketplace is called, with the name of what it is about. Nothing for any other. */
export function marketTitle(
  { to = '', data }: TransactionParams,
  { nftData, factoryNftData }: Pick<CellState, 'nftData' | 'factoryNftData'>,
): string | undefined {
  const { Proxy, factory, ask, NFT } = getContractConfig();
  const own = (id: unknown) => {
    const nft = nftData.find(({ nftId }) => nftId === String(id));
    return nft && packageOf(nft.stage);
  };
  const product = (collection: unknown, isMeant: (nft: FactoryNft) => boolean) =>
    factoryNftData.find(nft => toLowerCaseEquals(nft.address, String(collection)) && isMeant(nft))?.typeName;

  type Contract = [
    address: string | undefined,
    ContractKind,
    name: (args: readonly unknown[]) => string | undefined,
  ];
  const contracts: Contract[] = [
    [Proxy, 'proxy', ([stage]) => packageOf(String(stage))],
    [ask, 'ask', ([, id]) => own(id)],
    [NFT, 'collection', ([id]) => own(id)],
    [factory, 'factory', ([collection, stage]) => product(collection, nft => nft.stage === Number(stage))],
    ...factoryNftData.map(({ address }): Contract => [
      address,
      'collection',
      ([id]) => product(to, nft => nft.nftId === String(id)),
    ]),
  ];
  const [, kind, nameOf] = contracts.find(([address]) => toLowerCaseEquals(address, to)) ?? [];
  if (!kind || !nameOf) return undefined;
  try {
    const { functionName, args = [] } = decodeFunctionData({
      abi: marketplaceAbis()[kind],
      data: data as Hex,
    });
    const action = ACTIONS[functionName];
    return action && [strings(action).trim(), nameOf(args)].filter(Boolean).join(': ');
  } catch {
    // Whoever calls these contracts from elsewhere may use what is not known here.
    return undefined;
  }
}
