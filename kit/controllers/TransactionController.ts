import { keccak256 } from 'viem/utils';
import { SigningCancelledError } from '../keyrings/QRExchange';
import type { SignableTransaction } from '../keyrings/signTransaction';
import { invalidParams, userRejected } from '../rpc/errors';
import type { Provider } from '../rpc/Provider';
import { isSameHash } from '../transactions/askFor';
import { askSince, LAG } from '../transactions/askSince';
import { broadcast } from '../transactions/broadcast';
import { fetchHistory } from '../transactions/fetchHistory';
import { findByNonce } from '../transactions/findByNonce';
import {
  askGasPrice,
  estimateGas,
  fitFees,
  type GasEstimate,
  hasCode,
  PLAIN_GAS,
  UNUSUAL_FEE,
  usualPriceIn,
} from '../transactions/gas';
import {
  endTransaction,
  EXPECTED,
  hasLostPlace,
  isExpected,
  isOpen,
  mergeHistory,
  REPLACED,
  withoutOldReceipts,
} from '../transactions/journal';
import { lookUpTransaction } from '../transactions/lookUpTransaction';
import { type MethodData, MethodRegistry } from '../transactions/MethodRegistry';
import { nextNonce, sameEffect, sameNonce, sameSender } from '../transactions/nextNonce';
import {
  normalizeTransaction,
  readAddress,
  readQuantity,
  type TransactionInput,
} from '../transactions/normalizeTransaction';
import { CANCEL_RATE, raiseFees, SPEED_UP_RATE } from '../transactions/raiseFees';
import type {
  ChosenFees,
  TransactionParams,
  TransactionRecord,
  Version,
} from '../transactions/TransactionRecord';
import { versionsOf } from '../transactions/versionsOf';
import { WalletDevice } from '../transactions/WalletDevice';
import { Controller } from './Controller';
import { createId } from './createId';
import { elapsedSince } from './elapsedSince';
import { EventHub } from './EventHub';
import { later } from './later';
import { Lock } from './Lock';
import { sleep } from './sleep';
import type { NetworkState } from './NetworkController';

interface TransactionState {
  /** The transactions of all accounts and chains, in the order in which they were added. */
  transactions: TransactionRecord[];
  internalTransactions: TransactionRecord[];
  /** What the swaps flow keeps, by transaction id. */
  swapsTransactions: Record<string, object>;
  /** Names of contract methods, by their first four bytes. */
  methodData: Record<string, MethodData>;
}

interface TransactionOptions {
  getNetworkState: () => NetworkState;
  onNetworkStateChange?: (listener: (state: NetworkState) => void) => void;
  /** The provider of the current network; one that can `pin()` keeps all steps of a sending on one chain. */
  getProvider: () => Provider & { pin?(): Provider };
  /** The block explorer's API for a chain, if there is one and the user lets us ask it. */
  getExplorer?: (chainId: string) => { url: string; apiKey?: string } | undefined;
  /** Address of the registry of contract methods. */
  methodRegistryUrl?: string;
  /** What a chain's gas costs at most on a usual day, in wei, by a source other than the node. */
  getUsualGasPrice?: (chainId?: string) => Promise<bigint>;
}

interface TransactionConfig {
  /** Setting this only restarts the polling of pending transactions. The provider itself comes from `getProvider`. */
  provider?: Provider;
  /** Gives the signed transaction. */
  sign?: (transaction: SignableTransaction, from: string) => Promise<string>;
  /** Resolves once the present state is on disk. No transaction leaves before. */
  save?: () => Promise<void>;
  /** Asks the user whether a waiting transaction may make way for a new one, which has its nonce. */
  mayMakeWay?: (waiting: TransactionRecord) => Promise<boolean>;
  /** The interval at which pending transactions are polled, in milliseconds. */
  interval?: number;
}

interface DirectCall {
  purchase?: string;
  /** Asks the user about a fee, in wei, that is far above the usual, and rejects if it is not to be paid. */
  acceptFee: (fee: bigint) => Promise<void>;
}

interface Result {
  resolve(hash: string): void;
  reject(error: unknown): void;
}

/** Load-balanced nodes can briefly disagree, so a transaction counts as replaced only after this many intervals. */
const SURE_AFTER = 5;
/** A transaction that has been pending for longer than this is polled less often. */
const STUCK_AFTER = 5 * 60_000;
const INVALID_PARAMS = -32602;
/** A block that is still there after this time stays. */
const FINAL_AFTER = 60_000;

/**
 * Takes transactions from the request to the block, and is the wallet's journal of what was sent. Before a transaction
 * leaves, it is on disk as `submitted`. It stays so until the chain has used its nonce: meanwhile it is sent again when a
 * node has forgotten it, and no reset, import or log-in removes it. Whatever `failed` without a block was never sent.
 *
 * The hub tells of `unapprovedTransaction`, and for each id of `<id>:finished` (submitted, failed, rejected or
 * cancelled), `<id>:confirmed` and `<id>:speedup`, each with the record.
 */
export class TransactionController extends Controller<TransactionState> {
  readonly name = 'TransactionController';
  readonly hub = new EventHub();
  #config: TransactionConfig;
  #results = new Map<string, Result>();
  #approvals = new Map<string, Promise<void>>();
  #senders = new Map<string, Lock>();
  /** Since when the node says that another transaction has taken the nonce, and how long that must last, by id. */
  #replaced = new Map<string, { since: number; patience: number }>();
  /** When a node has last taken each transaction, by id. */
  #taken = new Map<string, number>();
  #methods = new MethodRegistry(
    () => this.options.methodRegistryUrl,
    () => this.state.methodData,
    methodData => super.update({ methodData }),
  );
  #cancelWatch?: () => void;

  constructor(
    private readonly options: TransactionOptions,
    config: TransactionConfig = {},
    state: Partial<TransactionState> = {},
  ) {
    super({ transactions: [], internalTransactions: [], swapsTransactions: {}, methodData: {}, ...state });
    this.#config = { interval: 3000, ...config };
    options.onNetworkStateChange?.(({ network }) => {
      if (network !== 'loading') this.#watch();
    });
  }

  configure(config: TransactionConfig): void {
    this.#config = { ...this.#config, ...config };
    this.#watch();
  }

  /** Replaces parts of the state, but nothing that was sent is forgotten, whoever empties or brings back the history. */
  override update(change: Partial<TransactionState>): void {
    const { transactions } = change;
    if (!transactions) return super.update(change);
    const isUntold = (one: TransactionRecord) => one.purchase && one.status === 'confirmed';
    const kept = new Map(
      this.state.transactions
        .filter(
          one => one.status === 'submitted' || one.fresh || isUntold(one) || this.#approvals.has(one.id),
        )
        .map(one => [one.id, one]),
    );
    const ids = new Set(transactions.map(one => one.id));
    const missing = [...kept.values()].filter(one => !ids.has(one.id));
    const { swapsTransactions } = this.state;
    const swaps = missing
      .filter(({ id }) => swapsTransactions[id])
      .map(({ id }) => [id, swapsTransactions[id]]);
    super.update({
      ...change,
      transactions: [...missing, ...transactions.map(one => kept.get(one.id) ?? one)],
      swapsTransactions: { ...Object.fromEntries(swaps), ...(change.swapsTransactions ?? swapsTransactions) },
    });
  }

  /** For queries by hand, with the kit's `query`. */
  get ethQuery(): Provider {
    return this.options.getProvider();
  }

  // Sending

  /**
   * Adds a transaction that waits for approval. `result` gives its hash once it was sent, and fails when the user
   * declines or the sending does.
   */
  async addTransaction(
    input: TransactionInput,
    origin?: string,
    deviceConfirmedOn?: string,
    id = createId(),
  ): Promise<{ result: Promise<string>; transactionMeta: TransactionRecord }> {
    const node = this.#node();
    const transaction = normalizeTransaction(input);
    const result = new Promise<string>((resolve, reject) => this.#results.set(id, { resolve, reject }));
    // Avoids an unhandled rejection: callers of `approveTransaction` get the error there and may never await `result`.
    result.catch(() => undefined);
    const { network, provider } = this.options.getNetworkState();
    const chainId = provider.chainId ?? network;
    const toSmartContract = transaction.to
      ? await hasCode(node, transaction.to).catch(() => undefined)
      : undefined;
    // An account may have code, which does for its owner whatever it is told: what that is, nobody could be shown.
    if (origin && transaction.data && transaction.to === transaction.from && toSmartContract !== false)
      throw invalidParams("The account's own code cannot be called");
    const isPriceEstimated = !transaction.gas && !transaction.gasPrice && !transaction.maxFeePerGas;
    if (!transaction.gas) {
      // Whoever asks may have heard before the polling that the transaction is in a block that this one follows.
      await this.#pollOnce();
      const estimate = await this.#estimateAfterOwn(node, transaction, toSmartContract).catch(error => {
        // Whoever is asked on another's behalf decides, and may know what the call or the node still waits for.
        if (!origin) throw error;
        return undefined;
      });
      transaction.gas = estimate?.gas;
      if (isPriceEstimated) transaction.gasPrice = estimate?.gasPrice;
    }

    const transactionMeta: TransactionRecord = {
      id,
      status: 'unapproved',
      time: Date.now(),
      networkID: network === 'loading' ? chainId : network,
      chainId,
      origin,
      deviceConfirmedOn,
      transaction,
      ...(isPriceEstimated && { isPriceEstimated }),
      ...(toSmartContract !== undefined && { toSmartContract }),
    };
    if (!this.#results.has(id)) throw userRejected('User rejected the transaction');
    this.#add(transactionMeta);
    this.hub.emit('unapprovedTransaction', transactionMeta);
    return { result, transactionMeta };
  }

  /**
   * Drops what an earlier run of the app has left unsigned and nobody waits for. Calls that the marketplace sends are
   * among that: their buyer presses again, and the history must not offer the same purchase once more.
   */
  #add(record: TransactionRecord): void {
    const isLeft = ({ id, status, silent }: TransactionRecord) =>
      (status === 'unapproved' && !this.#results.has(id)) ||
      (status === 'approved' && silent && !this.#approvals.has(id));
    super.update({ transactions: [...this.state.transactions.filter(one => !isLeft(one)), record] });
  }

  getTransaction(id: string): TransactionRecord | undefined {
    return this.state.transactions.find(one => one.id === id);
  }

  /** Replaces the record with the same id, as long as it was not sent. */
  updateTransaction(record: TransactionRecord): void {
    const current = this.#get(record.id);
    if (!isOpen(current) || this.#approvals.has(record.id))
      throw new Error('This transaction was sent already');
    const { status, chainId, networkID } = current;
    const transaction = normalizeTransaction(record.transaction);
    this.#change(record.id, { ...record, status, chainId, networkID, transaction });
  }

  /** What the sender's next transaction would get, by default on the current network. */
  nextNonce(from: string, node = this.#node()): Promise<string> {
    const chainId = node.chainId ?? this.options.getNetworkState().provider.chainId;
    const sender = { chainId, transaction: { from: from.toLowerCase() } };
    // The node may lag behind the one that told of the newest blocks, and these may leave the chain.
    const mayNeed = () =>
      this.state.transactions
        .filter(one => sameSender(one, sender))
        .map(one => one.fresh?.before ?? one)
        .filter(isExpected);
    return nextNonce(node, from, mayNeed, one => this.#broadcast(node, one));
  }

  /** Signs and sends a transaction. A second call while the first one runs joins it. */
  approveTransaction(id: string): Promise<void> {
    return this.#approveOnce(id);
  }

  #approveOnce(id: string, ownNode?: Provider): Promise<void> {
    const running = this.#approvals.get(id);
    if (running) return running;
    const approval = this.#approve(id, ownNode).finally(() => {
      this.#approvals.delete(id);
      this.#watch();
    });
    this.#approvals.set(id, approval);
    return approval;
  }

  /**
   * Sends a contract call that the user has already approved elsewhere, through a node that may be on another chain
   * than the current one. It shares the sender's queue and nonce sequence. Rejects only if it was certainly not sent.
   */
  async sendDirectly(
    node: Provider,
    input: TransactionInput,
    { purchase, acceptFee }: DirectCall,
  ): Promise<TransactionRecord> {
    const call = normalizeTransaction(input);
    const { chainId } = node;
    const [estimate, usual] = await Promise.all([
      this.#estimateAfterOwn(node, call, true),
      this.#usualPrice(node),
    ]);
    const { gas, gasPrice = await askGasPrice(node) } = estimate;
    const price = BigInt(gasPrice);
    if (price > UNUSUAL_FEE * usual) await acceptFee(price * BigInt(gas));
    const transaction = { ...call, gas, gasPrice };
    const [id, time] = [createId(), Date.now()];
    this.#add({
      id,
      status: 'approved',
      time,
      chainId,
      networkID: chainId,
      transaction,
      toSmartContract: true,
      deviceConfirmedOn: WalletDevice.VX_MOBILE,
      silent: true,
      purchase,
    });
    await this.#approveOnce(id, node);
    return this.#get(id);
  }

  /** By a state that holds what the sender has just sent, such as the approval that a payment needs. */
  async #estimateAfterOwn(
    node: Provider,
    call: Partial<TransactionParams>,
    toSmartContract?: boolean,
  ): Promise<GasEstimate> {
    const estimate = (at?: bigint) => estimateGas(node, call, toSmartContract, at);
    const chainId = node.chainId ?? this.options.getNetworkState().provider.chainId;
    const sender = senderOf({ chainId, transaction: call });
    const fresh = this.state.transactions.filter(one => one.fresh && senderOf(one) === sender);
    if (!fresh.length) return estimate();
    return askSince(node, fresh, block =>
      estimate(block).catch(error => {
        // Some nodes take no block here at all.
        if (error.code === INVALID_PARAMS) return estimate();
        throw error;
      }),
    );
  }

  /** Without another source, what others have paid in the newest block. Zero when nobody knows. */
  async #usualPrice(node: Provider): Promise<bigint> {
    try {
      return await this.options.getUsualGasPrice!(node.chainId);
    } catch {
      return usualPriceIn(await node.request({ method: 'eth_getBlockByNumber', params: ['latest', true] }));
    }
  }

  /** The buyer knows how the purchase ended. The next one of the same kind is a new one. */
  closePurchase({ purchase, ...record }: TransactionRecord): void {
    super.update({
      transactions: this.state.transactions.map(one =>
        one.purchase === purchase && sameSender(one, record) ? { ...one, purchase: undefined } : one,
      ),
    });
  }

  /**
   * Its user no longer wants a transaction. It stays aside, unless a node has it. One that was taken just now is looked for
   * until no machine can be behind.
   */
  async holdBack(node: Provider, { id, status }: TransactionRecord): Promise<void> {
    if (status !== 'submitted') return;
    this.#change(id, { delivery: 'stopped' });
    const isUnclear = () =>
      this.getTransaction(id)?.delivery === 'stopped' && elapsedSince(this.#taken.get(id) ?? 0) < LAG;
    while (isUnclear()) {
      await this.lookUp(node, this.#get(id)).catch(() => undefined);
      if (isUnclear()) await sleep(1000);
    }
  }

  /** Checks the status of a transaction and of all others with its nonce now. Rejects if the node does not respond. */
  async lookUp(node: Provider, record: TransactionRecord): Promise<void> {
    const open = this.state.transactions.filter(one => sameNonce(one, record) && this.#isUnderWay(one));
    await Promise.all(open.map(one => this.#lookAt(node, one)));
  }

  /** Declines a transaction until it is signed, even one that is still being added. Returns false when it is too late. */
  cancelTransaction(id: string): boolean {
    const record = this.getTransaction(id);
    if (record && !isOpen(record)) return false;
    const error = userRejected('User rejected the transaction');
    if (record) this.#reject(record, error);
    else this.#settle(id)?.reject(error);
    return true;
  }

  /** Sends a transaction that stopped before any node had it, just as it was signed. */
  sendAgain(id: string, ownNode?: Provider): Promise<void> {
    return this.#replace(id, async () => ({ time: Date.now(), delivery: 'open' }), ownNode);
  }

  /** Sends the same transaction again with higher fees. */
  async speedUpTransaction(id: string, fees?: ChosenFees): Promise<void> {
    await this.#replace(id, async (record, node) => {
      const transaction = withFees(record, SPEED_UP_RATE, fees);
      const rawTx = await this.#sign(node, record, transaction);
      return {
        time: Date.now(),
        delivery: record.delivery && 'open',
        transaction,
        rawTx,
        transactionHash: keccak256(rawTx),
        earlier: withVersion(record.earlier, record),
      };
    });
    this.hub.emit(`${id}:speedup`, this.#get(id));
  }

  /**
   * Cancels a pending transaction by sending an empty one with the same nonce. It counts as cancelled once that is
   * mined.
   */
  stopTransaction(id: string, chosenFees?: ChosenFees): Promise<void> {
    return this.#replace(id, async (record, node) => {
      const { data: _, accessList: __, ...rest } = withFees(record, CANCEL_RATE, chosenFees);
      const transaction = { ...rest, to: rest.from, value: '0x0', gas: chosenFees?.gas ?? PLAIN_GAS };
      const rawTx = await this.#sign(node, record, transaction);
      const cancellation = { transactionHash: keccak256(rawTx), rawTx, fees: feesOf(transaction) };
      return { cancellation, delivery: undefined };
    });
  }

  /** Sends a transaction that is under way in another form. If that was certainly not sent, the record is as before. */
  async #replace(
    id: string,
    make: (record: TransactionRecord, node: Provider) => Promise<Partial<TransactionRecord>>,
    ownNode?: Provider,
  ): Promise<void> {
    await this.#inTurn(
      this.#get(id),
      async node => {
        const change = await make(this.#getSubmitted(id), node);
        // It may have ended while the signature was made.
        const record = this.#getSubmitted(id);
        const replacement = this.#change(id, change);
        try {
          await this.#send(node, replacement);
        } catch (error) {
          // The polling may have handed the refused version to another machine, which has taken it.
          const isNew = replacement.transactionHash !== record.transactionHash;
          const earlier = isNew ? withVersion(record.earlier, replacement) : record.earlier;
          if (this.getTransaction(id)?.status === 'submitted') this.#put({ ...record, earlier });
          // A restart must not send what the user was told had failed.
          await this.#config.save?.().catch(() => undefined);
          throw error;
        }
      },
      ownNode,
    );
    this.#watch();
  }

  /** Estimates the gas, and its price if the node tells it. Rejects when it cannot, for example because the call reverts. */
  async estimateGas(input: TransactionInput & { amount?: TransactionInput['value'] }): Promise<GasEstimate> {
    const data = input.data && input.data !== '0x' ? String(input.data) : undefined;
    return this.#estimateAfterOwn(this.#node(), {
      ...(input.from ? { from: readAddress('from', input.from) } : {}),
      ...(input.to ? { to: readAddress('to', input.to) } : {}),
      value: readQuantity('value', input.value ?? input.amount),
      ...(data && { data }),
    });
  }

  /** Forgets the ended transactions of the current network, or of all. */
  wipeTransactions(ignoreNetwork = false): void {
    const { chainId } = this.options.getNetworkState().provider;
    const isWiped = (one: TransactionRecord) => ignoreNetwork || one.chainId === chainId;
    for (const record of this.state.transactions)
      if (isWiped(record) && isOpen(record) && !this.#approvals.has(record.id))
        this.cancelTransaction(record.id);
    this.update({ transactions: this.state.transactions.filter(one => !isWiped(one)) });
  }

  // Block explorer and method registry

  /**
   * Imports an account's transactions from the block explorer, starting at `blockNumber`. Returns the newest block
   * number among them, or undefined if there were none or the network changed in the meantime.
   */
  async fetchAll(
    address: string,
    { blockNumber }: { blockNumber?: string } = {},
  ): Promise<string | undefined> {
    const { network, provider } = this.options.getNetworkState();
    const { chainId } = provider;
    const explorer = chainId && this.options.getExplorer?.(chainId);
    if (!explorer || network === 'loading') return undefined;
    const found = await fetchHistory({
      ...explorer,
      address,
      fromBlock: blockNumber,
      chainId,
      networkID: network,
    });
    if (this.options.getNetworkState().provider.chainId !== chainId || !found.length) return undefined;
    const transactions = mergeHistory(
      this.state.transactions,
      found,
      ({ id }) => !!this.state.swapsTransactions[id],
    );
    if (transactions) super.update({ transactions: withoutOldReceipts(transactions, address, chainId) });
    const blocks = found.map(one => BigInt(one.blockNumber!));
    return blocks.reduce((newest, block) => (block > newest ? block : newest)).toString();
  }

  /** The name of a contract method by the first four bytes of its call data; nothing when nobody knows it. */
  handleMethodData(fourBytes: string): Promise<MethodData | undefined> {
    return this.#methods.find(fourBytes);
  }

  // Internals

  /** Pins the current network's node, so that a multi-step operation stays on one chain. */
  #node(): Provider {
    const provider = this.options.getProvider();
    return provider.pin?.() ?? provider;
  }

  #get(id: string): TransactionRecord {
    const record = this.getTransaction(id);
    if (!record) throw new Error('There is no such transaction');
    return record;
  }

  #getSubmitted(id: string): TransactionRecord {
    const record = this.#get(id);
    if (record.status !== 'submitted')
      throw new Error('Only a transaction that is under way can be replaced');
    if (hasLostPlace(this.state.transactions, record))
      throw new Error('Another transaction with the same nonce is in its place');
    return record;
  }

  #change(id: string, change: Partial<TransactionRecord>): TransactionRecord {
    return this.#put({ ...this.#get(id), ...change });
  }

  #put(record: TransactionRecord): TransactionRecord {
    super.update({ transactions: this.state.transactions.map(one => (one.id === record.id ? record : one)) });
    return record;
  }

  /** Runs the tasks of one sender one after another, so that each transaction gets its own nonce. */
  #inTurn<Answer>(
    record: TransactionRecord,
    task: (node: Provider) => Promise<Answer>,
    ownNode?: Provider,
  ): Promise<Answer> {
    const key = senderOf(record);
    let lock = this.#senders.get(key);
    if (!lock) this.#senders.set(key, (lock = new Lock()));
    return lock.run(async () => {
      if (ownNode?.chainId && ownNode.chainId === record.chainId) return task(ownNode);
      const node = this.#node();
      const { provider } = this.options.getNetworkState();
      if (provider.chainId !== record.chainId || (node.chainId ?? record.chainId) !== record.chainId)
        throw new Error('This transaction belongs to another network');
      return task(node);
    });
  }

  async #sign(
    node: Provider,
    record: TransactionRecord,
    transaction: TransactionParams,
  ): Promise<`0x${string}`> {
    if (!this.#config.sign) throw new Error('There is nobody to sign the transaction');
    const { gas = PLAIN_GAS, nonce = '0x0' } = transaction;
    const signable = { ...transaction, gas, nonce, chainId: record.chainId ?? '' };
    const rawTx = await this.#config.sign(signable, transaction.from);
    // Signing on a device takes its time. Whoever is cut off by now, or too late, hears of it before anything counts as
    // sent.
    const mined = await node.request({
      method: 'eth_getTransactionCount',
      params: [transaction.from, 'latest'],
    });
    if (Number(mined) > Number(nonce)) throw new Error(REPLACED.error.message);
    return rawTx as `0x${string}`;
  }

  async #approve(id: string, ownNode?: Provider): Promise<void> {
    const waiting = this.getTransaction(id);
    if (!waiting) throw userRejected('User rejected the transaction');
    if (!isOpen(waiting)) throw new Error('This transaction was sent already');
    try {
      await this.#inTurn(
        waiting,
        async node => {
          const record = this.#change(id, { status: 'approved' });
          const nonce = record.transaction.nonce ?? (await this.nextNonce(record.transaction.from, node));
          const transaction = await fitFees(node, { ...record.transaction, nonce });
          // Whoever has chosen the nonce themselves knows what has it.
          if (!record.transaction.nonce) await this.#askForPlace({ ...record, transaction });
          const rawTx = await this.#sign(node, record, transaction);
          const signed = { transaction, rawTx, transactionHash: keccak256(rawTx), time: Date.now() };
          await this.#send(node, this.#change(id, { ...signed, status: 'submitted', delivery: 'open' }));
        },
        ownNode,
      );
    } catch (error) {
      // The user has said no in the meantime.
      if (!this.getTransaction(id)) throw userRejected('User rejected the transaction');
      await this.#fail(id, error);
      throw error;
    }
    const record = this.#get(id);
    this.#settle(id)?.resolve(record.transactionHash!);
    this.hub.emit(`${id}:finished`, record);
  }

  /** What somebody waits for is given up for another payment only if they say so. */
  async #askForPlace(record: TransactionRecord): Promise<void> {
    const waiting = this.state.transactions.findLast(
      one => one.id !== record.id && isExpected(one) && sameNonce(one, record),
    );
    if (!waiting || waiting.cancellation || sameEffect(waiting, record)) return;
    if (await (this.#config.mayMakeWay?.(waiting) ?? true)) return;
    this.cancelTransaction(record.id);
    throw userRejected('User rejected the transaction');
  }

  /** Rejects only if it was certainly not sent. After an unclear answer the polling finds out, or sends it again. */
  async #send(node: Provider, record: TransactionRecord): Promise<void> {
    await this.#config.save?.();
    // Its user may have given it up by now.
    if (this.getTransaction(record.id)?.delivery !== 'stopped') await this.#broadcast(node, record);
  }

  async #broadcast(node: Provider, record: TransactionRecord): Promise<void> {
    const isThere = await broadcast(node, record.cancellation ?? record);
    if (isThere) this.#taken.set(record.id, Date.now());
    if (isThere && this.getTransaction(record.id)?.delivery) this.#change(record.id, { delivery: undefined });
  }

  #settle(id: string): Result | undefined {
    const result = this.#results.get(id);
    this.#results.delete(id);
    return result;
  }

  /** Ends a transaction that the user did not want; no trace of it stays. */
  #reject(record: TransactionRecord, error: unknown): void {
    super.update({ transactions: this.state.transactions.filter(one => one.id !== record.id) });
    this.#settle(record.id)?.reject(error);
    this.hub.emit(`${record.id}:finished`, { ...record, status: 'rejected', error: describe(error) });
  }

  async #fail(id: string, error: unknown): Promise<void> {
    const record = this.getTransaction(id);
    if (!record) return;
    if (error instanceof SigningCancelledError) return this.#reject(record, error);
    const change = {
      status: 'failed',
      error: describe(error),
      delivery: undefined,
      purchase: undefined,
    } as const;
    const failed = this.#change(id, change);
    // A restart must not send what the user was told had failed.
    if (record.rawTx) await this.#config.save?.().catch(() => undefined);
    this.#settle(id)?.reject(error);
    this.hub.emit(`${id}:finished`, failed);
  }

  // Polling of pending transactions

  /** Schedules the next poll of the current chain's transactions whose end is not certain, if there are any. */
  #watch(): void {
    this.#cancelWatch?.();
    this.#cancelWatch = undefined;
    const records = this.#uncertain();
    if (!records.length) return;
    const isCalm = records.every(one => one.fresh || elapsedSince(one.time) > STUCK_AFTER);
    const interval = this.#config.interval! * (isCalm ? 10 : 1);
    this.#cancelWatch = later(() => void this.#pollOnce(), interval);
  }

  #uncertain(): TransactionRecord[] {
    const { chainId } = this.options.getNetworkState().provider;
    return this.state.transactions.filter(
      one => one.chainId === chainId && (one.fresh || this.#isUnderWay(one)),
    );
  }

  #isUnderWay({ id, status, transactionHash }: TransactionRecord): boolean {
    return status === 'submitted' && transactionHash !== undefined && !this.#approvals.has(id);
  }

  async #pollOnce(): Promise<void> {
    const node = this.#node();
    const records = this.#uncertain().filter(one => (node.chainId ?? one.chainId) === one.chainId);
    const look = (one: TransactionRecord) =>
      one.fresh ? this.#lookBack(node, one) : this.#lookAt(node, one);
    await Promise.all(records.map(one => look(one).catch(() => undefined)));
    this.#watch();
  }

  /** Blocks may leave the chain. What was in one is under way again. */
  async #lookBack(node: Provider, { id, status, fresh }: TransactionRecord): Promise<void> {
    if (!fresh || elapsedSince(fresh.since) < FINAL_AFTER) return;
    const { kind } = await lookUpTransaction(node, fresh.before);
    let isThere = kind === (status === 'cancelled' ? 'cancelled' : 'mined');
    if (kind === 'replaced') {
      const end = await this.#findEnd(node, fresh.before);
      if (!end && elapsedSince(fresh.since) < EXPECTED) return;
      isThere = end !== REPLACED;
    }
    const record = this.getTransaction(id);
    if (record?.fresh !== fresh) return;
    // Its buyer may have been told by now.
    const { purchase } = record;
    this.#put(isThere ? { ...record, fresh: undefined } : { ...fresh.before, purchase });
  }

  async #lookAt(node: Provider, { id }: TransactionRecord): Promise<void> {
    const outcome = await lookUpTransaction(node, this.#get(id));
    const record = this.getTransaction(id);
    // A concurrent poll, or another transaction with the same nonce, may have finished it in the meantime.
    if (!record || !this.#isUnderWay(record)) return;
    switch (outcome.kind) {
      case 'waiting':
        this.#replaced.delete(id);
        if (record.delivery) this.#change(id, { delivery: undefined });
        if (outcome.isOutdated) await this.#remind(node, record);
        return;
      case 'mined': {
        const { version, succeeded, blockNumber, gasUsed, paidFee } = outcome;
        this.#end(record, {
          status: succeeded ? 'confirmed' : 'failed',
          blockNumber,
          paidFee,
          transactionHash: version.transactionHash,
          transaction: { ...record.transaction, ...version.fees, ...(gasUsed && { gasUsed }) },
          error: succeeded ? undefined : { message: 'Transaction failed. The transaction was reversed' },
        });
        return;
      }
      case 'cancelled':
        this.#end(record, {
          status: 'cancelled',
          blockNumber: outcome.blockNumber,
          paidFee: outcome.paidFee,
        });
        return;
      case 'replaced': {
        const heard = this.#replaced.get(id);
        if (!heard)
          this.#replaced.set(id, { since: Date.now(), patience: SURE_AFTER * this.#config.interval! });
        if (!heard || elapsedSince(heard.since) < heard.patience) return;
        // If nobody knows what has taken the nonce, they are asked again some minutes later.
        this.#replaced.set(id, { since: Date.now(), patience: STUCK_AFTER });
        const change = await this.#findEnd(node, record);
        if (change && this.getTransaction(id)?.status === 'submitted')
          this.#end(record, change === REPLACED && record.cancellation ? { status: 'cancelled' } : change);
        return;
      }
      case 'forgotten':
        if (isExpected(record)) await this.#remind(node, record);
        // Nobody expects it any more, so its user decides.
        else if (record.delivery === 'open') this.#change(id, { delivery: 'stopped' });
    }
  }

  /** Hands the node the newest version of a transaction that it lacks. */
  async #remind(node: Provider, record: TransactionRecord): Promise<void> {
    if (hasLostPlace(this.state.transactions, record)) return;
    // What is refused by now stays open, since another node may have taken it earlier.
    await this.#broadcast(node, record).catch(() => undefined);
  }

  /** How a transaction without a receipt ended whose nonce is used. Nothing when nobody knows. */
  async #findEnd(node: Provider, record: TransactionRecord): Promise<Partial<TransactionRecord> | undefined> {
    const isOther = await this.#hasStrangerTaken(node, record);
    if (isOther) return REPLACED;
    const end = await this.#findInExplorer(record);
    // The block has it, so no explorer can say that another one was there.
    return end === REPLACED && isOther === false ? undefined : end;
  }

  /**
   * Whether the nonce was used by a transaction that is none of those under way. That a receipt is missing proves nothing:
   * it may be late or dropped by now, and whoever is told that a payment has failed makes it again. Nothing when the node
   * cannot tell.
   */
  async #hasStrangerTaken(node: Provider, record: TransactionRecord): Promise<boolean | undefined> {
    const { from, nonce } = record.transaction;
    const rivals = this.state.transactions.filter(one => one.id !== record.id && sameNonce(one, record));
    if (rivals.some(one => one.blockNumber && !one.fresh && !one.isTransfer)) return true;
    const taker = await findByNonce(node, from, Number(nonce)).catch(() => undefined);
    if (!taker) return undefined;
    // What has ended is no answer: the history also holds what another phone has sent from this account.
    const ours = [record, ...rivals.filter(({ status }) => status === 'submitted')];
    return !ours.flatMap(versionsOf).some(one => isSameHash(taker, one.transactionHash));
  }

  async #findInExplorer(record: TransactionRecord): Promise<Partial<TransactionRecord> | undefined> {
    const { chainId = '', networkID = chainId, transaction, cancellation } = record;
    const explorer = this.options.getExplorer?.(chainId);
    if (!explorer) return undefined;
    const found = await fetchHistory({ ...explorer, address: transaction.from, chainId, networkID });
    const mined = found.find(one => !one.isTransfer && sameNonce(one, record));
    if (!mined) return undefined;
    const { transactionHash, status, error, blockNumber } = mined;
    const version = versionsOf(record).find(one => isSameHash(transactionHash, one.transactionHash));
    if (!version) return REPLACED;
    return version === cancellation
      ? { status: 'cancelled', blockNumber }
      : { status, error, blockNumber, transactionHash };
  }

  /** Records a transaction's end, and settles the others with the same nonce. */
  #end(record: TransactionRecord, change: Partial<TransactionRecord>): void {
    const { transactions, ended } = endTransaction(this.state.transactions, record, change);
    super.update({ transactions });
    for (const one of ended) {
      this.#replaced.delete(one.id);
      this.hub.emit(`${one.id}:${one.status === 'confirmed' ? 'confirmed' : 'finished'}`, one);
    }
  }
}

const senderOf = ({ chainId, transaction }: { chainId?: string; transaction: { from?: string } }) =>
  `${chainId} ${transaction.from}`;

const feesOf = ({ gasPrice, maxFeePerGas, maxPriorityFeePerGas }: TransactionParams) => ({
  gasPrice,
  maxFeePerGas,
  maxPriorityFeePerGas,
});

function describe(error: unknown): { message: string; code?: number } {
  const { message, code } = error as { message?: string; code?: number };
  return { message: message ?? String(error), ...(typeof code === 'number' && { code }) };
}

const withVersion = (
  earlier: Version[] = [],
  { transactionHash, transaction }: TransactionRecord,
): Version[] => [
  { transactionHash, fees: feesOf(transaction) },
  ...earlier.filter(one => one.transactionHash !== transactionHash),
];

const withFees = (record: TransactionRecord, rate: number, fees?: ChosenFees): TransactionParams => {
  const { gasPrice: _, maxFeePerGas: __, maxPriorityFeePerGas: ___, ...transaction } = record.transaction;
  return {
    ...transaction,
    ...(fees?.gas && { gas: fees.gas }),
    ...(fees?.estimatedBaseFee && { estimatedBaseFee: fees.estimatedBaseFee }),
    ...raiseFees(record.cancellation?.fees ?? record.transaction, rate, fees),
  };
};
