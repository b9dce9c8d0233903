/*
 * Tracks which of the app's modals are open, and the asset that the receive modal is for. Most
 * actions flip a flag, so their result depends on the state before; hideModal closes for certain.
 * The dapp transaction and approve modals also take a `show` argument, and each reads it in its
 * own way. A RESTORE action closes them all.
 */
import type { RestoreAction } from '../restoreAction';
import type { AssetRecord } from './transaction';

export interface ModalsState {
  networkModalVisible: boolean;
  accountsModalVisible: boolean;
  collectibleContractModalVisible: boolean;
  receiveModalVisible: boolean;
  /** What the receive modal was opened for. */
  receiveAsset?: AssetRecord;
  /**
   * May be undefined as well as false, because the action's `show` is stored as given. Both count
   * as closed.
   */
  dappTransactionModalVisible?: boolean;
  approveModalVisible: boolean;
}

const initialState: ModalsState = {
  networkModalVisible: false,
  accountsModalVisible: false,
  collectibleContractModalVisible: false,
  receiveModalVisible: false,
  receiveAsset: undefined,
  dappTransactionModalVisible: false,
  approveModalVisible: false,
};

export const toggleNetworkModal = () => ({ type: 'TOGGLE_NETWORK_MODAL' }) as const;
export const toggleAccountsModal = () => ({ type: 'TOGGLE_ACCOUNT_MODAL' }) as const;
export const toggleCollectibleContractModal = () => ({ type: 'TOGGLE_COLLECTIBLE_CONTRACT_MODAL' }) as const;
export const toggleReceiveModal = (asset?: AssetRecord) => ({ type: 'TOGGLE_RECEIVE_MODAL', asset }) as const;
/** Unlike a toggle, this only ever closes, so it is safe to dispatch late or twice. */
export const hideModal = (flag: 'networkModalVisible' | 'accountsModalVisible' | 'receiveModalVisible') =>
  ({ type: 'HIDE_MODAL', flag }) as const;
/** Null flips it, and nothing closes it. */
export const toggleDappTransactionModal = (show?: boolean | null) =>
  ({ type: 'TOGGLE_DAPP_TRANSACTION_MODAL', show }) as const;
/** False closes it, anything else flips it. */
export const toggleApproveModal = (show?: boolean | null) =>
  ({ type: 'TOGGLE_APPROVE_MODAL', show }) as const;

type ModalsAction =
  | RestoreAction
  | ReturnType<
      | typeof toggleNetworkModal
      | typeof toggleAccountsModal
      | typeof toggleCollectibleContractModal
      | typeof toggleReceiveModal
      | typeof hideModal
      | typeof toggleDappTransactionModal
      | typeof toggleApproveModal
    >;

export function modalsReducer(state = initialState, action: ModalsAction): ModalsState {
  switch (action.type) {
    case 'RESTORE':
      // Takes nothing from the action, so no modal is open after a restore.
      return { ...initialState };
    case 'TOGGLE_NETWORK_MODAL':
      return { ...state, networkModalVisible: !state.networkModalVisible };
    case 'TOGGLE_ACCOUNT_MODAL':
      return { ...state, accountsModalVisible: !state.accountsModalVisible };
    case 'TOGGLE_COLLECTIBLE_CONTRACT_MODAL':
      return { ...state, collectibleContractModalVisible: !state.collectibleContractModalVisible };
    case 'TOGGLE_RECEIVE_MODAL':
      // The asset is replaced at each toggle. A toggle without one, such as a plain close, clears
      // what was stored.
      return { ...state, receiveModalVisible: !state.receiveModalVisible, receiveAsset: action.asset };
    case 'HIDE_MODAL':
      // Already closed: the same state goes back, so nothing that watches it updates.
      if (!state[action.flag]) return state;
      // Closing the receive modal drops its asset too. For the other flags the last spread is of
      // `false`, which adds no field.
      return {
        ...state,
        [action.flag]: false,
        ...(action.flag === 'receiveModalVisible' && { receiveAsset: undefined }),
      };
    case 'TOGGLE_DAPP_TRANSACTION_MODAL':
      return {
        ...state,
        dappTransactionModalVisible: action.show === null ? !state.dappTransactionModalVisible : action.show,
      };
    case 'TOGGLE_APPROVE_MODAL':
      // The flag is flipped unless `show` is false, so true doesn't mean open: with the modal
      // already open, true gives true && !true, which is false, and it closes.
      return { ...state, approveModalVisible: action.show !== false && !state.approveModalVisible };
    default:
      return state;
  }
}
