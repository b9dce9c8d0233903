import { Engine } from 'app/engine/Engine';
import type { Holder } from '../currentHolder';
import { NftIndexService } from '../NftIndexService';
import {
  keepItems,
  moralisPieces,
  nftScanGroups,
  type ContractGroup,
  type GroupItem,
} from './contractGroups';

/**
 * Asks both NFT indexes what the holder owns, and adds what the chain confirms and the user has not removed. Never
 * rejects. `onIndexed` receives NFTScan's unconfirmed items: first all new ones, then those that could not be checked.
 */
export async function discoverCollectibles(
  holder: Holder,
  onIndexed?: (groups: ContractGroup[]) => void,
): Promise<void> {
  const { CollectiblesController } = Engine.context;
  const { address, chainId } = holder;

  /** Adds them in parallel, so that the contract reads are batched. Returns those that could not be checked. */
  const add = async (pieces: GroupItem[]) => {
    const outcomes = await Promise.allSettled(
      pieces.map(one =>
        CollectiblesController.addCollectible(one.address, one.tokenId, { isDetected: true }),
      ),
    );
    return new Set(pieces.filter((_, index) => outcomes[index].status === 'rejected'));
  };

  await Promise.allSettled([
    NftIndexService.requestMoralisNftApiDataByWalletAddress(address, chainId).then(async reply => {
      if (holder.isCurrent()) await add(moralisPieces(reply));
    }),
    NftIndexService.requesNFTScanNftApiDataByWalletAddress(address, chainId).then(async reply => {
      if (!holder.isCurrent()) return;
      const groups = keepItems(
        nftScanGroups(reply),
        item => !CollectiblesController.isSettled(item.address, item.tokenId),
      );
      onIndexed?.(groups);
      const unanswered = await add(groups.flatMap(group => group.items));
      if (holder.isCurrent()) onIndexed?.(keepItems(groups, item => unanswered.has(item)));
    }),
  ]);
}
