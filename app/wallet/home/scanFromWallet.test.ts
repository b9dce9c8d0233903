import { strings } from 'app/i18n/strings';
import { setLinkRouter } from 'app/navigation/openLink';
import { pressAlert, shownAlerts } from 'platform/testing/alerts';
import { scanFromWallet } from './scanFromWallet';

const mockParse = jest.fn();
const mockImport = jest.fn();
jest.mock('app/access/importing/importPrivateKey', () => ({
  importPrivateKey: (key: string) => mockImport(key),
}));
setLinkRouter(mockParse);

const navigation = { navigate: jest.fn() };
const settle = (ms = 20) => new Promise(resolve => setTimeout(resolve, ms));

describe('a code scanned from the wallet', () => {
  const scan = (result: object, text = 'text') => {
    scanFromWallet(navigation);
    const [route, { onScanSuccess }] = navigation.navigate.mock.calls.at(-1)!;
    expect(route).toBe('QRScanner');
    navigation.navigate.mockClear();
    onScanSuccess(result, text);
  };

  test('a private key is imported after a question only', async () => {
    scan({ private_key: 'k' });
    expect(mockImport).not.toHaveBeenCalled();
    await pressAlert(strings('wallet.yes'));
    await settle();
    expect(mockImport).toHaveBeenCalledWith('k');
    expect(navigation.navigate).toHaveBeenCalledWith('ImportPrivateKeyView', {
      screen: 'ImportPrivateKeySuccess',
    });

    mockImport.mockRejectedValueOnce(new Error('bad key'));
    scan({ private_key: 'bad' });
    await pressAlert(strings('wallet.yes'));
    await settle();
    expect(shownAlerts().at(-1)?.title).toBe(strings('import_private_key.error_title'));
    expect(navigation.navigate).not.toHaveBeenCalled();
  });

  test('a link goes to the router', async () => {
    scan({ action: 'send-eth' }, 'ethereum:0x1');
    expect(mockParse).not.toHaveBeenCalled();
    await settle(550);
    expect(mockParse).toHaveBeenCalledWith('ethereum:0x1', { origin: 'qr-code' });
  });
});
