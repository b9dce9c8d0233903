import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fetchCollectibleMetadata } from '../controllers/collectibleMetadata';
import { parseEip681 } from '../links/parseEip681';
import { fetchHistory } from '../transactions/fetchHistory';
import { lookUpTransaction } from '../transactions/lookUpTransaction';
import type { TransactionRecord } from '../transactions/TransactionRecord';
import { NodeUnreachableError } from './errors';
import { HttpNode } from './HttpNode';
import type { Provider } from './Provider';

const HASH = `0x${'ab'.repeat(32)}`;
const ME = '0x70997970c51812dc3a010c7d01b50e0d17dc79c8';

let server: Server;
let url: string;
let answer: unknown;

beforeAll(async () => {
  // Without a length in its header, as a server would that wants to get past a limit.
  server = createServer((_, response) => response.write(JSON.stringify(answer), () => response.end()));
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

it("a node's answer is broken off beyond its limit", async () => {
  answer = { result: 'x'.repeat(20_000) };
  await expect(new HttpNode(url, '1', 10_000).request({ method: 'eth_chainId' })).rejects.toThrow(
    NodeUnreachableError,
  );
  expect(await new HttpNode(url, '1').request({ method: 'eth_chainId' })).toHaveLength(20_000);
});

const nodeThatSays = (said: unknown) => ({ request: async () => said }) as Provider;

describe('what a collectible says of itself', () => {
  it('is not downloaded beyond a limit', async () => {
    answer = { name: 'x'.repeat(3_000_000) };
    await expect(fetchCollectibleMetadata(url, '1', '')).rejects.toThrow('longer than');
  });

  it('is kept only in short fields, and with addresses that lead to the web', async () => {
    answer = {
      name: `a\u202eb\n${'x'.repeat(100_000)}`,
      description: 'y'.repeat(100_000),
      image: `data:image/png;base64,${'A'.repeat(100_000)}`,
      image_url: 'file:///data/data/fi.tavrin.app/files/root',
      image_preview_url: 'ipfs://Qm/1.png',
      animation_url: 'content://media/1.mp4',
      external_url: 'javascript:alert(1)',
    };
    expect(await fetchCollectibleMetadata(url, '1', '')).toEqual({
      name: `ab${'x'.repeat(97)}…`,
      description: 'y'.repeat(2000),
      imagePreview: 'ipfs://Qm/1.png',
    });
  });

  it("is not looked for among the phone's files", () =>
    expect(fetchCollectibleMetadata('file:///etc/passwd', '1', '')).rejects.toThrow('cannot be read'));
});

it('an explorer cannot bring absurd decimals, times, symbols or data into the history', async () => {
  const entry = {
    hash: HASH,
    from: `0x${'1'.repeat(40)}`,
    to: ME,
    blockNumber: '1',
    timeStamp: '1',
    value: '1',
  };
  const transfer = { ...entry, contractAddress: ME };
  answer = {
    result: [
      { ...transfer, tokenDecimal: '18', tokenSymbol: 'S'.repeat(9999), input: `0x${'00'.repeat(99_999)}` },
      { ...transfer, tokenDecimal: '999999999' },
      { ...transfer, timeStamp: '9'.repeat(30) },
      { ...transfer, value: '9'.repeat(9999) },
    ],
  };
  const records = await fetchHistory({ url, address: ME, chainId: '56', networkID: '56' });
  expect(records.flatMap(one => one.transferInformation ?? [])).toMatchObject([{ decimals: 18 }]);
  expect(records.every(one => one.time === 1000)).toBe(true);
  expect(JSON.stringify(records).length).toBeLessThan(6000);
});

describe('a node that says something else than the hash', () => {
  const nonsense: [unknown][] = [
    [true],
    ['0x'],
    [`0x${'cd'.repeat(32)}`],
    [{ hash: '0x1', blockNumber: '0x1' }],
    [[]],
  ];

  it.each(nonsense)('has not mined the transaction: %j', said =>
    expect(
      lookUpTransaction(nodeThatSays(said), { transactionHash: HASH } as TransactionRecord),
    ).rejects.toThrow(NodeUnreachableError),
  );
});

it('a payment link may spell its address in capitals, but not with a wrong checksum', () => {
  expect(parseEip681(`ETHEREUM:${ME.toUpperCase()}`).target_address).toBe(ME);
  expect(() => parseEip681(`ethereum:${ME.replace('c5', 'C5')}`)).toThrow('no valid recipient');
});
