import type { Address } from 'viem';
import type { Say } from 'app/components/shop/useBusySign';
import { TextError } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { nothingIfRefused } from 'kit/rpc/ContractReader';
import { getContractConfig } from '../ChainConfig';
import { getWallet, type Signer } from './getWallet';
import { readContract } from './readContract';

/**
 * The signer for work on an institution's collection, which the factory must have created. Its address comes from the
 * back end, and a contract with an allowance could take all of the user's LMR.
 */
export async function getCollectionSigner(
  password: string,
  address: string,
  collection: string,
  progress: Say,
): Promise<Signer> {
  progress(strings('notes.waiting'));
  const signer = await getWallet(password, address);
  const detail = await readContract(
    'factory',
    getContractConfig().factory,
    'queryDetailByCollectionAddress',
    [collection as Address],
  ).catch(nothingIfRefused);
  const isKnown =
    detail && BigInt(detail.collection) !== 0n && BigInt(detail.collection) === BigInt(collection);
  if (!isKnown) throw new TextError(strings('borvik.unknown_collection'));
  progress(strings('borvik.approving'));
  return signer;
}
