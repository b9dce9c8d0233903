/*
 * Holds the one transaction that is being composed, in two parts: `transaction` has the fields
 * that go on chain, and the rest of the state describes it. A flat draft is divided between them
 * by `getTxData` and `getTxMeta`, which go by the keys of `emptyData`. Some actions merge into
 * what is there and others replace it, so their order matters: `newAssetTransaction` clears the
 * recipient and the amounts and therefore has to come before the actions that set them. The
 * asset's type is derived from its record, partly in the action creators and partly in the
 * reducer.
 */
import type { RestoreAction } from '../restoreAction';

type AssetType = 'ETH' | 'ERC20' | 'ERC721';

/** The coin, a token or a collectible, with what the screen that chose it knows of it. */
export interface AssetRecord {
  isETH?: boolean;
  address?: string;
  symbol?: string;
  decimals?: number | string;
  name?: string | null;
  image?: string | null;
  logo?: string;
  tokenId?: string | number;
  standard?: string | null;
  logoURI?: string;
  erc20?: boolean;
  /** Set when the balance could not be read. */
  balanceError?: boolean;
}

/** Hexadecimal wei, or an integer. */
export type Amount = string | bigint | number | null;

/** What goes on chain. */
export interface TransactionData {
  data?: string | null;
  from?: string | null;
  gas?: Amount;
  gasPrice?: Amount;
  to?: string | null;
  value?: Amount;
  maxFeePerGas?: Amount;
  maxPriorityFeePerGas?: Amount;
}

/** The fields that describe the transaction but do not go on chain. */
interface TransactionMeta {
  ensRecipient?: string;
  assetType?: AssetType;
  selectedAsset?: AssetRecord;
  warningGasPriceHigh?: string;
  /** Who is paid; for a token, `to` is its contract. */
  transactionTo?: string;
  transactionToName?: string;
  transactionFromName?: string;
  /** Hexadecimal wei of a payment link. */
  transactionValue?: string;
  symbol?: string;
  paymentRequest?: boolean;
  /** The amount as a decimal number, to show. */
  readableValue?: string;
  /** The transaction's id in the transaction controller, when a page asked for it. */
  id?: string;
  type?: string;
  proposedNonce?: number;
  /** A record of the transaction controller brings it as a hexadecimal text. */
  nonce?: number | string;
  /** The page or peer that asked for the transaction. */
  origin?: string;
  [field: string]: unknown;
}

/** Both parts in one flat record, as screens compose it. */
export type TransactionDraft = TransactionData & TransactionMeta;

/**
 * Screens compose flat drafts, but the state nests the chain fields under `transaction`. Here
 * `selectedAsset` is required, and an empty record stands for no choice.
 */
export interface TransactionState extends TransactionMeta {
  selectedAsset: AssetRecord;
  transaction: TransactionData;
}

/**
 * Its keys decide which draft fields count as chain data, so they matter more than the values. The
 * type demands each key of `TransactionData`: a field added there must be added here, or the code
 * does not compile.
 */
const emptyData: Required<Record<keyof TransactionData, undefined>> = {
  data: undefined,
  from: undefined,
  gas: undefined,
  gasPrice: undefined,
  to: undefined,
  value: undefined,
  maxFeePerGas: undefined,
  maxPriorityFeePerGas: undefined,
};

/**
 * The keys are spelled out as undefined on purpose. A reset spreads this object over the old
 * state, and a key that is not listed would not be overwritten.
 */
const initialState: TransactionState = {
  ensRecipient: undefined,
  assetType: undefined,
  selectedAsset: {},
  transaction: emptyData,
  warningGasPriceHigh: undefined,
  transactionTo: undefined,
  transactionToName: undefined,
  transactionFromName: undefined,
  transactionValue: undefined,
  symbol: undefined,
  paymentRequest: undefined,
  readableValue: undefined,
  id: undefined,
  type: undefined,
  proposedNonce: undefined,
  nonce: undefined,
};

/**
 * Drops undefined but keeps null, 0 and empty text. A draft of { to: null, gas: undefined, symbol:
 * 'ABC' } gives the chain data { to: null } and the description { symbol: 'ABC' }. When that is
 * merged, an earlier gas stays and an earlier `to` becomes null.
 */
const pick = (draft: TransactionDraft, wanted: (field: string) => boolean) =>
  Object.fromEntries(Object.entries(draft).filter(([field, value]) => value !== undefined && wanted(field)));

/** The fields of a draft that go on chain, as far as they are given. */
export const getTxData = (draft: TransactionDraft = {}): TransactionData =>
  pick(draft, field => Object.hasOwn(emptyData, field));

/** All other fields of a draft, as far as they are given. */
export const getTxMeta = (draft: TransactionDraft = {}): TransactionMeta =>
  pick(draft, field => !Object.hasOwn(emptyData, field));

/**
 * Tests `isETH` before the token id, the other way round from `inferAssetType`. A record with
 * `isETH` and token id '7' is 'ETH' here and 'ERC721' there.
 */
const sentAssetType = (asset: AssetRecord): AssetType =>
  asset.isETH ? 'ETH' : asset.tokenId ? 'ERC721' : 'ERC20';

export const resetTransaction = () => ({ type: 'RESET_TRANSACTION' }) as const;
export const newAssetTransaction = (selectedAsset: AssetRecord) =>
  ({ type: 'NEW_ASSET_TRANSACTION', selectedAsset, assetType: sentAssetType(selectedAsset) }) as const;
export const setRecipient = (
  from: string,
  to?: string,
  ensRecipient?: string,
  transactionToName?: string,
  transactionFromName?: string,
) => ({ type: 'SET_RECIPIENT', from, to, ensRecipient, transactionToName, transactionFromName }) as const;
export const setSelectedAsset = (selectedAsset: AssetRecord) =>
  ({
    type: 'SET_SELECTED_ASSET',
    selectedAsset,
    assetType: sentAssetType(selectedAsset) as AssetType | undefined,
  }) as const;
export const prepareTransaction = (transaction: TransactionData) =>
  ({ type: 'PREPARE_TRANSACTION', transaction }) as const;
export const setTransactionObject = (transaction: TransactionDraft) =>
  ({ type: 'SET_TRANSACTION_OBJECT', transaction }) as const;
export const setTokensTransaction = (asset: AssetRecord) =>
  ({ type: 'SET_TOKENS_TRANSACTION', asset }) as const;
export const setEtherTransaction = (transaction: TransactionDraft) =>
  ({ type: 'SET_ETHER_TRANSACTION', transaction }) as const;
export const setIndividualTokenTransaction = (token: AssetRecord) =>
  ({ type: 'SET_INDIVIDUAL_TOKEN_TRANSACTION', token }) as const;
export const setIndividualCollectibleTransaction = (collectible: AssetRecord) =>
  ({ type: 'SET_INDIVIDUAL_COLLECTIBLE_TRANSACTION', collectible }) as const;
export const setCollectibleContractTransaction = (collectible: AssetRecord) =>
  ({ type: 'SET_COLLECTIBLE_CONTRACT_TRANSACTION', collectible }) as const;
/**
 * Called without an argument, it clears the nonce that was set before.
 */
export const setNonce = (nonce?: number) => ({ type: 'SET_NONCE', nonce }) as const;
export const setProposedNonce = (proposedNonce?: number) =>
  ({ type: 'SET_PROPOSED_NONCE', proposedNonce }) as const;

type TransactionAction =
  | RestoreAction
  | ReturnType<
      | typeof resetTransaction
      | typeof newAssetTransaction
      | typeof setRecipient
      | typeof setSelectedAsset
      | typeof prepareTransaction
      | typeof setTransactionObject
      | typeof setTokensTransaction
      | typeof setEtherTransaction
      | typeof setIndividualTokenTransaction
      | typeof setIndividualCollectibleTransaction
      | typeof setCollectibleContractTransaction
      | typeof setNonce
      | typeof setProposedNonce
    >;

/** Infers the asset's type. Here a token id takes precedence over `isETH`. */
const inferAssetType = (asset?: AssetRecord): AssetType | undefined => {
  if (!asset) return undefined;
  // The order of the tests matters: with a token id, `isETH` is not looked at. A record with
  // neither counts as an ERC20 token, even an empty one.
  if (asset.tokenId) return 'ERC721';
  return asset.isETH ? 'ETH' : 'ERC20';
};

export function transactionReducer(state = initialState, action: TransactionAction): TransactionState {
  switch (action.type) {
    // Starts again from the initial values and takes nothing from the restored state, so a
    // half-composed transaction does not outlive a restart. The copy gives a new state object.
    case 'RESTORE':
      return { ...initialState };
    case 'RESET_TRANSACTION':
      return { ...state, ...initialState };
    // Clears the listed fields of the previous transaction before it puts in the asset, so that no
    // old recipient or amount is carried over to the new one.
    case 'NEW_ASSET_TRANSACTION':
      return {
        ...state,
        ...initialState,
        selectedAsset: action.selectedAsset,
        assetType: action.assetType,
      };
    case 'SET_NONCE':
      return { ...state, nonce: action.nonce };
    case 'SET_PROPOSED_NONCE':
      return { ...state, proposedNonce: action.proposedNonce };
    // Writes `from` into the chain data but `to` into `transactionTo`; `transaction.to` stays as
    // it was, since for a token it has to be the contract. The optional fields are overwritten
    // too, so leaving out a name removes the one of an earlier recipient.
    case 'SET_RECIPIENT':
      return {
        ...state,
        transaction: { ...state.transaction, from: action.from },
        transactionTo: action.to,
        ensRecipient: action.ensRecipient,
        transactionToName: action.transactionToName,
        transactionFromName: action.transactionFromName,
      };
    case 'SET_SELECTED_ASSET': {
      const { selectedAsset, assetType } = action;
      // The type that came with the action wins. It is inferred here just when the action carries
      // none.
      return { ...state, selectedAsset, assetType: assetType || inferAssetType(selectedAsset) };
    }
    // Replaces the chain data as a whole, so fields missing from the new object are gone. The
    // description is left alone.
    case 'PREPARE_TRANSACTION':
      return { ...state, transaction: action.transaction };
    case 'SET_TRANSACTION_OBJECT': {
      // Merges, unlike the case above. With { from: A, gas: 5 } in the state, a draft of { to: B }
      // leads to { from: A, gas: 5, to: B }, which lets screens add their fields one after
      // another.
      const meta = getTxMeta(action.transaction);
      // A new asset decides the type, even over an `assetType` in the same draft. Without an
      // asset, the draft's own `assetType` is used as given.
      if (meta.selectedAsset) meta.assetType = inferAssetType(meta.selectedAsset);
      return {
        ...state,
        ...meta,
        transaction: { ...state.transaction, ...getTxData(action.transaction) },
      };
    }
    // Changes the asset and its type but keeps the chain data, including a recipient or gas that
    // was set earlier.
    case 'SET_TOKENS_TRANSACTION':
      return {
        ...state,
        type: 'TOKENS_TRANSACTION',
        selectedAsset: action.asset,
        assetType: inferAssetType(action.asset),
      };
    // The coin's values come first and the draft's description after them, so a draft that brings
    // its own symbol or type overrides these. The chain data is replaced and not merged: gas from
    // an earlier draft is lost unless this one repeats it.
    case 'SET_ETHER_TRANSACTION':
      return {
        ...state,
        symbol: 'ETH',
        assetType: 'ETH',
        selectedAsset: { isETH: true, symbol: 'ETH' },
        type: 'ETHER_TRANSACTION',
        ...getTxMeta(action.transaction),
        transaction: getTxData(action.transaction),
      };
    case 'SET_INDIVIDUAL_TOKEN_TRANSACTION':
      return { ...state, selectedAsset: action.token, type: 'INDIVIDUAL_TOKEN_TRANSACTION' };
    case 'SET_INDIVIDUAL_COLLECTIBLE_TRANSACTION':
      return {
        ...state,
        selectedAsset: action.collectible,
        assetType: 'ERC721',
        type: 'INDIVIDUAL_COLLECTIBLE_TRANSACTION',
      };
    // Differs from the case above in `type` alone, which lets readers tell the two ways of sending
    // a collectible apart.
    case 'SET_COLLECTIBLE_CONTRACT_TRANSACTION':
      return {
        ...state,
        selectedAsset: action.collectible,
        assetType: 'ERC721',
        type: 'CONTRACT_COLLECTIBLE_TRANSACTION',
      };
    default:
      return state;
  }
}
