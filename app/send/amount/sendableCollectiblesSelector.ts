import { createSelector } from 'reselect';
import { toLowerCaseEquals } from 'app/engine/general';
import { getTransferMethod } from 'app/engine/knownCollectibleContracts';
import { collectibleContractsSelector, collectiblesSelector } from 'app/store/slices/collectibles';
import type { AssetRecord } from 'app/store/slices/transaction';

/** The account's collectibles that can be sent, contract by contract. One without name or picture takes its contract's. */
export const sendableCollectiblesSelector = createSelector(
  [collectiblesSelector, collectibleContractsSelector],
  (collectibles, contracts): AssetRecord[] =>
    collectibles
      .filter(one => one.standard === 'ERC721' && getTransferMethod(one))
      .map(one => {
        const contract = contracts.find(({ address }) => toLowerCaseEquals(address, one.address));
        return { ...one, name: one.name || contract?.name, image: one.image || contract?.logo };
      })
      .sort((a, b) => a.address.localeCompare(b.address)),
);
