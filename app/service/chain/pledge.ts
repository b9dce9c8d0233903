import { decodeFunctionData } from 'viem/utils';
import { strings } from 'app/i18n/strings';
import { Lock } from 'kit/controllers/Lock';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import { marketplaceAbis } from '../marketplaceAbis';
import type { Say } from '../page/useBusySign';
import { ensureAllowance } from './allowance';
import { encodeCall } from './ContractCall';
import { generateRandomString } from './generateRandomString';
import type { Signer } from './getWallet';
import { readContract } from './readContract';
import { isRetry, lastCallLike } from './sendAndWait';

/** The factory gives each account one collection, and the back end may not have heard of it yet. */
export class AlreadyPledgedError extends Error {
  constructor() {
    super(strings('borvik.already_pledged'));
  }
}

type Names = readonly [name: string, symbol: string];

/** The page can be left and opened again while its pledge is under way. */
const pledges = new Lock();

const callOf = (from: string, names: Names) => ({
  from,
  to: getContractConfig().factory,
  data: encodeCall('factory', 'createCollection', names),
});

/** Reuses the random names of an earlier attempt, because a retry is recognised by its identical call data. */
async function chooseNames(account: string): Promise<Names> {
  const fresh = [generateRandomString(8), generateRandomString(5)] as const;
  const data = await lastCallLike(callOf(account, fresh));
  return data ? (decodeFunctionData({ abi: marketplaceAbis().factory, data }).args as Names) : fresh;
}

/** Locks LMR in the factory for a new collection, and ends when that is in a block. */
export const pledge = (signer: Signer, progress: Say) =>
  pledges.run(async () => {
    const { factory } = getContractConfig();
    const { address } = signer;
    const names = await chooseNames(address);
    const own = await readContract('factory', factory, 'ownerToCollection', [address]).catch(
      nothingIfRefused,
    );
    if (own && BigInt(own[0]) !== 0n && !(await isRetry(callOf(address, names))))
      throw new AlreadyPledgedError();
    progress('Approving...');
    await ensureAllowance(signer, factory);
    progress('Create Collection...');
    await signer.send('factory', factory, 'createCollection', names);
  });
