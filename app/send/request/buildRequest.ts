import { fromTokenMinimalUnit } from 'app/engine/numbers';
import type { AssetRecord } from 'app/store/slices/transaction';
import { decimalsOf } from '../transfer/decimalsOf';
import { symbolOf } from '../transfer/renderAmount';
import { generateERC20Link, generateETHLink, generateUniversalLinkRequest } from './requestLinks';

export interface FinishedRequest {
  /** For people: shown, copied and shared. */
  link: string;
  /** For any wallet's camera. */
  qrLink: string;
  amount: string;
  symbol: string;
}

/** The request for so many minimal units of an asset; nothing when that is no amount that could be paid. */
export function buildRequest(
  asset: AssetRecord,
  units: bigint | undefined,
  payee: string,
  chainId: string,
): FinishedRequest | undefined {
  if (!units || units >= 2n ** 256n) return undefined;
  const qrLink = asset.isETH
    ? generateETHLink(payee, units, chainId)
    : generateERC20Link(payee, asset.address!, units, chainId);
  return {
    link: generateUniversalLinkRequest(qrLink),
    qrLink,
    amount: fromTokenMinimalUnit(units, decimalsOf(asset)),
    symbol: symbolOf(asset),
  };
}
