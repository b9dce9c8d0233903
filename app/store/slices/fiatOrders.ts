/*
 * Stores fiat purchases and the provider callbacks still waiting for their order, along with the
 * buyer's choices of country, region and payment method. Orders and callbacks of all accounts and
 * chains share one list each; the selectors narrow them to the selected account on the current
 * chain. Pending orders and the check for any orders are both derived from that narrowed list. An
 * order is found by provider and id together, a callback by its URL.
 */
import { createSelector } from 'reselect';
import { FIAT_ORDER_PROVIDERS, FIAT_ORDER_STATES } from '../onRampConstants';
import type { RootState } from '../RootState';
import { chainIdSelector, selectedAddressSelector } from './engine';

/** One purchase of crypto with fiat money, identified by `provider` and `id` together. */
export interface FiatOrder {
  id: string;
  provider: string;
  /** The buying account. */
  account: string;
  /** Chain id, decimal or hexadecimal. */
  network: string | number;
  /**
   * One of FIAT_ORDER_STATES; the pending selector compares it with PENDING.
   */
  state: string;
  createdAt?: number;
  /** What was paid, fees included. This and the next three are null until the provider has told them. */
  amount?: string | number | null;
  fee?: string | number | null;
  cryptoAmount?: string | number | null;
  /** For orders of the aggregator, this repeats the fees in fiat money. */
  cryptoFee?: string | number | null;
  currency?: string;
  currencySymbol?: string;
  cryptocurrency?: string;
  amountInUSD?: string | number;
  txHash?: string | null;
  /** The provider's own record. */
  data?: unknown;
}

/**
 * The callback URL at which a buyer returned from one of the aggregator's providers. It is kept until its order is
 * known.
 */
export interface FiatCallback extends Pick<FiatOrder, 'account' | 'network'> {
  providerId: string;
  url: string;
}

/**
 * The key of an order. An id alone doesn't identify it, since two providers may use the same one.
 */
type OrderName = Pick<FiatOrder, 'provider' | 'id'>;

export interface FiatOrdersState {
  /** Of all accounts and chains, newest first. */
  orders: FiatOrder[];
  /**
   * At most one for each URL, the latest added last.
   */
  callbacks: FiatCallback[];
  selectedCountry: string;
  selectedRegionAgg: Record<string, unknown> | null;
  selectedPaymentMethodAgg: string | null;
  getStartedAgg: boolean;
}

const initialState: FiatOrdersState = {
  orders: [],
  callbacks: [],
  selectedCountry: 'US',
  selectedRegionAgg: null,
  selectedPaymentMethodAgg: '/payments/debit-credit-card',
  getStartedAgg: false,
};

export const addFiatOrder = (payload: FiatOrder) => ({ type: 'FIAT_ADD_ORDER', payload }) as const;
export const updateFiatOrder = (payload: OrderName & Partial<FiatOrder>) =>
  ({ type: 'FIAT_UPDATE_ORDER', payload }) as const;
export const addFiatCallback = (payload: FiatCallback) => ({ type: 'FIAT_ADD_CALLBACK', payload }) as const;
export const removeFiatCallback = (payload: string) => ({ type: 'FIAT_REMOVE_CALLBACK', payload }) as const;
export const setFiatOrdersCountry = (payload: string) => ({ type: 'FIAT_SET_COUNTRY', payload }) as const;
export const setFiatOrdersRegionAGG = (payload: FiatOrdersState['selectedRegionAgg']) =>
  ({ type: 'FIAT_SET_REGION_AGG', payload }) as const;
export const setFiatOrdersPaymentMethodAGG = (payload: string | null) =>
  ({ type: 'FIAT_SET_PAYMENT_METHOD_AGG', payload }) as const;
export const setFiatOrdersGetStartedAGG = (payload: boolean) =>
  ({ type: 'FIAT_SET_GETSTARTED_AGG', payload }) as const;

/**
 * The first two actions have no creator in this slice, so their shapes are written out by hand.
 */
type FiatOrdersAction =
  | { type: 'FIAT_REMOVE_ORDER'; payload: OrderName }
  | { type: 'FIAT_RESET' }
  | ReturnType<
      | typeof addFiatOrder
      | typeof updateFiatOrder
      | typeof addFiatCallback
      | typeof removeFiatCallback
      | typeof setFiatOrdersCountry
      | typeof setFiatOrdersRegionAGG
      | typeof setFiatOrdersPaymentMethodAGG
      | typeof setFiatOrdersGetStartedAGG
    >;

export function fiatOrdersReducer(state = initialState, action: FiatOrdersAction): FiatOrdersState {
  // Gives the position of the order, or -1. The cases below rely on -1 matching no index.
  const find = ({ provider, id }: OrderName) =>
    state.orders.findIndex(order => order.provider === provider && order.id === id);
  const callbacksBut = (url: string) => state.callbacks.filter(callback => callback.url !== url);
  switch (action.type) {
    case 'FIAT_ADD_ORDER':
      // Adding an order that is already there changes nothing, not even its fields; those go
      // through FIAT_UPDATE_ORDER. New orders go in front, which keeps the list newest first.
      return find(action.payload) < 0 ? { ...state, orders: [action.payload, ...state.orders] } : state;
    case 'FIAT_UPDATE_ORDER': {
      const found = find(action.payload);
      // Merges the given fields over the stored order, which keeps its place. A field given as
      // undefined still overwrites the old value, so leave out what should stay. An unknown order
      // changes no entry and isn't added.
      const orders = state.orders.map((order, index) =>
        index === found ? { ...order, ...action.payload } : order,
      );
      return { ...state, orders };
    }
    case 'FIAT_REMOVE_ORDER': {
      const found = find(action.payload);
      // With no such order `found` is -1 and the filter keeps everything.
      return { ...state, orders: state.orders.filter((_, index) => index !== found) };
    }
    case 'FIAT_ADD_CALLBACK':
      // Drops an earlier callback with the same URL first, so a repeated return replaces it
      // instead of doubling it.
      return { ...state, callbacks: [...callbacksBut(action.payload.url), action.payload] };
    case 'FIAT_REMOVE_CALLBACK':
      return { ...state, callbacks: callbacksBut(action.payload) };
    case 'FIAT_RESET':
      // Forgets the orders and callbacks of all accounts, and the country, region and payment
      // choices too.
      return initialState;
    case 'FIAT_SET_COUNTRY':
      return { ...state, selectedCountry: action.payload };
    case 'FIAT_SET_REGION_AGG':
      return { ...state, selectedRegionAgg: action.payload };
    case 'FIAT_SET_PAYMENT_METHOD_AGG':
      return { ...state, selectedPaymentMethodAgg: action.payload };
    case 'FIAT_SET_GETSTARTED_AGG':
      return { ...state, getStartedAgg: action.payload };
    default:
      return state;
  }
}

/**
 * Passed on so that code working with orders can take these selectors from here as well.
 */
export { chainIdSelector, selectedAddressSelector };
export const fiatOrdersCountrySelector = (state: RootState) => state.fiatOrders.selectedCountry;
export const fiatOrdersRegionSelectorAgg = (state: RootState) => state.fiatOrders.selectedRegionAgg;
export const fiatOrdersPaymentMethodSelectorAgg = (state: RootState) =>
  state.fiatOrders.selectedPaymentMethodAgg;
export const fiatOrdersGetStartedAgg = (state: RootState) => state.fiatOrders.getStartedAgg;

/**
 * A constant, so that a state without orders gives the same array each time and the memoized
 * selectors don't recompute.
 */
const none: FiatOrder[] = [];
const allOrders = (state: RootState) => state.fiatOrders.orders ?? none;

/**
 * Chain ids are compared as numbers because either side may be decimal or hexadecimal: '0x38' and
 * '56' both become 56. Accounts must match exactly, letter case included. While no chain id is
 * known, Number gives NaN, which equals nothing, so the result is empty.
 */
const ofBuyer = <Entry extends FiatOrder | FiatCallback>(all: Entry[], address: string, chainId: string) =>
  all.filter(({ account, network }) => account === address && Number(network) === Number(chainId));

/** Orders of the selected account on the current chain. */
export const getOrders = createSelector(
  [allOrders, selectedAddressSelector, chainIdSelector],
  ofBuyer<FiatOrder>,
);

/**
 * Filters at each call, so the result is a new array even when its contents are the same.
 */
export const getOpenCallbacks = (state: RootState) =>
  ofBuyer(state.fiatOrders.callbacks, selectedAddressSelector(state), chainIdSelector(state));

export const getPendingOrders = createSelector([getOrders], orders =>
  orders.filter(order => order.state === FIAT_ORDER_STATES.PENDING),
);

export const getHasOrders = createSelector([getOrders], orders => orders.length > 0);

/** Finds an order of any account on any chain. */
export const makeOrderIdSelector = (id: string) =>
  createSelector([allOrders], orders => orders.find(order => order.id === id));

/**
 * Gives the name to show for a provider key. Both Wyre keys share one name. For the aggregator the
 * name comes from the order's own data, with '...' while it is absent or empty. A key without a
 * case is returned as it is.
 */
export function getProviderName(provider: string, data: { provider?: { name?: unknown } } = {}): string {
  switch (provider) {
    case FIAT_ORDER_PROVIDERS.WYRE:
    case FIAT_ORDER_PROVIDERS.WYRE_APPLE_PAY:
      return 'Wyre';
    case FIAT_ORDER_PROVIDERS.TRANSAK:
      return 'Transak';
    case FIAT_ORDER_PROVIDERS.MOONPAY:
      return 'MoonPay';
    case FIAT_ORDER_PROVIDERS.AGGREGATOR:
      return String(data.provider?.name || '...');
    default:
      return provider;
  }
}
