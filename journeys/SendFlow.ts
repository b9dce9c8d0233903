import {
  getAddress,
  parseAbi,
  encodeFunctionData,
  decodeFunctionResult,
  parseTransaction,
  toHex,
  type Hex,
} from 'viem';
import { generatePrivateKey, privateKeyToAddress } from 'viem/accounts';
import { expect, type AppPage } from './app';

const abi = parseAbi([
  'function balanceOf(address) view returns (uint256)',
  'function ownerOf(uint256) view returns (address)',
  'function transferFrom(address, address, uint256)',
]);

/** An address that no other test pays. */
export const stranger = () => privateKeyToAddress(generatePrivateKey());

/** The three screens of sending, and the chain behind them. */
export class SendFlow {
  constructor(
    readonly app: AppPage,
    readonly chainId = 56,
  ) {}

  get chain() {
    return this.app.world.chains[this.chainId];
  }

  get sendButton() {
    return this.byId('txn-confirm-send-button');
  }

  byId(testID: string) {
    return this.app.page.getByTestId(testID).filter({ visible: true }).last();
  }

  /** A wallet on this chain that knows its tokens and its balance. */
  async prepare(): Promise<this> {
    const { app, chain, chainId } = this;
    await app.withWallet();
    if (chainId === 1) await app.call('NetworkController', 'setProviderType', 'mainnet');
    await expect.poll(async () => (await this.engine()).NetworkController.network).toBe(String(chainId));
    await app.call(
      'TokensController',
      'addTokens',
      chain.tokens.filter(token => token.symbol),
    );
    await app.call('AccountTrackerController', 'refresh');
    return this;
  }

  /** Selects an account that no other test uses, with just these coins. */
  async asNewAccount(wei: bigint): Promise<Hex> {
    const key = generatePrivateKey();
    const address = privateKeyToAddress(key);
    await this.chain.rpc('anvil_setBalance', address, toHex(wei));
    await this.app.call('KeyringController', 'importAccountWithStrategy', 'privateKey', [key]);
    await this.app.call('PreferencesController', 'setSelectedAddress', address);
    await this.app.call('AccountTrackerController', 'refresh');
    return address;
  }

  async engine() {
    return (await this.app.state()).engine.backgroundState;
  }

  /** The records of what this phone has sent, oldest first. The explorer's records may stand anywhere between them. */
  async ownRecords(): Promise<any[]> {
    return (await this.engine()).TransactionController.transactions.filter(
      (one: any) => one.deviceConfirmedOn,
    );
  }

  async start(): Promise<void> {
    const selectedAsset = { isETH: true, symbol: this.chain.ticker, address: '' };
    await this.app.dispatch({ type: 'NEW_ASSET_TRANSACTION', selectedAsset, assetType: 'ETH' });
    await this.app.open('SendFlowView');
    await expect(this.byId('send-screen')).toBeVisible();
  }

  async toAmount(): Promise<void> {
    await this.byId('address-book-next-button').click();
    await expect(this.byId('txn-amount-next-button')).toBeEnabled();
  }

  async startTo(entry: string): Promise<void> {
    await this.start();
    await this.byId('txn-to-address-input').fill(entry);
    await this.toAmount();
  }

  async pick(asset: string | RegExp): Promise<void> {
    await this.byId('asset-button').click();
    await this.byId('asset-picker').getByRole('button', { name: asset }).click();
    await expect(this.app.page.getByTestId('asset-picker')).toHaveCount(0);
  }

  async next(amount?: string): Promise<void> {
    if (amount !== undefined) await this.byId('txn-amount-input').fill(amount);
    await this.byId('txn-amount-next-button').click();
  }

  /** Opens the gas editor with its fields. */
  async editFee(): Promise<void> {
    await this.byId('edit-fee-button').click();
    await this.app.page.getByRole('button', { name: 'Advanced options' }).click();
  }

  async typeNonce(nonce: number): Promise<void> {
    await this.byId('custom-nonce').click();
    await this.byId('nonce-input').fill(String(nonce));
    await this.byId('nonce-sheet').getByRole('button', { name: 'Save' }).click();
    await expect(this.app.page.getByTestId('nonce-sheet')).toHaveCount(0);
  }

  /** Presses Send; gives the transaction as the node got it. */
  async send() {
    const { page } = this.app;
    const posted = page.waitForRequest(request => !!request.postData()?.includes('eth_sendRawTransaction'));
    await this.sendButton.click();
    const { params } = [(await posted).postDataJSON()]
      .flat()
      .find(call => call.method === 'eth_sendRawTransaction');
    await expect(page.getByTestId('txn-confirm-screen')).toHaveCount(0);
    const { nonce = 0, ...signed } = parseTransaction(params[0]);
    return { ...signed, nonce, to: getAddress(signed.to!) };
  }

  /** Holds back the node's answers to one RPC method until the returned function is called. */
  async delay(method: string): Promise<() => void> {
    let answer = () => {};
    const held = new Promise<void>(resolve => (answer = resolve));
    await this.app.page.route(`**/chain${this.chainId}**`, async route => {
      if (route.request().postData()?.includes(method)) await held;
      await route.fallback();
    });
    return answer;
  }

  /** The node accepts the next transaction, and is then unreachable until the returned function is called. */
  async loseNode(): Promise<() => void> {
    const { page } = this.app;
    // The explorer would tell of the transaction at a moment of its own.
    await page.route('**/explorer/**', route => route.abort());
    let isLost: boolean | undefined;
    await page.route(`**/chain${this.chainId}**`, async route => {
      if (isLost === undefined && route.request().postData()?.includes('eth_sendRawTransaction')) {
        isLost = true;
        await route.fetch();
      }
      await (isLost ? route.abort() : route.fallback());
    });
    return () => void (isLost = false);
  }

  async coinsOf(address: string): Promise<bigint> {
    return BigInt(await this.chain.rpc('eth_getBalance', address, 'latest'));
  }

  async nonceOf(address: string): Promise<number> {
    return Number(await this.chain.rpc('eth_getTransactionCount', address, 'pending'));
  }

  /** Other tests count on the collectibles being where they were. */
  async giveBack(contract: string, id: bigint, from: Hex, to: Hex): Promise<void> {
    if ((await this.read(contract, 'ownerOf', id)) !== from) return;
    await this.chain.rpc('anvil_setBalance', from, toHex(10n ** 18n));
    await this.chain.rpc('anvil_impersonateAccount', from);
    const data = encodeFunctionData({ abi, functionName: 'transferFrom', args: [from, to, id] });
    await this.chain.rpc('eth_sendTransaction', { from, to: contract, data, gasPrice: toHex(10n ** 10n) });
    await expect.poll(() => this.read(contract, 'ownerOf', id)).toBe(to);
  }

  async read(to: string, functionName: 'balanceOf' | 'ownerOf', argument: Hex | bigint) {
    const data = encodeFunctionData({ abi, functionName, args: [argument] as never });
    return decodeFunctionResult({
      abi,
      functionName,
      data: await this.chain.rpc('eth_call', { to, data }, 'latest'),
    });
  }
}
