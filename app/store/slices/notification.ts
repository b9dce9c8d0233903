/**
 * Runs a queue of notices in which the first entry is the one on screen. Show actions add to the
 * end; hide actions only turn `isVisible` off and leave the entry in place, while remove actions
 * take it out and let the next one move up. The modify-or-show actions update the notice with the
 * given id, or queue a new one if there is none. Transaction and simple notices share the queue
 * and are told apart by `type`.
 */
export enum NotificationKind {
  TRANSACTION = 'transaction',
  SIMPLE = 'simple',
}

interface Notice {
  /**
   * False once hidden. The entry still holds its place in the queue until it is removed.
   */
  isVisible: boolean;
  /** Milliseconds on screen. */
  autodismiss?: number;
  status: string;
}

/** The transaction controller's record, with what the notifier adds to show. */
interface NoticeTransaction {
  id: string;
  nonce?: string | number;
  amount?: string;
  assetType?: string;
  [field: string]: unknown;
}

export interface TransactionNotice extends Notice {
  type: NotificationKind.TRANSACTION;
  /**
   * The same as the transaction's id, so later news about a transaction finds its notice.
   */
  id: string;
  transaction: NoticeTransaction;
}

export interface SimpleNotice extends Notice {
  type: NotificationKind.SIMPLE;
  /**
   * Needed only if the notice is to be changed, hidden or removed by id later.
   */
  id?: string | number;
  title: string;
  description: string;
}

export type Notification = TransactionNotice | SimpleNotice;

export interface NotificationState {
  /** In order of arrival; the first one is on screen. */
  notifications: Notification[];
}

export const initialState: NotificationState = { notifications: [] };

export const ACTIONS = {
  SHOW_TRANSACTION_NOTIFICATION: 'SHOW_TRANSACTION_NOTIFICATION',
  SHOW_SIMPLE_NOTIFICATION: 'SHOW_SIMPLE_NOTIFICATION',
  HIDE_CURRENT_NOTIFICATION: 'HIDE_CURRENT_NOTIFICATION',
  HIDE_NOTIFICATION_BY_ID: 'HIDE_NOTIFICATION_BY_ID',
  REMOVE_CURRENT_NOTIFICATION: 'REMOVE_CURRENT_NOTIFICATION',
  REMOVE_NOTIFICATION_BY_ID: 'REMOVE_NOTIFICATION_BY_ID',
  REMOVE_NOT_VISIBLE_NOTIFICATIONS: 'REMOVE_NOT_VISIBLE_NOTIFICATIONS',
  REPLACE_NOTIFICATION_BY_ID: 'REPLACE_NOTIFICATION_BY_ID',
  MODIFY_OR_SHOW_TRANSACTION_NOTIFICATION: 'MODIFY_OR_SHOW_TRANSACTION_NOTIFICATION',
  MODIFY_OR_SHOW_SIMPLE_NOTIFICATION: 'MODIFY_OR_SHOW_SIMPLE_NOTIFICATION',
} as const;

/**
 * Milliseconds, used by the two show actions when no time is given.
 */
const SHOWN_FOR = 5000;

type TransactionNoticeOptions = Pick<TransactionNotice, 'autodismiss' | 'transaction' | 'status'>;
type SimpleNoticeOptions = Pick<SimpleNotice, 'id' | 'autodismiss' | 'title' | 'description' | 'status'>;

export const showTransactionNotification = ({ autodismiss, transaction, status }: TransactionNoticeOptions) =>
  ({ type: ACTIONS.SHOW_TRANSACTION_NOTIFICATION, autodismiss, transaction, status }) as const;
export const showSimpleNotification = ({
  id,
  autodismiss,
  title,
  description,
  status,
}: SimpleNoticeOptions) =>
  ({ type: ACTIONS.SHOW_SIMPLE_NOTIFICATION, id, autodismiss, title, description, status }) as const;
export const hideCurrentNotification = () => ({ type: ACTIONS.HIDE_CURRENT_NOTIFICATION }) as const;
export const hideNotificationById = (id: Notification['id']) =>
  ({ type: ACTIONS.HIDE_NOTIFICATION_BY_ID, id }) as const;
export const removeCurrentNotification = () => ({ type: ACTIONS.REMOVE_CURRENT_NOTIFICATION }) as const;
export const removeNotificationById = (id: Notification['id']) =>
  ({ type: ACTIONS.REMOVE_NOTIFICATION_BY_ID, id }) as const;
/** Drops what has been shown, and keeps what still waits. */
export const removeNotVisibleNotifications = () =>
  ({ type: ACTIONS.REMOVE_NOT_VISIBLE_NOTIFICATIONS }) as const;
/**
 * The id is taken from the new notice, so it can only replace one that has the same id.
 */
export const replaceNotificationById = (notification: Notification) =>
  ({ type: ACTIONS.REPLACE_NOTIFICATION_BY_ID, notification, id: notification.id }) as const;
/**
 * Needs no separate id: the transaction's own id finds the notice.
 */
export const modifyOrShowTransactionNotificationById = ({
  autodismiss,
  transaction,
  status,
}: TransactionNoticeOptions) =>
  ({
    type: ACTIONS.MODIFY_OR_SHOW_TRANSACTION_NOTIFICATION,
    id: transaction.id,
    autodismiss,
    transaction,
    status,
  }) as const;
export const modifyOrShowSimpleNotificationById = ({
  id,
  autodismiss,
  title,
  description,
  status,
}: SimpleNoticeOptions) =>
  ({
    type: ACTIONS.MODIFY_OR_SHOW_SIMPLE_NOTIFICATION,
    id,
    autodismiss,
    title,
    description,
    status,
  }) as const;

type NotificationAction = ReturnType<
  | typeof showTransactionNotification
  | typeof showSimpleNotification
  | typeof hideCurrentNotification
  | typeof hideNotificationById
  | typeof removeCurrentNotification
  | typeof removeNotificationById
  | typeof removeNotVisibleNotifications
  | typeof replaceNotificationById
  | typeof modifyOrShowTransactionNotificationById
  | typeof modifyOrShowSimpleNotificationById
>;

/**
 * One shared record, so an empty queue gives the same object at each call.
 */
const none: Partial<Notification> = {};

/** The notice on screen, or an empty record. Takes the slice, not the whole state. */
export const currentNotificationSelector = (slice?: NotificationState): Partial<Notification> =>
  slice?.notifications[0] ?? none;

/**
 * Names each field it takes because the reducer passes in whole actions: the action's own `type`
 * must not end up in the notice, where `type` holds the kind.
 */
const transactionNotice = ({
  transaction,
  status,
  autodismiss,
}: TransactionNoticeOptions): TransactionNotice => ({
  id: transaction.id,
  isVisible: true,
  autodismiss,
  transaction,
  status,
  type: NotificationKind.TRANSACTION,
});

/**
 * Sets `isVisible` to true, so modifying a hidden notice through this shows it again.
 */
const simpleNotice = ({
  id,
  title,
  description,
  status,
  autodismiss,
}: SimpleNoticeOptions): SimpleNotice => ({
  id,
  isVisible: true,
  autodismiss,
  title,
  description,
  status,
  type: NotificationKind.SIMPLE,
});

const append = (state: NotificationState, notice: Notification): NotificationState => ({
  ...state,
  notifications: [...state.notifications, notice],
});

/**
 * Changes one entry in a copy of the list and keeps its place in the queue.
 */
const replaceAt = (
  state: NotificationState,
  index: number,
  change: (notice: Notification) => Notification,
): NotificationState => {
  // Covers both a failed search, as -1 is no index of an array, and position 0 of an empty queue.
  // The state then stays the same object.
  if (!(index in state.notifications)) return state;
  const notifications = [...state.notifications];
  notifications[index] = change(notifications[index]);
  return { ...state, notifications };
};

const hidden = (notice: Notification): Notification => ({ ...notice, isVisible: false });

export function notificationReducer(state = initialState, action: NotificationAction): NotificationState {
  // Finds the first match only, or gives -1.
  const find = (id: Notification['id']) => state.notifications.findIndex(notice => notice.id === id);
  const modifyOrAppend = (id: Notification['id'], notice: Notification) => {
    const index = find(id);
    // The new notice is laid over the old one, so fields that it doesn't have survive, while those
    // it has win even when undefined.
    return index < 0
      ? append(state, notice)
      : replaceAt(state, index, old => ({ ...old, ...notice }) as Notification);
  };
  switch (action.type) {
    case ACTIONS.SHOW_TRANSACTION_NOTIFICATION:
      // Both a missing time and 0 become 5000, since `||` passes over 0.
      return append(state, transactionNotice({ ...action, autodismiss: action.autodismiss || SHOWN_FOR }));
    case ACTIONS.SHOW_SIMPLE_NOTIFICATION:
      return append(state, simpleNotice({ ...action, autodismiss: action.autodismiss || SHOWN_FOR }));
    case ACTIONS.HIDE_CURRENT_NOTIFICATION:
      // Hides without removing, so the entry stays first and the next notice waits until
      // REMOVE_CURRENT_NOTIFICATION.
      return replaceAt(state, 0, hidden);
    case ACTIONS.HIDE_NOTIFICATION_BY_ID:
      return replaceAt(state, find(action.id), hidden);
    case ACTIONS.REMOVE_CURRENT_NOTIFICATION:
      // On an empty queue this simply gives an empty list again.
      return { ...state, notifications: state.notifications.slice(1) };
    case ACTIONS.REMOVE_NOTIFICATION_BY_ID:
      // Unlike hiding, which stops at the first match, this drops all the notices with the id.
      return { ...state, notifications: state.notifications.filter(notice => notice.id !== action.id) };
    case ACTIONS.REMOVE_NOT_VISIBLE_NOTIFICATIONS:
      return { ...state, notifications: state.notifications.filter(notice => notice.isVisible) };
    case ACTIONS.REPLACE_NOTIFICATION_BY_ID:
      // Nothing of the old notice is kept, `isVisible` included. An unknown id is ignored, not
      // queued.
      return replaceAt(state, find(action.id), () => action.notification);
    case ACTIONS.MODIFY_OR_SHOW_TRANSACTION_NOTIFICATION:
      // No default time is filled in here. A notice that had 5000 and is modified without
      // `autodismiss` ends up with undefined.
      return modifyOrAppend(action.id, transactionNotice(action));
    case ACTIONS.MODIFY_OR_SHOW_SIMPLE_NOTIFICATION:
      return modifyOrAppend(action.id, simpleNotice(action));
    default:
      return state;
  }
}
