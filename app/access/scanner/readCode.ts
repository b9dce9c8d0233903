import { isValidAddress } from 'app/engine/addresses';
import { parseEip681 } from 'kit/links/parseEip681';
import { failedSeedPhraseRequirements, isValidMnemonic } from '../phrases';
import type { PairingCode, QrScanResult } from './QrScanResult';

export const PAIRING_PREFIX = 'vexel-sync:';

interface ScanContext {
  unlocked: boolean;
  chainId: string;
  /** Hands a link to whoever opens links; true when it was taken. */
  openLink(link: string): boolean | undefined;
}

export type Reading =
  | { kind: 'pairing'; code: PairingCode }
  | { kind: 'locked' }
  | { kind: 'link' }
  | { kind: 'result'; result: QrScanResult; text: string };

/** An address, or a link that asks for coins and calls no contract. */
function readTransfer(text: string, chainId: string): Reading | undefined {
  const link = isValidAddress(text) ? `ethereum:${text}@${chainId}` : text;
  try {
    const payment = parseEip681(link);
    if (payment.function_name) return undefined;
    return { kind: 'result', result: { scheme: 'ethereum', ...payment, action: 'send-eth' }, text: link };
  } catch {
    return undefined;
  }
}

function guess(text: string): QrScanResult {
  const prefixed = /^0x/i.test(text);
  if (text.length === 64 || (prefixed && text.length === 66)) return { private_key: text.slice(-64) };
  if (prefixed) return { target_address: text, action: 'send-eth' };
  return text.includes('wc:') ? { walletConnectURI: text } : text;
}

/** Classifies the text of a QR code. While the wallet is locked, only codes that import a wallet are accepted. */
export function readCode(text: string, { unlocked, chainId, openLink }: ScanContext): Reading {
  if (text.includes(PAIRING_PREFIX)) return { kind: 'pairing', code: { content: text } };
  if (!failedSeedPhraseRequirements(text) && isValidMnemonic(text))
    return { kind: 'result', result: { seed: text }, text };
  if (!unlocked) return { kind: 'locked' };
  const transfer = readTransfer(text, chainId);
  if (transfer) return transfer;
  return openLink(text) ? { kind: 'link' } : { kind: 'result', result: guess(text), text };
}
