import { strings } from 'app/i18n/strings';
import { Lock } from 'kit/controllers/Lock';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import type { Say } from '../page/useBusySign';
import { ensureAllowance } from './allowance';
import { generateRandomString } from './generateRandomString';
import type { Signer } from './getWallet';
import { readContract } from './readContract';
import { finishEarlierTry } from './sendAndWait';

/** The factory gives each account one collection, and the back end may not have heard of it yet. */
export class AlreadyPledgedError extends Error {
  constructor() {
    super(strings('borvik.already_pledged'));
  }
}

const PURCHASE = 'pledge';

/** The page can be left and opened again while its pledge is under way. */
const pledges = new Lock();

/** Locks LMR in the factory for a new collection, and ends when that is in a block. */
export const pledge = (signer: Signer, progress: Say) =>
  pledges.run(async () => {
    const { factory } = getContractConfig();
    if (await finishEarlierTry({ from: signer.address, purchase: PURCHASE })) return;
    const own = await readContract('factory', factory, 'ownerToCollection', [signer.address]).catch(
      nothingIfRefused,
    );
    if (own && BigInt(own[0]) !== 0n) throw new AlreadyPledgedError();
    progress('Approving...');
    await ensureAllowance(signer, factory);
    progress('Create Collection...');
    const names = [generateRandomString(8), generateRandomString(5)] as const;
    await signer.send('factory', factory, 'createCollection', names, PURCHASE);
  });
