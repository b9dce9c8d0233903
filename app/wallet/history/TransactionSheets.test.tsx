import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Engine } from 'app/engine/Engine';
import { setLocale } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import { persistor, store } from 'app/store/store';
import { KeyringTypes } from 'kit/keyrings/KeyringTypes';
import { userRejected } from 'kit/rpc/errors';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import { TransactionSheets, type OpenTransaction } from './TransactionSheets';

jest.mock('app/navigation/navigation');

const ME = '0xf39fd6e51aad88f6f4ce6ab8827279cfffb92266';
const NODE = 'http://localhost:1/';
const transaction = { from: ME, to: ME, nonce: '0x1a', gas: '0x5208', gasPrice: '0x1' };

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function show(status: string, step: OpenTransaction['step'] = 'details') {
  const record = { id: 'a', time: 0, status, transactionHash: '0xabc', toSmartContract: false, transaction };
  Engine.context.TransactionController.update({ transactions: [record as TransactionRecord] });
  render(
    <Provider store={store}>
      <TransactionSheets open={{ id: 'a', step }} onChange={() => {}} />
    </Provider>,
  );
  await settle();
}

function chooseNetwork(blockExplorerUrl?: string) {
  const { NetworkController, PreferencesController } = Engine.context;
  PreferencesController.addToFrequentRpcList(NODE, '56', 'BNB', 'BSC', { blockExplorerUrl });
  NetworkController.update({ provider: { type: 'rpc', rpcTarget: NODE, chainId: '56' } });
}

beforeAll(async () => {
  await setLocale('en');
  await persistor.start();
  jest.useFakeTimers();
});

test('the details lead to the page of the network’s explorer', async () => {
  chooseNetwork('https://scan.example/');
  await show('confirmed');
  expect(screen.getByText('#26')).toBeTruthy();
  expect(screen.queryByText('Speed up')).toBeNull();
  fireEvent.press(screen.getByText('VIEW ON Scan'));
  expect(openWebPage).toHaveBeenCalledWith('https://scan.example/tx/0xabc', 'scan.example');
});

test.each([
  ['cancelled', 'https://scan.example'],
  ['confirmed', undefined],
  ['confirmed', 'javascript:alert(1)'],
])('no link for a %s transaction with the explorer %s', async (status, explorer) => {
  chooseNetwork(explorer);
  await show(status);
  expect(screen.getByText('#26')).toBeTruthy();
  expect(screen.queryByRole('link')).toBeNull();
});

test('what was left before its signature is called unsent, and is sent as it was confirmed', async () => {
  const approve = jest.spyOn(Engine.context.TransactionController, 'approveTransaction');
  approve.mockRejectedValue(userRejected('No'));
  await show('approved');
  expect([screen.queryByText('Not sent'), screen.queryByText('Speed up')]).toEqual([expect.anything(), null]);
  fireEvent.press(screen.getByText('Send'));
  await settle();
  expect(approve).toHaveBeenCalledWith('a');
});

test('what waits for the hardware wallet can be signed or dropped', async () => {
  const { KeyringController, TransactionController } = Engine.context;
  KeyringController.update({ keyrings: [{ type: KeyringTypes.qr, accounts: [ME] }] });
  const approve = jest.spyOn(TransactionController, 'approveTransaction').mockRejectedValue(new Error('No'));
  await show('approved');
  fireEvent.press(screen.getByText('Sign with Keystone'));
  await settle();
  expect(approve).toHaveBeenCalledWith('a');
  fireEvent.press(screen.getByText('Cancel'));
  expect(TransactionController.state.transactions).toEqual([]);
});

test('the question makes way while the hardware wallet signs', async () => {
  const device = await Engine.context.KeyringController.getQRKeyringState();
  await show('submitted', 'cancel');
  for (const request of [{ requestId: '1', from: ME, payload: { cbor: '', type: '' } }, undefined]) {
    act(() => device.updateState({ sign: { request } }));
    await settle();
    expect(screen.queryAllByText('Attempt to cancel?')).toHaveLength(request ? 0 : 1);
  }
});
