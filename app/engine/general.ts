import { fetchWithin } from 'kit/rpc/fetchJson';

interface RouteNode {
  name?: string;
  state?: NavigationNode;
}

interface NavigationNode {
  index?: number;
  routes?: readonly RouteNode[];
}

const VIEW_NAMES: Record<string, string> = {
  Main: 'WalletView',
  WalletTabHome: 'WalletView',
  Home: 'WalletView',
  TransactionsHome: 'TransactionsView',
};

/** A fetch that fails with "timeout", and is ended, when the answer takes longer than `timeout` ms to begin. */
export const timeoutFetch = (url: string, options: RequestInit = {}, timeout = 500): Promise<Response> =>
  fetchWithin(timeout, url, options, response => response);

/** The name of the screen that the user sees, from the `routes` of a navigation state. */
export function findRouteNameFromNavigatorState(routes?: readonly RouteNode[]): string | undefined {
  let route = routes?.[routes.length - 1];
  while (route?.state?.routes?.length) {
    const { index, routes: inner } = route.state;
    route = inner[index ?? inner.length - 1];
  }
  const name = route?.name;
  return name === undefined ? undefined : (VIEW_NAMES[name] ?? name);
}

/** Lower case of a text; nothing for anything else. */
export function tlc(value?: unknown): string | undefined {
  return typeof value === 'string' ? value.toLowerCase() : undefined;
}

export function capitalize(text?: string | null): string | false {
  return text ? text.charAt(0).toUpperCase() + text.slice(1) : false;
}

/** Compares without regard to case. Two empty values do not count as equal. */
export function toLowerCaseEquals(a?: unknown, b?: unknown): boolean {
  if (!a && !b) return false;
  return tlc(a) === tlc(b);
}

export function shallowEqual(a: object, b: object): boolean {
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every(
      key =>
        Object.hasOwn(b, key) && (a as Record<string, unknown>)[key] === (b as Record<string, unknown>)[key],
    )
  );
}

/** Keeps the start and the last `chars` characters of a long text. */
export function renderShortText<Value>(text: Value, chars = 4): Value | string {
  if (typeof text !== 'string' || text.length <= chars * 2 + 5) return text;
  return `${text.slice(0, chars + 2)}...${text.slice(-chars)}`;
}
