import { sleep } from 'kit/controllers/sleep';
import type { RpcRequest } from 'kit/rpc/Provider';
import type { SimulatedChain } from 'kit/testing/simulation/SimulatedChain';
import { SimulatedPhone } from 'kit/testing/simulation/SimulatedPhone';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';
import type { SimulatedBackend } from './SimulatedBackend';
import type { SimulatedTime } from 'kit/testing/simulation/SimulatedTime';
import type { Chance } from 'kit/testing/simulation/Chance';

/** Evaluated once, since they keep nothing that one start of the app leaves to the next. */
const SHARED = [
  'viem/utils',
  'app/buildSettings',
  'app/dapp/approvals/transaction/readPlainApproval',
  'app/engine/addresses',
  'app/engine/explainFailure',
  'app/engine/general',
  'app/engine/numbers',
  'app/i18n/strings',
  'app/service/ChainConfig',
  'app/service/marketplaceAbis',
  'app/service/records/account',
  'app/service/records/catalogue',
  'app/service/records/community',
  'app/service/records/documents',
  'app/service/records/envelopes',
  'app/service/records/orders',
  'kit/controllers/Lock',
  'kit/controllers/sleep',
  'kit/controllers/TransactionController',
  'kit/rpc/ContractReader',
  'kit/rpc/errors',
  'kit/rpc/fetchJson',
  'kit/rpc/query',
  'kit/shape/shapes',
  'kit/transactions/nextNonce',
  'kit/units/Decimal',
  'kit/units/parseAmount',
  'kit/units/toHex',
];

const load = () => ({
  ...(require('app/dapp/approvals/swaps/approveSwap') as typeof import('app/dapp/approvals/swaps/approveSwap')),
  ...(require('app/service/chain/calcelSellNFT') as typeof import('app/service/chain/calcelSellNFT')),
  ...(require('app/service/chain/ContractSdk') as typeof import('app/service/chain/ContractSdk')),
  ...(require('app/service/chain/createCollection') as typeof import('app/service/chain/createCollection')),
  ...(require('app/service/chain/doBuyProduct') as typeof import('app/service/chain/doBuyProduct')),
  ...(require('app/service/chain/doSellNFT') as typeof import('app/service/chain/doSellNFT')),
  ...(require('app/service/chain/fillSellOrder') as typeof import('app/service/chain/fillSellOrder')),
  ...(require('app/service/chain/purchaseOnce') as typeof import('app/service/chain/purchaseOnce')),
  ...(require('app/service/chain/sendAndWait') as typeof import('app/service/chain/sendAndWait')),
  ...(require('app/service/ServiceApi') as typeof import('app/service/ServiceApi')),
  ...(require('app/swaps/trade/executeSwap') as typeof import('app/swaps/trade/executeSwap')),
  ...(require('../assets/exchangePoints') as typeof import('../assets/exchangePoints')),
  ...(require('../holdings/readHoldings') as typeof import('../holdings/readHoldings')),
  ...(require('../orders/bookings') as typeof import('../orders/bookings')),
  ...(require('../orders/cancelOrder') as typeof import('../orders/cancelOrder')),
  ...(require('../orders/OrderedNft') as typeof import('../orders/OrderedNft')),
  ...(require('../orders/readOrders') as typeof import('../orders/readOrders')),
  ...(require('../purchase/mintStage') as typeof import('../purchase/mintStage')),
  ...(require('../resale/priceToPay') as typeof import('../resale/priceToPay')),
  ...(require('../reservation/reserveNft') as typeof import('../reservation/reserveNft')),
});

export type MarketApp = ReturnType<typeof load>;

interface World {
  time: SimulatedTime;
  chance: Chance;
  chain: SimulatedChain;
  backend: SimulatedBackend;
}

/** A phone with the marketplace's jobs, which begin with fresh modules at each start. */
export class MarketPhone {
  app!: MarketApp;
  readonly phone: SimulatedPhone;
  /** Hears what the exchange of points costs, and how it ends. */
  exchange?: { agree(cost: bigint): void; tell(end: string): void };
  #values = new Map<string, string>();

  constructor(
    readonly name: string,
    private readonly world: World,
  ) {
    this.phone = new SimulatedPhone(name, world);
    this.#load();
  }

  start(): void {
    this.phone.start();
    this.#load();
  }

  kill(): void {
    this.phone.kill();
  }

  run = <Result>(action: () => Result): Result => this.phone.run(action);

  #load(): void {
    const replaced = { ...shared(), ...this.#outermost() };
    for (const [name, module] of Object.entries(replaced)) jest.doMock(name, () => module);
    this.run(() => jest.isolateModules(() => void (this.app = load())));
    this.phone.controller.hub.on('unapprovedTransaction', record =>
      this.run(() => void this.app.approveSwap(record as TransactionRecord)),
    );
  }

  /** What lies outside of the jobs: the keys, the disk, the network, and whoever reads the messages. */
  #outermost() {
    const { phone } = this;
    const { backend, chance } = this.world;
    const request = (path: string, form?: object) => phone.reach(() => backend.answer(path, { ...form }));
    const values = this.#values;
    const write = async (change: () => void) => {
      await sleep(5 + chance.next() * 20);
      change();
      await sleep(1);
    };
    return {
      'app/engine/Engine': {
        Engine: {
          context: {
            TransactionController: phone.controller,
            KeyringController: { checkSigner() {}, async resetQRKeyringState() {}, state: { keyrings: [] } },
            NetworkController: {
              get state() {
                return { provider: { chainId: phone.isElsewhere ? '1' : '56' } };
              },
            },
            PreferencesController: { state: { identities: {} } },
          },
        },
      },
      'app/components/UI/sheets/ActionSheet': { showActionSheet: async () => 0 },
      'app/dapp/approvals/swaps/trackSwap': { async trackSwap() {} },
      'app/engine/AppLogger': { AppLogger: { error() {}, log() {} } },
      'app/engine/TransactionNotifier': { TransactionNotifier: { watchSubmittedTransaction() {} } },
      'app/marketplace/holdings/refreshHoldings': { refreshHoldings() {} },
      'app/service/chain/askWalletPassword': {
        askWalletPassword: async ({ cost }: { cost?: string }) => {
          if (cost) this.exchange?.agree(BigInt(cost.match(/\d+/)![0]));
          return '';
        },
      },
      'app/service/chain/tellFailure': {
        tellFailure: (_: string, failure: Error) =>
          this.exchange?.tell(failure instanceof this.app.UnfinishedError ? 'unclear' : 'failed'),
      },
      'app/service/DialogHelper': { DialogHelper: { showConfirm: () => this.exchange?.tell('bought') } },
      'app/service/readAccessTokenHeader': { readAccessTokenHeader: async () => [] },
      'app/service/ServiceRequestHelper': {
        ServiceRequestHelper: { get: request, post: request, postWithApplicationJson: request },
      },
      'app/service/texts/notices': { infoToast() {}, failureToast() {}, successToast() {} },
      'app/service/texts/untilSeen': { untilSeen: async () => {} },
      'app/swaps/trade/trackToken': { async trackToken() {} },
      'app/transactions/alertSendFailure': { alertSendFailure() {} },
      'kit/rpc/HttpNode': {
        HttpNode: class {
          readonly chainId = '56';
          constructor(readonly address: string) {}
          request = ({ method, params }: RpcRequest) => phone.ask(method, params);
        },
      },
      'platform/alert': { confirm: async () => true },
      'platform/storage': {
        keyValueStore: {
          getItem: async (key: string) => values.get(key) ?? null,
          getAllKeys: async () => [...values.keys()],
          setItem: (key: string, value: string) => write(() => void values.set(key, value)),
          removeItem: (key: string) => write(() => void values.delete(key)),
        },
      },
    };
  }
}

let evaluated: Record<string, unknown> | undefined;
const shared = () => (evaluated ??= Object.fromEntries(SHARED.map(name => [name, require(name)])));
