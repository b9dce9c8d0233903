import { safeToChecksumAddress } from 'app/engine/addresses';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import { ignoreFailure } from 'app/engine/ignoreFailure';
import { getDecimalChainId, isKnownNetwork, knownNetworks, type NetworkType } from 'app/engine/networks';
import { renderFromTokenMinimalUnit, renderFromWei, toBN } from 'app/engine/numbers';
import { ReviewPrompter } from 'app/engine/ReviewPrompter';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { callListeners } from 'kit/controllers/callListeners';
import { onAppState } from 'platform/appState';
import { backgroundTimeout } from 'platform/backgroundTimer';
import { requestPushPermission, showPush } from 'platform/push';

interface WatchedTransaction {
  id: string;
  status?: string;
  time?: number;
  chainId?: string;
  networkID?: string;
  blockNumber?: string;
  /** No notification is shown for this transaction. */
  silent?: boolean;
  isTransfer?: boolean;
  transferInformation?: { contractAddress?: string; symbol?: string; decimals?: number | string };
  transaction: { from?: string; to?: string; value?: string; nonce?: string };
  assetType?: string;
}

type TransactionNotice = 'pending' | 'success' | 'speedup' | 'error' | 'cancelled' | 'received';

type NoticeData = {
  id: string;
  /** Decimal text. */
  nonce?: string;
  amount?: string;
  assetType?: string;
};

export interface SimpleNotice {
  duration?: number;
  title: string;
  description: string;
  status: string;
}

/** How the app shell shows notices while the app is in sight. */
interface NotifierHost {
  navigation?: unknown;
  showTransactionNotification(notice: {
    autodismiss?: number;
    transaction: NoticeData;
    status: TransactionNotice;
  }): void;
  hideCurrentNotification?(): void;
  showSimpleNotification(notice: {
    id: number;
    autodismiss?: number;
    title: string;
    description: string;
    status: string;
  }): void;
  removeNotificationById(id: string): void;
}

const NOTICE_TIME = 5000;
/** Gives lagging nodes time to report the new balances before the user looks at them. */
const OUTCOME_DELAY = 2000;
const NEWS_AGE = 600000;

const decimal = (hex?: string) => (hex ? toBN(hex).toString() : undefined);

/** Kept outside the notifier, because a tap on a push notification can launch the app before the notifier exists. */
const toView: string[] = [];
const viewers = new Set<() => void>();

class Notifier {
  #inBackground = false;
  #pushPermission?: Promise<boolean>;

  constructor(private readonly host: NotifierHost) {
    onAppState(state => {
      this.#inBackground = state === 'background';
    });
    // Resumes watching transactions that were pending when the app closed: their outcome has not been announced yet.
    for (const record of Engine.context.TransactionController.state.transactions)
      if (record.status === 'submitted') this.watch(record as WatchedTransaction, true);
  }

  watch(record: WatchedTransaction, isAnnounced = false): false | undefined {
    if (record.silent) return false;
    const { id } = record;
    if (!isAnnounced) this.#show('pending', { id });

    const { hub } = Engine.context.TransactionController;
    let isSettled = false;
    const settle = (type: TransactionNotice, notice: NoticeData, then?: () => void) => {
      isSettled = true;
      this.host.removeNotificationById(id);
      backgroundTimeout(() => {
        this.#show(type, notice, NOTICE_TIME);
        for (const event of ['confirmed', 'finished', 'speedup']) hub.removeAllListeners(`${id}:${event}`);
        then?.();
      }, OUTCOME_DELAY);
    };
    hub.once(`${id}:confirmed`, ({ transaction }: WatchedTransaction) =>
      settle('success', { id, nonce: decimal(transaction.nonce) }, () => {
        refreshAssets(record.assetType);
        void ReviewPrompter.promptReview();
      }),
    );
    hub.once(`${id}:finished`, ({ status }: WatchedTransaction) =>
      settle(status === 'cancelled' ? 'cancelled' : 'error', { id }),
    );
    hub.on(`${id}:speedup`, ({ transaction }: WatchedTransaction) =>
      backgroundTimeout(() => {
        // A block may have been faster.
        if (!isSettled) this.#show('speedup', { id, nonce: decimal(transaction.nonce) });
      }, OUTCOME_DELAY),
    );
    return undefined;
  }

  async incoming(blockNumber: number | string): Promise<void> {
    const { AccountTrackerController, TransactionController } = Engine.context;
    const records = TransactionController.state.transactions as unknown as WatchedTransaction[];
    const isNews = newsFilter(Number(blockNumber));
    const record = [...records].reverse().find(isNews);
    if (record) {
      const { id, transaction } = record;
      this.#show('received', { id, nonce: decimal(transaction.nonce), ...received(record) }, NOTICE_TIME);
    }
    ignoreFailure(AccountTrackerController.refresh());
  }

  simple({ duration, title, description, status }: SimpleNotice): number {
    const id = Date.now();
    this.host.showSimpleNotification({ id, autodismiss: duration, title, description, status });
    return id;
  }

  #show(status: TransactionNotice, transaction: NoticeData, autodismiss?: number): void {
    if (!this.#inBackground) {
      this.host.showTransactionNotification({ autodismiss, transaction, status });
      return;
    }
    const { id, nonce = '', amount, assetType } = transaction;
    void this.#push({
      title: strings(`notifications.${status}_title`, { nonce, amount, assetType }),
      message: strings(`notifications.${status}_message`),
      tag: JSON.stringify({ action: 'tx', id }),
    });
    toView.push(id);
  }

  /** Asks for the notification permission the first time that it is needed, and only once per run. */
  async #push(notice: { title: string; message: string; tag: string }): Promise<void> {
    try {
      if (await (this.#pushPermission ??= requestPushPermission())) await showPush(notice);
    } catch {
      // A failed notification is harmless: the transaction list shows the outcome too.
    }
  }
}

function refreshAssets(assetType?: string): void {
  const { context } = Engine;
  ignoreFailure(context.AccountTrackerController.refresh());
  if (assetType === 'ERC20') {
    ignoreFailure(context.TokenBalancesController.poll());
    ignoreFailure(context.TokenDetectionController.start());
  }
  if (assetType === 'ERC721') ignoreFailure(context.CollectibleDetectionController.start());
}

/** A filter for recent incoming transfers to the selected account on the current network. */
function newsFilter(firstBlock: number): (record: WatchedTransaction) => boolean {
  const { NetworkController, PreferencesController } = Engine.context;
  const { selectedAddress } = PreferencesController.state;
  const { type, chainId } = NetworkController.state.provider;
  const networkId = knownNetworks[type as NetworkType]?.networkId;
  const isHere = (record: WatchedTransaction) => {
    if (record.chainId && chainId) return getDecimalChainId(record.chainId) === getDecimalChainId(chainId);
    return networkId ? record.networkID === String(networkId) : !isKnownNetwork(record.networkID);
  };
  // Anybody can send a token with any name, and the history shows only those that the account lists.
  const { tokens } = Engine.context.TokensController.state;
  const isListed = ({ isTransfer, transferInformation }: WatchedTransaction) =>
    !isTransfer ||
    tokens.some(({ address }) => toLowerCaseEquals(address, transferInformation?.contractAddress));
  const oldest = Date.now() - NEWS_AGE;
  return record =>
    safeToChecksumAddress(record.transaction.to) === selectedAddress &&
    safeToChecksumAddress(record.transaction.from) !== selectedAddress &&
    isHere(record) &&
    isListed(record) &&
    record.status === 'confirmed' &&
    parseInt(record.blockNumber ?? '', 10) >= firstBlock &&
    (record.time ?? 0) > oldest;
}

/** A token has its own symbol and decimals; a coin has those of its network. */
function received({ isTransfer, transferInformation, transaction }: WatchedTransaction) {
  if (isTransfer && transferInformation)
    return {
      amount: renderFromTokenMinimalUnit(transaction.value, transferInformation.decimals ?? 0),
      assetType: transferInformation.symbol ?? 'ERC20',
    };
  const { ticker } = Engine.context.NetworkController.state.provider;
  return { amount: renderFromWei(transaction.value), assetType: getTicker(ticker) };
}

let notifier: Notifier | undefined;

/** Tells what became of the user's transactions. Does nothing before the app shell has called `init`. */
export const TransactionNotifier = {
  /** Only the first call has an effect. */
  init(host: NotifierHost): void {
    notifier ??= new Notifier(host);
  },

  /** For a transaction that the node has accepted. */
  watchSubmittedTransaction: (record: WatchedTransaction, isSpeedup?: boolean) =>
    notifier?.watch(record, isSpeedup),

  /** Looks for transfers that came with this block or later. */
  gotIncomingTransaction: async (blockNumber: number | string) => notifier?.incoming(blockNumber),

  /** Always inside the app. Gives the notice's id. */
  showSimpleNotification: (notice: SimpleNotice) => notifier?.simple(notice),

  /** Takes the id of the transaction whose details the transaction list should open next. */
  getTransactionToView: () => toView.pop(),

  setTransactionToView(id: string): void {
    toView.push(id);
    callListeners(viewers);
  },

  /** For a list that is open already when a notice is tapped. */
  onTransactionToView(listener: () => void): () => void {
    viewers.add(listener);
    return () => void viewers.delete(listener);
  },

  /** Does nothing: the permission is requested with the first push notification. */
  async requestPushNotificationsPermission(): Promise<void> {},
};
