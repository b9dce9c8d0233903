import { HttpNode } from 'kit/rpc/HttpNode';

/** Asks one question of a node that is not the current one. */
export const jsonRpcRequest = (rpcUrl: string, method: string, params: unknown[] = []): Promise<unknown> =>
  new HttpNode(rpcUrl).request({ method, params });
