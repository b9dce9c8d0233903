import type { QrScanResult } from 'app/access/scanner/QrScanResult';
import { navigate } from 'app/navigation/navigation';
import { later } from 'kit/controllers/later';
import { type EngineRequest, listOf } from 'kit/rpc/engine/Middleware';
import { invalidParams, limitExceeded, RpcError, unauthorized } from 'kit/rpc/errors';
import { requireActiveTab } from '../permissions';
import type { Requester } from '../Requester';

/** A page that opens the scanner again and again leaves the user this long to close it. */
const PAUSE = 3000;
let isScanning = false;
let pause = Promise.resolve();

async function scan(requester: Requester): Promise<QrScanResult> {
  if (isScanning) throw limitExceeded('The scanner is open already.');
  isScanning = true;
  try {
    await pause;
    requireActiveTab(requester);
    return await new Promise<QrScanResult>((resolve, reject) =>
      navigate('QRScanner', {
        onScanSuccess: resolve,
        onScanError: reason => reject(new RpcError(reason)),
        onClosed: () => reject(new RpcError('USER_CANCELLED')),
      }),
    );
  } finally {
    isScanning = false;
    pause = new Promise(resolve => later(resolve, PAUSE));
  }
}

/**
 * The page's regular expression runs on the app's only thread and cannot be interrupted. Patterns that can backtrack
 * catastrophically are refused: repeated groups, back references, and many quantifiers or alternatives.
 */
function readPattern(pattern: unknown): RegExp | undefined {
  if (pattern === undefined || pattern === null || pattern === '') return undefined;
  if (typeof pattern === 'string' && pattern.length <= 200 && !/\\[1-9k]/.test(pattern)) {
    const bare = pattern.replace(/\\.|\[(?:\\.|[^\]\\])*\]/g, 'x');
    const count = (marks: RegExp) => bare.match(marks)?.length ?? 0;
    try {
      if (!/\)[*+{]/.test(bare) && count(/[*+,]/g) <= 2 && count(/[?|]/g) <= 8) return new RegExp(pattern);
    } catch {
      // Refused below, like any other pattern that cannot be used.
    }
  }
  throw invalidParams('Expected a simple regular expression.');
}

/**
 * The scanner recognises a key or phrase only in its exact form. This also catches one with a stray space or a wrong
 * word.
 */
const looksSecret = (text: string) =>
  /^(0x)?[0-9a-f]{64}\b|^([a-z]{3,8}[\s,]+){11,23}[a-z]{3,8}$/i.test(text.trim());

/**
 * The scan result that a page gets. Secrets are refused before the pattern is tried, since even a failed match leaks
 * information.
 */
export function answerScan(result: QrScanResult, pattern?: RegExp): unknown {
  const isText = typeof result === 'string';
  const address = !isText && 'target_address' in result ? result.target_address : undefined;
  const isSecret = isText ? looksSecret(result) : 'seed' in result || 'private_key' in result;
  if (isSecret || looksSecret(address ?? '')) throw unauthorized('This code is not given to pages.');
  const answer = address ?? (!isText && 'scheme' in result ? JSON.stringify(result) : result);
  if (pattern && !pattern.test(typeof answer === 'string' ? answer : JSON.stringify(answer)))
    throw new RpcError('NO_REGEX_MATCH', -32603, result);
  if (!pattern && !/^0x[0-9a-fA-F]{40}$/.test(address ?? ''))
    throw new RpcError('INVALID_ETHEREUM_ADDRESS', -32603, address);
  return answer;
}

export async function wallet_scanQRCode(requester: Requester, request: EngineRequest): Promise<unknown> {
  requireActiveTab(requester);
  if (requester.isWalletConnect) throw unauthorized('Forbidden.');
  const pattern = readPattern(listOf(request)[0]);
  return answerScan(await scan(requester), pattern);
}
