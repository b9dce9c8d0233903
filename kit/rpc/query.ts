import type { Provider } from './Provider';

/**
 * One query of the `eth_` family, named without its prefix.
 *
 * @example await query(provider, 'getBalance', [address, 'latest'])
 */
export const query = <Result = any>(provider: Provider, method: string, params: readonly any[] = []) =>
  provider.request<Result>({ method: `eth_${method}`, params });
