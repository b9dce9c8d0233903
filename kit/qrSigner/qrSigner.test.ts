import { secp256k1 } from '@noble/curves/secp256k1';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils';
import { encode } from 'cborg';
import { mnemonicToAccount } from 'viem/accounts';
import { QRSigner, SIGNER_PHRASE, type SignerFault } from 'sandbox/QRSigner';
import { KeyringController } from '../controllers/KeyringController';
import { ForeignRequestError, type QRSignRequest } from '../keyrings/QRExchange';
import { VexelKeyring } from '../keyrings/VexelKeyring';
import type { UR } from '../ur/UR';
import { readBody } from './cbor';
import { readKeyPath, writeKeyPath } from './keyPath';
import { readDevice } from './readDevice';

const device = new QRSigner();
/** Another library's account for the same phrase. */
const accountAt = (path: string) => mnemonicToAccount(SIGNER_PHRASE, { path: `m/44'/60'/${path}` });
const account = accountAt("0'/0/1");
const from = account.address;

async function newWallet(phrase = 'test test test test test test test test test test test junk') {
  const encryptor = {
    encrypt: async (_: string, value: unknown) => JSON.stringify(value),
    decrypt: async (_: string, text: string) => JSON.parse(text),
  };
  const wallet = new KeyringController({}, { encryptor, keyringTypes: [VexelKeyring] });
  await wallet.createNewVaultAndRestore('secret', phrase);
  return wallet;
}

async function pair(wallet: KeyringController, { type, cbor }: UR) {
  const page = wallet.connectQRHardware(0);
  await wallet[type === 'crypto-hdkey' ? 'submitQRCryptoHDKey' : 'submitQRCryptoAccount'](bytesToHex(cbor));
  return page;
}

async function pairedWallet(code = device.hdKey()) {
  const wallet = await newWallet();
  await pair(wallet, code);
  await wallet.unlockQRHardwareWalletAccount(1);
  return wallet;
}

async function shownRequest(wallet: KeyringController): Promise<QRSignRequest | undefined> {
  await new Promise(resolve => setImmediate(resolve));
  return (await wallet.getQRKeyringState()).getState().sign.request;
}

async function answer(wallet: KeyringController, fault?: SignerFault, change = (cbor: Uint8Array) => cbor) {
  const { requestId, payload } = (await shownRequest(wallet))!;
  const { cbor } = await device.sign({ type: payload.type, cbor: hexToBytes(payload.cbor) }, fault);
  await wallet.submitQRSignature(requestId, bytesToHex(change(cbor)));
}

const changed = (cbor: Uint8Array, field: number, value: unknown) => encode(readBody(cbor).set(field, value));

test.each([
  ['one key', device.hdKey(), (index: number) => `0'/0/${index}`],
  [
    'one key with its accounts right below',
    device.hdKey("m/44'/60'/0'", '*'),
    (index: number) => `0'/${index}`,
  ],
  ['a list of accounts', device.account(), (index: number) => `${index}'/0/0`],
])('a device that shows %s has the addresses of its phrase, and signs for them', async (_, code, path) => {
  const wallet = await newWallet();
  const expected = (indexes: number[]) =>
    indexes.map(index => ({ index, address: accountAt(path(index)).address }));
  expect(await pair(wallet, code)).toEqual(expected([0, 1, 2, 3, 4]));
  expect((await wallet.connectQRHardware(-1))[0].index).toBe(0);
  expect((await wallet.connectQRHardware(1)).slice(0, 2)).toEqual(expected([5, 6]));

  const address = await wallet.unlockQRHardwareWalletAccount(6);
  await wallet.setLocked();
  await wallet.submitPassword('secret');
  const signing = wallet.signPersonalMessage({ from: address.toLowerCase(), data: 'hello' });
  await answer(wallet);
  expect(await signing).toBe(await accountAt(path(6)).signMessage({ message: 'hello' }));
});

test('a list of accounts ends with its last page', async () => {
  const wallet = await pairedWallet(device.account());
  await wallet.connectQRHardware(1);
  expect((await wallet.connectQRHardware(1)).map(one => one.index)).toEqual([5, 6]);
  await expect(wallet.unlockQRHardwareWalletAccount(7)).rejects.toThrow('no account 7');
});

test('an account that the wallet holds by its own phrase is not added again', async () => {
  const wallet = await newWallet(SIGNER_PHRASE);
  await pair(wallet, device.hdKey());
  await expect(wallet.unlockQRHardwareWalletAccount(0)).rejects.toThrow('already');
  expect(await wallet.getAccounts()).toEqual([device.address(0)]);
});

const KEY = device.hdKey().cbor;

test.each([
  ['a private key', changed(KEY, 2, true), 'private key'],
  ['the key of another coin', device.hdKey("m/84'/0'/0'").cbor, 'no key for Ethereum'],
  ['hardened children', changed(KEY, 7, writeKeyPath("0/*'")), 'No accounts'],
  ['children without a star', changed(KEY, 7, writeKeyPath('0/0')), 'No accounts'],
  ['no chain code', changed(KEY, 4, null), 'No accounts'],
  ['no fingerprint', changed(KEY, 6, writeKeyPath("m/44'/60'/0'")), 'which device'],
  ['a key off the curve', changed(KEY, 3, new Uint8Array(33).fill(255)), /./],
  ['no record', encode('hello'), 'no key'],
])('a pairing code with %s is refused', (_, cbor, reason) => {
  expect(() => readDevice('crypto-hdkey', bytesToHex(cbor))).toThrow(reason);
});

test('a key path is read, and written to the same bytes', () => {
  const path = 'd90130a1018a182cf501f500f500f401f4';
  expect(readKeyPath(readBody(hexToBytes(path)))).toBe("44'/1'/0'/0/1");
  expect(bytesToHex(encode(writeKeyPath("m/44'/1'/0'/0/1")))).toBe(path);
});

test('a request has its numbered fields in order', async () => {
  const wallet = await pairedWallet();
  void wallet.signTransaction({ chainId: '56', nonce: '0x0', gas: '0x1', gasPrice: '0x2' }, from);
  const { requestId, payload } = (await shownRequest(wallet))!;
  const fields = [
    `01d82550${requestId.replace(/-/g, '')}`,
    '024ac9800201808080388080',
    '0301',
    '041838',
    '05d90130a2018a182cf5183cf500f500f401f4021a[0-9a-f]{8}',
    `0654${from.slice(2).toLowerCase()}`,
  ];
  expect(payload).toEqual({
    type: 'eth-sign-request',
    cbor: expect.stringMatching(`^a6${fields.join('')}$`),
  });
});

const transaction = { to: from, nonce: '0x7', gas: '0x5208', value: '0x1', data: '0xabcd' } as const;
const signable = { to: from, nonce: 7, gas: 21000n, value: 1n, data: '0xabcd' } as const;
const typed = {
  types: { EIP712Domain: [{ name: 'name', type: 'string' }], Note: [{ name: 'text', type: 'string' }] },
  primaryType: 'Note',
  domain: { name: '診療所' },
  message: { text: 'こんにちは' },
} as const;

test.each<[string, (wallet: KeyringController) => Promise<string>, () => Promise<string>]>([
  [
    'a legacy transaction whose v takes two bytes',
    wallet => wallet.signTransaction({ ...transaction, chainId: '1337', gasPrice: '0x5' }, from),
    () => account.signTransaction({ ...signable, chainId: 1337, gasPrice: 5n }),
  ],
  [
    'a transaction of the fee market',
    wallet =>
      wallet.signTransaction(
        { ...transaction, chainId: 1, maxFeePerGas: '0x9', maxPriorityFeePerGas: '0x2' },
        from,
      ),
    () => account.signTransaction({ ...signable, chainId: 1, maxFeePerGas: 9n, maxPriorityFeePerGas: 2n }),
  ],
  [
    'typed data',
    wallet => wallet.signTypedMessage({ from, data: JSON.stringify(typed) }, 'V4'),
    () => account.signTypedData(typed),
  ],
  [
    'a hash, as a message',
    wallet => wallet.signMessage({ from, data: `0x${'11'.repeat(32)}` }),
    () => account.signMessage({ message: { raw: `0x${'11'.repeat(32)}` } }),
  ],
])('the device signs %s as the key itself would', async (_, ask, expected) => {
  const wallet = await pairedWallet();
  const signing = ask(wallet);
  await answer(wallet);
  expect(await signing).toBe(await expected());
});

test('wrong signatures leave the request open, and one with the high s is brought into the form that chains take', async () => {
  const wallet = await pairedWallet();
  const signing = wallet.signPersonalMessage({ from, data: 'hello' });
  await expect(answer(wallet, 'request')).rejects.toThrow(ForeignRequestError);
  await expect(answer(wallet, 'key')).rejects.toThrow('another key');
  await expect(answer(wallet, undefined, cbor => changed(cbor, 2, new Uint8Array(10)))).rejects.toThrow();
  await answer(wallet, undefined, cbor => {
    const { r, s } = secp256k1.Signature.fromCompact((readBody(cbor).get(2) as Uint8Array).subarray(0, 64));
    return changed(cbor, 2, new secp256k1.Signature(r, secp256k1.CURVE.n - s).toCompactRawBytes());
  });
  expect(await signing).toBe(await account.signMessage({ message: 'hello' }));
  expect(await shownRequest(wallet)).toBeUndefined();
});

test('requests take turns, outlast a reset and a lock, and end with 4001 when they are cancelled', async () => {
  const wallet = await pairedWallet();
  const [first, second, third] = ['one', 'two', 'three'].map(data =>
    wallet.signPersonalMessage({ from, data }).catch(error => error),
  );
  await shownRequest(wallet);
  await wallet.cancelQRSignRequest();
  expect(await first).toMatchObject({
    code: 4001,
    message: expect.stringMatching(/^KeystoneError#Tx_canceled/),
  });

  await wallet.resetQRKeyringState();
  await wallet.setLocked();
  await expect(answer(wallet)).rejects.toThrow('locked');
  await wallet.submitPassword('secret');
  await answer(wallet);
  expect(await second).toBe(await account.signMessage({ message: 'two' }));

  await wallet.createNewVaultAndKeychain('another wallet');
  expect(await third).toMatchObject({ code: 4001 });
});

test('a forgotten device signs nothing any more', async () => {
  const wallet = await pairedWallet();
  const signing = wallet.signPersonalMessage({ from, data: 'late' }).catch(error => error);
  expect(await shownRequest(wallet)).toBeDefined();
  await wallet.forgetQRDevice();
  expect(await shownRequest(wallet)).toBeUndefined();
  expect(await signing).toMatchObject({ code: 4001 });
});
