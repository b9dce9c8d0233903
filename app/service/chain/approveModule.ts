import type { Say } from 'app/components/shop/useBusySign';
import { strings } from 'app/i18n/strings';
import { getContractConfig } from '../ChainConfig';
import type { Signer } from './getWallet';
import { readContract } from './readContract';

/** Lets the asks module act for the signer, and its helper move the signer's NFTs. */
export async function approveModule(
  signer: Signer,
  progress: Say,
  texts: [module: string, operator: string],
) {
  const { NFT, manager, ask, erc721Helper } = getContractConfig();
  progress(texts[0]);
  const [hasModule, hasOperator] = await Promise.all([
    readContract('manager', manager, 'isModuleApproved', [signer.address, ask]),
    readContract('cell', NFT, 'isApprovedForAll', [signer.address, erc721Helper]),
  ]);
  if (!hasModule) await signer.send('manager', manager, 'setApprovalForModule', [ask, true]);
  progress(texts[1]);
  if (!hasOperator) await signer.send('cell', NFT, 'setApprovalForAll', [erc721Helper, true]);
}

export const approveAsSeller = (signer: Signer, progress: Say) =>
  approveModule(signer, progress, [strings('borvik.Approv3'), strings('borvik.Approv4')]);
