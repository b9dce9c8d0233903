import { hashTypedData as viemHash, keccak256, stringToHex, verifyMessage } from 'viem';
import { privateKeyToAccount } from 'viem/accounts';
import { hexToText, messageToHex } from './personalMessage';
import { addressOfKey } from './privateKeys';
import { joinSignature, signHash } from './signHash';
import { type SignableTransaction, signTransaction } from './signTransaction';
import { SimpleKeyring } from './SimpleKeyring';
import { hashTypedData } from './typedData';

const KEY = '46'.repeat(32);

describe('transactions', () => {
  const plain: SignableTransaction = {
    chainId: '1',
    nonce: '0x9',
    gasPrice: '0x4a817c800',
    gas: '0x5208',
    to: '0x3535353535353535353535353535353535353535',
    value: '0xde0b6b3a7640000',
  };

  it('signs the example of EIP-155', () => {
    expect(signTransaction(plain, KEY)).toBe(
      '0xf86c098504a817c800825208943535353535353535353535353535353535353535880de0b6b3a76400008025a028ef61340bd939bc2195fe537567866003e1a15d3c71ff63e1590620aa636276a067cbe9d8997f761aecb703304b3800ccf555c9f3dc64214b297fb1966a3b6d83',
    );
  });

  const { gasPrice: _, ...unpriced } = plain;
  const accessList = [{ address: plain.to!, storageKeys: [`0x${'01'.repeat(32)}`] }];
  it.each<[string, SignableTransaction, object]>([
    ['legacy', { ...plain, chainId: '56' }, { type: 'legacy', chainId: 56, gasPrice: 20_000_000_000n }],
    [
      'EIP-2930',
      { ...plain, accessList },
      { type: 'eip2930', chainId: 1, accessList, gasPrice: 20_000_000_000n },
    ],
    [
      'EIP-1559',
      { ...unpriced, maxFeePerGas: '0x10', maxPriorityFeePerGas: '0x2' },
      { type: 'eip1559', chainId: 1, maxFeePerGas: 16n, maxPriorityFeePerGas: 2n },
    ],
  ])('signs a transaction of the kind %s', async (_kind, transaction, expected) => {
    const common = { nonce: 9, gas: 21_000n, to: plain.to as `0x${string}`, value: 10n ** 18n };
    const account = privateKeyToAccount(`0x${KEY}`);
    expect(signTransaction(transaction, KEY)).toBe(
      await account.signTransaction({ ...common, ...expected } as never),
    );
  });

  it('refuses to sign for no chain', () => {
    expect(() => signTransaction({ ...plain, chainId: '' }, KEY)).toThrow('chain');
  });
});

describe('typed data', () => {
  const types = {
    EIP712Domain: [
      { name: 'name', type: 'string' },
      { name: 'version', type: 'string' },
      { name: 'chainId', type: 'uint256' },
      { name: 'verifyingContract', type: 'address' },
    ],
    Person: [
      { name: 'name', type: 'string' },
      { name: 'wallet', type: 'address' },
    ],
    Mail: [
      { name: 'from', type: 'Person' },
      { name: 'to', type: 'Person' },
      { name: 'contents', type: 'string' },
    ],
  };
  const domain = {
    name: 'Ether Mail',
    version: '1',
    chainId: 1,
    verifyingContract: '0xCcCCccccCCCCcCCCCCCcCcCccCcCCCcCcccccccC',
  };
  const from = { name: 'Cow', wallet: '0xCD2a3d9F938E13CD947Ec05AbC7FE734Df8DD826' };
  const to = { name: 'Bob', wallet: '0xbBbBBBBbbBBBbbbBbbBbbbbBBbBbbbbBbBbbBBbB' };
  const mail = { types, primaryType: 'Mail', domain, message: { from, to, contents: 'Hello, Bob!' } };

  it.each(['V3', 'V4'] as const)('hashes and signs the example of EIP-712 as %s', version => {
    const hash = hashTypedData(JSON.stringify(mail), version);
    expect(hash).toBe('0xbe609aee343fb3c4b28e1df9e632fca64fcfaede20f02e86244efddf30957bd2');
    expect(joinSignature(signHash(hash, keccak256(stringToHex('cow')).slice(2)))).toBe(
      '0x4355c47d63924e8a72e509b65029052eb6c299d53a04e167c5775fd466751c9d07299936d304c153f6443dfa05f40ff007d72911b6f72307f996231605b915621c',
    );
  });

  const nested = {
    domain,
    primaryType: 'Letter',
    types: {
      EIP712Domain: types.EIP712Domain,
      Person: [
        { name: 'name', type: 'string' },
        { name: 'wallets', type: 'address[]' },
      ],
      Group: [
        { name: 'members', type: 'Person[]' },
        { name: 'grid', type: 'uint8[2][]' },
      ],
      Letter: [
        { name: 'to', type: 'Group[]' },
        { name: 'copies', type: 'Person[]' },
        { name: 'amount', type: 'int256' },
        { name: 'urgent', type: 'bool' },
        { name: 'seal', type: 'bytes4' },
        { name: 'body', type: 'bytes' },
        { name: 'words', type: 'string[]' },
      ],
    },
    message: {
      to: [
        {
          members: [{ name: 'Bob', wallets: [from.wallet, to.wallet] }],
          grid: [
            [1, 2],
            [3, 4],
          ],
        },
      ],
      copies: [],
      amount: '-1267650600228229401496703205376',
      urgent: true,
      seal: '0x01020304',
      body: '0x0102',
      words: ['ein', 'Wort ✓'],
    },
  } as const;

  it('hashes lists within lists as V4, and refuses them as V3', () => {
    expect(hashTypedData(nested, 'V4')).toBe(viemHash(nested as never));
    expect(() => hashTypedData(nested, 'V3')).toThrow('Lists');
  });

  it.each([
    ['Permit(Inner details)Inner', { name: 'seal', type: 'bytes32' }],
    ['Permit', { name: 'amount,address spender', type: 'uint256' }],
  ])(
    'refuses the names of "%s", which would sign the description of another message',
    (primaryType, field) => {
      const data = { types: { [primaryType]: [field] }, primaryType, message: { [field.name]: '0x01' } };
      expect(() => hashTypedData(data, 'V4')).toThrow('cannot be the name');
    },
  );

  const text = { type: 'string', name: 'text' };
  it.each<[string, Record<string, object[]>, object]>([
    ['unknown type', { Mail: [{ type: 'address to,uint256', name: 'seat' }] }, {}],
    // No value of these types is ever looked at.
    [
      'unknown type in an empty list',
      { Mail: [{ type: 'Seat[]', name: 'seats' }], Seat: [{ type: 'x', name: 'y' }] },
      { seats: [] },
    ],
    [
      'unknown type in a missing structure',
      { Mail: [{ type: 'Seat', name: 'seat' }], Seat: [{ type: 'x', name: 'y' }] },
      {},
    ],
    ['second meaning of an atomic type', { Mail: [text], string: [text] }, { text: null }],
    ['second field of one name', { Mail: [text, { ...text, type: 'uint256' }] }, { text: '1' }],
    ['missing value', { Mail: [text, { ...text, name: 'more' }] }, { text: '1' }],
  ])('refuses an %s', (_, described, message) => {
    const data = { types: described, primaryType: 'Mail', message };
    for (const version of ['V3', 'V4'] as const) expect(() => hashTypedData(data, version)).toThrow();
  });

  it('hashes a structure that contains itself', () => {
    const data = {
      domain: {},
      primaryType: 'Node',
      types: {
        Node: [
          { name: 'value', type: 'uint8' },
          { name: 'next', type: 'Node' },
        ],
      },
      message: { value: 1, next: { value: 2, next: null } },
    };
    const word = (hex: string) => hex.padStart(64, '0');
    const type = keccak256(stringToHex('Node(uint8 value,Node next)')).slice(2);
    const inner = keccak256(`0x${type}${word('2')}${word('')}`).slice(2);
    const outer = keccak256(`0x${type}${word('1')}${inner}`).slice(2);
    const domainHash = keccak256(keccak256(stringToHex('EIP712Domain()'))).slice(2);
    expect(hashTypedData(data, 'V4')).toBe(keccak256(`0x1901${domainHash}${outer}`));
  });

  it('hashes the values of V1', () => {
    const value = (type: string, name: string, content: unknown) => ({ type, name, value: content });
    expect(hashTypedData([value('string', 'message', 'Hi, Alice!')], 'V1')).toBe(
      '0x14b9f24872e28cc49e72dc104d7380d8e0ba84a3fe2e712704bcac66a5702bd5',
    );
    const schema = keccak256(stringToHex('uint8 apointsbytes data')).slice(2);
    const packed = keccak256('0x05c0ffee').slice(2);
    expect(hashTypedData([value('uint8', 'apoints', '5'), value('bytes', 'data', '0xc0ffee')], 'V1')).toBe(
      keccak256(`0x${schema}${packed}`),
    );
  });

  const links = Array.from({ length: 90 }, (_, index) => ({ name: `to${index}`, type: `Type${index}` }));
  const ring = { Mail: links, ...Object.fromEntries(links.map(({ type }) => [type, links])) };
  it.each([
    ['no JSON', 'hello', 'V4', 'JSON'],
    ['no list', {}, 'V1', 'list'],
    ['an empty list', [], 'V1', 'list'],
    ['an unknown main type', { ...mail, primaryType: 'Letter' }, 'V4', 'not described'],
    ['a missing field', { ...mail, message: { from, to } }, 'V4', 'missing'],
    ['a number that is none', [{ type: 'uint8', name: 'a', value: 'x' }], 'V1', 'no value'],
    ['a number too large', [{ type: 'uint8', name: 'a', value: 300 }], 'V1', ''],
    ['types that would take minutes to hash', { ...mail, types: ring }, 'V4', 'too long'],
    ['an unknown type', [{ type: 'money', name: 'a', value: 1 }], 'V1', 'no type'],
  ] as const)('refuses %s', (_case, data, version, message) => {
    expect(() => hashTypedData(data, version)).toThrow(message);
  });
});

describe('messages', () => {
  it('signs texts and bytes so that everybody can check them', async () => {
    const keyring = new SimpleKeyring();
    await keyring.deserialize([KEY]);
    const address = addressOfKey(KEY) as `0x${string}`;
    for (const message of ['hello', '1234', '0x123', 'Grüße ✓'])
      expect(
        await verifyMessage({
          address,
          message,
          signature: await keyring.signPersonalMessage(address, message),
        }),
      ).toBe(true);
    const signature = await keyring.signPersonalMessage(address, '0xdeadbeef');
    expect(await verifyMessage({ address, message: { raw: '0xdeadbeef' }, signature })).toBe(true);
    await expect(keyring.signMessage(address, '0x1234')).rejects.toThrow('32 bytes');
  });

  it('shows what was signed', () => {
    expect(hexToText(messageToHex('Grüße ✓'))).toBe('Grüße ✓');
    expect(hexToText('plain')).toBe('plain');
  });
});
