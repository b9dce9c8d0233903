import { readCode } from 'app/access/scanner/readCode';
import { describeError } from 'kit/rpc/engine/JsonRpcEngine';
import { answerScan } from './wallet_scanQRCode';

const PHRASE = 'test test test test test test test test test test test junk';
const KEY = 'ac0974bec39a17e36ba4a6b4d238ff944bacb478cbed5efcae784d7bf4f2ff80';
const ADDRESS = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';

function scanned(text: string, pattern?: RegExp): unknown {
  const reading = readCode(text, { unlocked: true, chainId: '56', openLink: () => false });
  if (reading.kind !== 'result') throw new Error('The scanner keeps this code');
  try {
    return answerScan(reading.result, pattern);
  } catch (error) {
    return describeError(error);
  }
}

test.each([PHRASE, ` ${PHRASE.toUpperCase()}\n`, `${PHRASE}s`, KEY, `0x${KEY}`, `0x${KEY}\n`, `${KEY} `])(
  'a page learns nothing of %j, whatever it asks for',
  secret => {
    for (const pattern of [undefined, /./, /never/])
      expect(scanned(secret, pattern)).toEqual({ code: 4100, message: 'This code is not given to pages.' });
  },
);

test.each([
  [ADDRESS, undefined, ADDRESS],
  [`ethereum:${ADDRESS}@56?value=1`, /^0x/, ADDRESS],
  ['ticket-17', /^ticket-\d+$/, 'ticket-17'],
  ['ticket-17', /^seat/, { code: -32603, message: 'NO_REGEX_MATCH', data: 'ticket-17' }],
  ['0x12', undefined, { code: -32603, message: 'INVALID_ETHEREUM_ADDRESS', data: '0x12' }],
])('%s asked for with %s', (text, pattern, answer) => expect(scanned(text, pattern)).toEqual(answer));
