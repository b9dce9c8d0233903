import type { Hex } from 'viem';
import { english, generateMnemonic } from 'viem/accounts';
import type { UR } from '../kit/ur/UR';
import { URDecoder } from '../kit/ur/URDecoder';
import { framesOf, QRSigner, type SignerFault } from '../sandbox/QRSigner';
import { giveMoney } from '../sandbox/settleChain';
import { expect, type AppPage } from './app';
import { readQrCode } from './readQrCode';

/** A device that no other test has, held up to the app: it reads the screen, and the camera reads it. */
export class HardwareWallet {
  readonly signer = new QRSigner(generateMnemonic(english));

  constructor(private readonly app: AppPage) {}

  get sheet() {
    return this.app.page.getByTestId('qr-sign-sheet');
  }

  /** Selects its first account, with money on it, without the road through the pairing screen. */
  async pair(): Promise<Hex> {
    const { app, signer } = this;
    await giveMoney(signer.address(), app.world);
    await app.call(
      'KeyringController',
      'submitQRCryptoHDKey',
      Buffer.from(signer.hdKey().cbor).toString('hex'),
    );
    const address = await app.call('KeyringController', 'unlockQRHardwareWalletAccount', 0);
    await app.call('PreferencesController', 'setSelectedAddress', address);
    await app.call('AccountTrackerController', 'refresh');
    return address;
  }

  /** The request on the screen, from whichever of its frames the screenshots catch. */
  async readRequest(): Promise<UR> {
    const code = this.sheet.getByTestId('sign-request-code');
    const decoder = new URDecoder();
    let request: UR | undefined;
    const look = async () => {
      const frame = await readQrCode(code);
      return (request = frame ? decoder.receive(frame) : undefined);
    };
    await expect.poll(look, { intervals: [50], timeout: 45_000 }).toBeDefined();
    return request!;
  }

  /** Signs the request on the screen, and lets the app scan the answer. */
  async sign(fault?: SignerFault): Promise<void> {
    await this.app.showToCamera(framesOf(await this.signer.sign(await this.readRequest(), fault)));
    await this.sheet.getByTestId('qr-get-signature-button').click();
  }

  async reject(): Promise<void> {
    await this.sheet.getByRole('button', { name: 'Reject' }).click();
    await expect(this.sheet).toHaveCount(0);
  }
}
