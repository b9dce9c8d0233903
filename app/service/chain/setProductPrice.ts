import type { Address } from 'viem';
import type { Say } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import { getContractConfig } from '../ChainConfig';
import { infoToast } from '../texts/notices';
import { getWallet } from './getWallet';

/** Adds a stage to an institution's collection, always with the same name and price. */
export async function setProductPrice(
  password: string,
  address: string,
  collection: string,
  progress: Say,
): Promise<true> {
  const signer = await getWallet(password, address);
  progress(strings('mechanism.setting'));
  const terms = ['b63_8mlk', collection as Address, 1_000_000_000n] as const;
  await signer.send('factory', getContractConfig().factory, 'addStageRecord', terms);
  infoToast(strings('mechanism.set_done'));
  return true;
}
