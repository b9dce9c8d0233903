import { fromWei } from 'app/engine/numbers';
import type { Whole } from 'app/service/chain/ContractCall';
import { getReadOnlySdk } from 'app/service/chain/ContractSdk';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';

/** What the proxy takes for a service NFT of a stage, in LMR. */
export const useStagePrice = (stage: Whole = 0) =>
  useRemote(['stagePrice', String(stage)], async () => fromWei(await getReadOnlySdk().getMintUseMlr(stage)), {
    every: REFRESH_INTERVAL,
    enabled: !!stage,
  });
