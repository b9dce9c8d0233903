import { keccak256 } from 'viem/utils';
import { KEYSTONE_TX_CANCELED } from '../keyrings/QRExchange';
import type { SignableTransaction } from '../keyrings/signTransaction';
import { NodeUnreachableError, userRejected } from '../rpc/errors';
import { fetchJson, HttpError } from '../rpc/fetchJson';
import type { Provider } from '../rpc/Provider';
import { fetchHistory } from '../transactions/fetchHistory';
import { lookUpTransaction, sendAgain } from '../transactions/lookUpTransaction';
import { nextNonce, sameEffect, sameNonce } from '../transactions/nextNonce';
import {
  normalizeTransaction,
  readAddress,
  readQuantity,
  type TransactionInput,
} from '../transactions/normalizeTransaction';
import { CANCEL_RATE, raiseFees, SPEED_UP_RATE } from '../transactions/raiseFees';
import { sendRawTransaction } from '../transactions/sendRawTransaction';
import type { ChosenFees, TransactionParams, TransactionRecord } from '../transactions/TransactionRecord';
import { Controller } from './Controller';
import { createId } from './createId';
import { EventHub } from './EventHub';
import { later } from './later';
import { Lock } from './Lock';
import type { NetworkState } from './NetworkController';

export interface MethodData {
  /** As registries write it: `Transfer(address,uint256)`. */
  registryMethod: string;
  parsedRegistryMethod: { name: string; args: { type: string }[] };
}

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
  /** Address of the block explorer's API for a chain, if there is one. */
  getExplorerUrl?: (chainId: string) => string | undefined;
  /** Address of the registry of contract methods. */
  methodRegistryUrl?: string;
}

interface TransactionConfig {
  /** Setting this only restarts the polling of pending transactions. The provider itself comes from `getProvider`. */
  provider?: Provider;
  /** Gives the signed transaction. */
  sign?: (transaction: SignableTransaction, from: string) => Promise<string>;
  /** The interval at which pending transactions are polled, in milliseconds. */
  interval?: number;
}

interface GasEstimate {
  /** Hexadecimal texts. */
  gas: string;
  gasPrice: string;
}

interface Result {
  resolve(hash: string): void;
  reject(error: unknown): void;
}

/** A transaction is given up after this many consecutive polls find it replaced or fail to rebroadcast it. */
const MOST_REFUSALS = 5;
/** A transaction that has been pending for longer than this is polled less often. */
const STUCK_AFTER = 5 * 60_000;
const PLAIN_GAS = '0x5208';
const REPLACED = {
  status: 'failed',
  error: { message: 'Another transaction with the same nonce was confirmed' },
} as const;

/**
 * Takes transactions from the request to the block. The hub tells of `unapprovedTransaction`, and for each id of
 * `<id>:finished` (submitted, failed, rejected or cancelled), `<id>:confirmed` and `<id>:speedup`, each with the record.
 */
export class TransactionController extends Controller<TransactionState> {
  readonly name = 'TransactionController';
  readonly hub = new EventHub();
  #config: TransactionConfig;
  #results = new Map<string, Result>();
  #approvals = new Map<string, Promise<void>>();
  #senders = new Map<string, Lock>();
  #refusals = new Map<string, number>();
  #methods = new Map<string, Promise<MethodData | undefined>>();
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
  ): Promise<{ result: Promise<string>; transactionMeta: TransactionRecord }> {
    const node = this.#node();
    const transaction = normalizeTransaction(input);
    const { network, provider } = this.options.getNetworkState();
    const chainId = provider.chainId ?? network;
    const toSmartContract = transaction.to
      ? await hasCode(node, transaction.to).catch(() => undefined)
      : undefined;
    const isPriceEstimated = !transaction.gas && !transaction.gasPrice && !transaction.maxFeePerGas;
    if (!transaction.gas) {
      const estimate = await estimateGas(node, transaction, toSmartContract);
      transaction.gas = estimate.gas;
      if (isPriceEstimated) transaction.gasPrice = estimate.gasPrice;
    }

    const transactionMeta: TransactionRecord = {
      id: createId(),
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
    const result = new Promise<string>((resolve, reject) =>
      this.#results.set(transactionMeta.id, { resolve, reject }),
    );
    // Avoids an unhandled rejection: callers of `approveTransaction` get the error there and may never await `result`.
    result.catch(() => undefined);
    // Drops unapproved transactions from an earlier run of the app, since no caller waits for them any more.
    const transactions = this.state.transactions.filter(
      one => one.status !== 'unapproved' || this.#results.has(one.id),
    );
    this.update({ transactions: [...transactions, transactionMeta] });
    this.hub.emit('unapprovedTransaction', transactionMeta);
    return { result, transactionMeta };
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

  /** Signs and sends a transaction. A second call while the first one runs joins it. */
  approveTransaction(id: string): Promise<void> {
    return this.#approveOnce(id);
  }

  #approveOnce(id: string, ownNode?: Provider): Promise<void> {
    const running = this.#approvals.get(id);
    if (running) return running;
    const approval = this.#approve(id, ownNode).finally(() => this.#approvals.delete(id));
    this.#approvals.set(id, approval);
    return approval;
  }

  /**
   * Sends a contract call that the user has already approved elsewhere, through a node that may be on another chain
   * than the current one. It shares the sender's queue and nonce sequence. Resolves with the record, even if it is
   * unknown whether the node received it; rejects only if it certainly did not.
   */
  async sendDirectly(node: Provider, input: TransactionInput): Promise<TransactionRecord> {
    const call = normalizeTransaction(input);
    const transaction = { ...call, ...(await estimateGas(node, call)) };
    const { chainId } = node;
    const [id, time] = [createId(), Date.now()];
    const record = {
      id,
      time,
      chainId,
      networkID: chainId,
      transaction,
      toSmartContract: true,
      silent: true,
    };
    this.update({ transactions: [...this.state.transactions, { ...record, status: 'approved' }] });
    await this.#approveOnce(id, node).catch(error => {
      if (!this.getTransaction(id)?.mayBeSent) throw error;
    });
    return this.#get(id);
  }

  /** Checks the status of a transaction and of all others with its nonce now. Rejects if the node does not respond. */
  async lookUp(node: Provider, record: TransactionRecord): Promise<void> {
    const open = this.state.transactions.filter(one => sameNonce(one, record) && this.#isUnderWay(one));
    await Promise.all(open.map(one => this.#lookAt(node, one)));
  }

  /** Declines a transaction that was not sent yet; later it does nothing. */
  cancelTransaction(id: string): void {
    const record = this.getTransaction(id);
    if (record && isOpen(record)) this.#reject(record, userRejected('User rejected the transaction'));
  }

  /** Sends the same transaction again with higher fees. */
  async speedUpTransaction(id: string, fees?: ChosenFees): Promise<void> {
    await this.#inTurn(this.#get(id), async node => {
      const record = this.#getSubmitted(id);
      const transaction = withFees(record, SPEED_UP_RATE, fees);
      const rawTx = await this.#sign(record, transaction);
      const replacement: TransactionRecord = {
        ...record,
        id: createId(),
        time: Date.now(),
        transaction,
        rawTx,
        transactionHash: keccak256(rawTx),
        cancellation: undefined,
      };
      const swap = this.state.swapsTransactions[id];
      this.update({
        transactions: [...this.state.transactions, replacement],
        ...(swap && { swapsTransactions: { ...this.state.swapsTransactions, [replacement.id]: swap } }),
      });
      await this.#sendReplacement(node, rawTx, () =>
        this.update({ transactions: this.state.transactions.filter(one => one.id !== replacement.id) }),
      );
      this.hub.emit(`${id}:speedup`, replacement);
    });
    this.#watch();
  }

  /**
   * Cancels a pending transaction by sending an empty one with the same nonce. It counts as cancelled once that is
   * mined.
   */
  async stopTransaction(id: string, chosenFees?: ChosenFees): Promise<void> {
    await this.#inTurn(this.#get(id), async node => {
      const record = this.#getSubmitted(id);
      const { data: _, accessList: __, ...rest } = withFees(record, CANCEL_RATE, chosenFees);
      const transaction = { ...rest, to: rest.from, value: '0x0', gas: chosenFees?.gas ?? PLAIN_GAS };
      const rawTx = await this.#sign(record, transaction);
      const { gasPrice, maxFeePerGas, maxPriorityFeePerGas } = transaction;
      const fees = { gasPrice, maxFeePerGas, maxPriorityFeePerGas };
      this.#change(id, { cancellation: { transactionHash: keccak256(rawTx), rawTx, fees } });
      await this.#sendReplacement(node, rawTx, () => this.#change(id, { cancellation: record.cancellation }));
    });
    this.#watch();
  }

  /** Estimates gas and gas price. Rejects when the node cannot, for example because the call reverts. */
  async estimateGas(input: TransactionInput & { amount?: TransactionInput['value'] }): Promise<GasEstimate> {
    const data = input.data && input.data !== '0x' ? String(input.data) : undefined;
    return estimateGas(this.#node(), {
      ...(input.from ? { from: readAddress('from', input.from) } : {}),
      ...(input.to ? { to: readAddress('to', input.to) } : {}),
      value: readQuantity('value', input.value ?? input.amount),
      ...(data && { data }),
    });
  }

  /**
   * Forgets the transactions of the current network, or of all. Those of `sendDirectly` stay until they have ended:
   * their sender waits for the outcome, and would take a missing record for a failure.
   */
  wipeTransactions(ignoreNetwork = false): void {
    const { chainId } = this.options.getNetworkState().provider;
    const isAwaited = (one: TransactionRecord) =>
      one.silent && (this.#approvals.has(one.id) || this.#isUnderWay(one));
    const isWiped = (one: TransactionRecord) => (ignoreNetwork || one.chainId === chainId) && !isAwaited(one);
    for (const record of this.state.transactions)
      if (isWiped(record) && isOpen(record)) this.cancelTransaction(record.id);
    this.update({ transactions: this.state.transactions.filter(one => !isWiped(one)) });
  }

  // Block explorer and method registry

  /**
   * Imports an account's transactions from the block explorer, starting at `blockNumber`. Returns the newest block
   * number among them, or undefined if there were none or the network changed in the meantime.
   */
  async fetchAll(
    address: string,
    { blockNumber, etherscanApiKey }: { blockNumber?: string; etherscanApiKey?: string } = {},
  ): Promise<string | undefined> {
    const { network, provider } = this.options.getNetworkState();
    const { chainId } = provider;
    const url = chainId && this.options.getExplorerUrl?.(chainId);
    if (!url || network === 'loading') return undefined;
    const found = await fetchHistory({
      url,
      apiKey: etherscanApiKey,
      address,
      fromBlock: blockNumber,
      chainId,
      networkID: network,
    });
    if (this.options.getNetworkState().provider.chainId !== chainId || !found.length) return undefined;
    this.#merge(found);
    const blocks = found.map(one => BigInt(one.blockNumber!));
    return blocks.reduce((newest, block) => (block > newest ? block : newest)).toString();
  }

  /** The name of a contract method by the first four bytes of its call data; nothing when nobody knows it. */
  async handleMethodData(fourBytes: string): Promise<MethodData | undefined> {
    const key = fourBytes.toLowerCase();
    if (!/^0x[0-9a-f]{8}$/.test(key)) return undefined;
    if (this.state.methodData[key]) return this.state.methodData[key];
    let request = this.#methods.get(key);
    if (!request) {
      this.#methods.set(key, (request = this.#fetchMethod(key)));
      request.catch(() => this.#methods.delete(key));
    }
    return request;
  }

  async #fetchMethod(key: string): Promise<MethodData | undefined> {
    const { methodRegistryUrl } = this.options;
    if (!methodRegistryUrl) return undefined;
    let answer: { name?: string; args?: { type: string }[] };
    try {
      answer = await fetchJson(`${methodRegistryUrl}/methods/${key}`, { limit: 4000 });
    } catch (error) {
      if (error instanceof HttpError && error.status === 404) return undefined;
      throw error;
    }
    const { name, args = [] } = answer;
    if (typeof name !== 'string') throw new Error('The method registry gave no answer');
    const registryMethod = `${name}(${args.map(one => one.type).join(',')})`;
    const method: MethodData = { registryMethod, parsedRegistryMethod: { name, args } };
    this.update({ methodData: { ...this.state.methodData, [key]: method } });
    return method;
  }

  #merge(found: TransactionRecord[]): void {
    const { transactions } = this.state;
    const cancellations = new Set(transactions.map(one => one.cancellation?.transactionHash));
    const known = new Map(transactions.map(one => [one.id, one]));
    const byHash = new Map(
      transactions.filter(one => !one.isTransfer).map(one => [one.transactionHash, one]),
    );
    const corrected = new Map<string, TransactionRecord>();
    const added = found.filter(one => {
      if (cancellations.has(one.transactionHash)) return false;
      const sent = byHash.get(one.transactionHash);
      // A swap's own record already shows the tokens that it brought in.
      if (one.isTransfer && sent && this.state.swapsTransactions[sent.id]) return false;
      const own = one.isTransfer ? known.get(one.id) : sent;
      // Corrects a transaction that we gave up on but that was mined anyway. One that is still being sent is skipped:
      // if the send then failed, it would overwrite the correction and the hint that keeps a retry from paying twice.
      if (own && own.status !== one.status && own.status !== 'submitted' && !this.#approvals.has(own.id))
        corrected.set(own.id, {
          ...own,
          status: one.status,
          error: one.error,
          blockNumber: one.blockNumber,
          mayBeSent: undefined,
        });
      return !own;
    });
    if (!added.length && !corrected.size) return;
    this.update({ transactions: [...transactions.map(one => corrected.get(one.id) ?? one), ...added] });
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
    return record;
  }

  #change(id: string, change: Partial<TransactionRecord>): TransactionRecord {
    let changed: TransactionRecord | undefined;
    const transactions = this.state.transactions.map(one =>
      one.id === id ? (changed = { ...one, ...change }) : one,
    );
    if (!changed) throw new Error('There is no such transaction');
    this.update({ transactions });
    return changed;
  }

  /** Runs the tasks of one sender one after another, so that each transaction gets its own nonce. */
  #inTurn<Answer>(
    record: TransactionRecord,
    task: (node: Provider) => Promise<Answer>,
    ownNode?: Provider,
  ): Promise<Answer> {
    const key = `${record.chainId} ${record.transaction.from}`;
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

  async #sign(record: TransactionRecord, transaction: TransactionParams): Promise<`0x${string}`> {
    if (!this.#config.sign) throw new Error('There is nobody to sign the transaction');
    const { gas = PLAIN_GAS, nonce = '0x0' } = transaction;
    const signable = { ...transaction, gas, nonce, chainId: record.chainId ?? '' };
    return (await this.#config.sign(signable, transaction.from)) as `0x${string}`;
  }

  async #approve(id: string, ownNode?: Provider): Promise<void> {
    const waiting = this.#get(id);
    if (!isOpen(waiting)) throw new Error('This transaction was sent already');
    try {
      await this.#inTurn(
        waiting,
        async node => {
          const record = this.#change(id, { status: 'approved' });
          const nonce = record.transaction.nonce ?? (await nextNonce(node, record, this.state.transactions));
          const transaction = await fitFees(node, { ...record.transaction, nonce });
          const rawTx = await this.#sign(record, transaction);
          // The user may have said no while the signature was made.
          if (!this.getTransaction(id)) throw userRejected('User rejected the transaction');
          const transactionHash = keccak256(rawTx);
          this.#change(id, { status: 'signed', transaction, rawTx, transactionHash });
          await sendRawTransaction(node, rawTx, transactionHash);
          this.#change(id, { status: 'submitted' });
          // An earlier attempt with identical signed bytes is the same transaction, so its duplicate record is removed.
          const isTwin = (one: TransactionRecord) => one.id !== id && one.rawTx === rawTx;
          const { transactions } = this.state;
          if (transactions.some(isTwin))
            this.update({ transactions: transactions.filter(one => !isTwin(one)) });
        },
        ownNode,
      );
    } catch (error) {
      this.#fail(id, error);
      throw error;
    }
    const record = this.#get(id);
    this.#settle(id)?.resolve(record.transactionHash!);
    this.hub.emit(`${id}:finished`, record);
    this.#watch();
  }

  /**
   * A replacement that the node rejects is undone. After an unclear response it is kept and polled, since it may have
   * arrived.
   */
  async #sendReplacement(node: Provider, rawTx: `0x${string}`, undo: () => unknown): Promise<void> {
    try {
      await sendRawTransaction(node, rawTx, keccak256(rawTx));
    } catch (error) {
      if (!(error instanceof NodeUnreachableError)) undo();
      throw error;
    }
  }

  #settle(id: string): Result | undefined {
    const result = this.#results.get(id);
    this.#results.delete(id);
    return result;
  }

  /** Ends a transaction that the user did not want; no trace of it stays. */
  #reject(record: TransactionRecord, error: unknown): void {
    this.update({ transactions: this.state.transactions.filter(one => one.id !== record.id) });
    this.#settle(record.id)?.reject(error);
    this.hub.emit(`${record.id}:finished`, { ...record, status: 'rejected', error: describe(error) });
  }

  #fail(id: string, error: unknown): void {
    const record = this.getTransaction(id);
    if (!record) return;
    if ((error as Error)?.message?.startsWith(KEYSTONE_TX_CANCELED)) return this.#reject(record, error);
    const mayBeSent = record.status === 'signed' && error instanceof NodeUnreachableError;
    const failed = this.#change(id, {
      status: 'failed',
      error: describe(error),
      ...(mayBeSent && { mayBeSent }),
    });
    this.#settle(id)?.reject(error);
    this.hub.emit(`${id}:finished`, failed);
    this.#watch();
  }

  // Polling of pending transactions

  /** Schedules the next poll of the current chain's pending transactions, if there are any. */
  #watch(): void {
    this.#cancelWatch?.();
    this.#cancelWatch = undefined;
    const records = this.#underWay();
    if (!records.length) return;
    const isStuck = records.every(one => Date.now() - one.time > STUCK_AFTER);
    const interval = this.#config.interval! * (isStuck ? 10 : 1);
    this.#cancelWatch = later(() => void this.#pollOnce(), interval);
  }

  #underWay(): TransactionRecord[] {
    const { chainId } = this.options.getNetworkState().provider;
    return this.state.transactions.filter(one => one.chainId === chainId && this.#isUnderWay(one));
  }

  #isUnderWay({ id, status, mayBeSent, transactionHash }: TransactionRecord): boolean {
    const isUnclear = mayBeSent || (status === 'signed' && !this.#approvals.has(id));
    return transactionHash !== undefined && (status === 'submitted' || isUnclear);
  }

  async #pollOnce(): Promise<void> {
    const node = this.#node();
    const records = this.#underWay().filter(one => (node.chainId ?? one.chainId) === one.chainId);
    await Promise.all(records.map(one => this.#lookAt(node, one).catch(() => undefined)));
    this.#watch();
  }

  async #lookAt(node: Provider, { id }: TransactionRecord): Promise<void> {
    const outcome = await lookUpTransaction(node, this.#get(id));
    const record = this.getTransaction(id);
    // A concurrent poll, or another transaction with the same nonce, may have finished it in the meantime.
    if (!record || !this.#isUnderWay(record)) return;
    switch (outcome.kind) {
      case 'waiting':
        this.#refusals.delete(id);
        if (record.status !== 'submitted')
          this.#change(id, { status: 'submitted', mayBeSent: undefined, error: undefined });
        return;
      case 'mined': {
        const { succeeded, blockNumber, gasUsed, paidFee } = outcome;
        this.#end(record, {
          status: succeeded ? 'confirmed' : 'failed',
          blockNumber,
          paidFee,
          transaction: { ...record.transaction, ...(gasUsed && { gasUsed }) },
          error: succeeded ? undefined : { message: 'Transaction failed. The transaction was reversed' },
        });
        return;
      }
      case 'cancelled':
        this.#end(record, { status: 'cancelled', paidFee: outcome.paidFee });
        return;
      case 'replaced':
        // Load-balanced nodes can briefly disagree, so one such result is not enough to give up.
        if (this.#isGivenUp(id)) this.#end(record, record.cancellation ? { status: 'cancelled' } : REPLACED);
        return;
      case 'forgotten':
        await this.#remind(node, record);
    }
  }

  async #remind(node: Provider, record: TransactionRecord): Promise<void> {
    const { transactions } = this.state;
    const isReplaced = transactions
      .slice(transactions.indexOf(record) + 1)
      .some(one => one.status === 'submitted' && sameNonce(one, record));
    if (isReplaced) return;
    if (record.mayBeSent) {
      if (this.#isGivenUp(record.id)) this.#change(record.id, { mayBeSent: undefined });
      return;
    }
    // The app was closed between signing and broadcasting. Sending it now would surprise the user.
    if (record.status === 'signed') {
      const error = { message: 'The transaction was not sent' };
      this.#change(record.id, { status: 'failed', mayBeSent: true, error });
      return;
    }
    const refusal = await sendAgain(node, record);
    if (refusal && this.#isGivenUp(record.id))
      this.#end(record, { status: 'failed', error: describe(refusal) });
  }

  #isGivenUp(id: string): boolean {
    const refusals = (this.#refusals.get(id) ?? 0) + 1;
    this.#refusals.set(id, refusals);
    return refusals >= MOST_REFUSALS;
  }

  /** Records a transaction's final status, and settles the other transactions with the same nonce. */
  #end(record: TransactionRecord, change: Partial<TransactionRecord>): void {
    const isNumberTaken = change.blockNumber !== undefined || change.status === 'cancelled';
    const ended: TransactionRecord[] = [];
    const end = (one: TransactionRecord, how: Partial<TransactionRecord>) => {
      this.#refusals.delete(one.id);
      ended.push({ ...one, ...how, mayBeSent: undefined });
      return ended.slice(-1);
    };
    const transactions = this.state.transactions.flatMap(one => {
      if (one.id === record.id) return end(record, change);
      if (!isNumberTaken || !sameNonce(one, record)) return [one];
      if (one.mayBeSent) return [{ ...one, mayBeSent: undefined }];
      if (one.status !== 'submitted') return [one];
      // A copy that differs only in its fee (a speed-up) is removed; any other transaction is marked as failed.
      return sameEffect(one, record) ? [] : end(one, REPLACED);
    });
    this.update({ transactions });
    for (const one of ended)
      this.hub.emit(`${one.id}:${one.status === 'confirmed' ? 'confirmed' : 'finished'}`, one);
  }
}

const isOpen = ({ status }: TransactionRecord) => status === 'unapproved' || status === 'approved';

function describe(error: unknown): { message: string; code?: number } {
  const { message, code } = error as { message?: string; code?: number };
  return { message: message ?? String(error), ...(typeof code === 'number' && { code }) };
}

const withFees = (record: TransactionRecord, rate: number, fees?: ChosenFees): TransactionParams => {
  const { gasPrice: _, maxFeePerGas: __, maxPriorityFeePerGas: ___, ...transaction } = record.transaction;
  return {
    ...transaction,
    ...(fees?.gas && { gas: fees.gas }),
    ...(fees?.estimatedBaseFee && { estimatedBaseFee: fees.estimatedBaseFee }),
    ...raiseFees(record.cancellation?.fees ?? record.transaction, rate, fees),
  };
};

async function hasCode(node: Provider, address: string): Promise<boolean> {
  const code = await node.request<string>({ method: 'eth_getCode', params: [address, 'latest'] });
  return /^0x0*[1-9a-f]/i.test(code);
}

/** Contract calls get a 25 % margin on top of the estimate; the margin stops at 90 % of the block gas limit. */
async function estimateGas(
  node: Provider,
  transaction: Partial<TransactionParams>,
  toSmartContract?: boolean,
): Promise<GasEstimate> {
  const { from, to, value, data } = transaction;
  const gasPrice = node.request<string>({ method: 'eth_gasPrice' });
  gasPrice.catch(() => undefined);
  const isPlain = !data && !(to && (toSmartContract ?? (await hasCode(node, to))));
  if (isPlain) return { gas: PLAIN_GAS, gasPrice: readPrice(await gasPrice) };
  const [estimate, block] = await Promise.all([
    node.request<string>({ method: 'eth_estimateGas', params: [{ from, to, value, data }] }),
    node.request({ method: 'eth_getBlockByNumber', params: ['latest', false] }),
  ]);
  const needed = BigInt(estimate);
  const limit = (BigInt(block.gasLimit) * 9n) / 10n;
  const generous = (needed * 5n) / 4n;
  const gas = needed > limit ? needed : generous > limit ? limit : generous;
  return { gas: `0x${gas.toString(16)}`, gasPrice: readPrice(await gasPrice) };
}

const readPrice = (price: unknown) => {
  const value = readQuantity('gasPrice', price);
  if (!value) throw new Error('The node gave no gas price');
  return value;
};

/** Converts the fees to legacy or EIP-1559 fields, whichever the chain supports. */
async function fitFees(node: Provider, transaction: TransactionParams): Promise<TransactionParams> {
  const { gasPrice, maxFeePerGas, maxPriorityFeePerGas, ...rest } = transaction;
  if (!maxFeePerGas)
    return { ...rest, gasPrice: gasPrice ?? readPrice(await node.request({ method: 'eth_gasPrice' })) };
  const block = await node.request({ method: 'eth_getBlockByNumber', params: ['latest', false] });
  if ((block?.baseFeePerGas ?? undefined) === undefined)
    return { ...rest, gasPrice: gasPrice ?? maxFeePerGas };
  const tip = maxPriorityFeePerGas ?? (await node.request<string>({ method: 'eth_maxPriorityFeePerGas' }));
  const isTooHigh = BigInt(tip) > BigInt(maxFeePerGas);
  return { ...rest, maxFeePerGas, maxPriorityFeePerGas: isTooHigh ? maxFeePerGas : tip };
}
