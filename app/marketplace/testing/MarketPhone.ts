import { sleep } from 'kit/controllers/sleep';
import type { RpcRequest } from 'kit/rpc/Provider';
import type { SimulatedChain } from 'kit/testing/simulation/SimulatedChain';
import { SimulatedPhone } from 'kit/testing/simulation/SimulatedPhone';
import type { SimulatedTime } from 'kit/testing/simulation/SimulatedTime';
import type { Chance } from 'kit/testing/simulation/Chance';

/** Evaluated once, since they keep nothing that one start of the app leaves to the next. */
const SHARED = [
  'viem/utils',
  'app/buildSettings',
  'app/engine/addresses',
  'app/engine/explainFailure',
  'app/engine/numbers',
  'app/i18n/strings',
  'app/service/ChainConfig',
  'app/service/marketplaceAbis',
  'kit/controllers/Lock',
  'kit/controllers/sleep',
  'kit/rpc/ContractReader',
  'kit/rpc/errors',
  'kit/rpc/query',
  'kit/shape/shapes',
  'kit/transactions/nextNonce',
  'kit/units/Decimal',
  'kit/units/parseAmount',
  'kit/units/toHex',
];

const load = () => ({
  ...(require('app/service/chain/purchaseOnce') as typeof import('app/service/chain/purchaseOnce')),
  ...(require('app/service/chain/sendAndWait') as typeof import('app/service/chain/sendAndWait')),
  ...(require('app/service/chain/ContractSdk') as typeof import('app/service/chain/ContractSdk')),
  ...(require('../purchase/mintStage') as typeof import('../purchase/mintStage')),
});

export type MarketApp = ReturnType<typeof load>;

interface World {
  time: SimulatedTime;
  chance: Chance;
  chain: SimulatedChain;
}

/** A phone with the marketplace's jobs, which begin with fresh modules at each start. */
export class MarketPhone {
  app!: MarketApp;
  readonly phone: SimulatedPhone;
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

  run<Result>(action: () => Result): Result {
    return this.phone.run(action);
  }

  #load(): void {
    const replaced = { ...shared(), ...this.#outermost() };
    for (const [name, module] of Object.entries(replaced)) jest.doMock(name, () => module);
    this.run(() => jest.isolateModules(() => void (this.app = load())));
  }

  /** What lies outside of the jobs: the keys, the disk, the network, and whoever reads the messages. */
  #outermost() {
    const { phone } = this;
    const values = this.#values;
    const write = async (change: () => void) => {
      await sleep(5 + this.world.chance.next() * 20);
      change();
      await sleep(1);
    };
    return {
      'app/engine/Engine': {
        Engine: {
          context: {
            TransactionController: phone.controller,
            KeyringController: { checkSigner() {}, state: { keyrings: [] } },
            PreferencesController: { state: { identities: {} } },
          },
        },
      },
      'app/engine/AppLogger': { AppLogger: { error() {}, log() {} } },
      'app/service/texts/notices': { infoToast() {}, failureToast() {}, successToast() {} },
      'app/service/texts/untilSeen': { untilSeen: async () => {} },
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
