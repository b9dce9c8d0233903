import type { Provider } from '../rpc/Provider';
import { HttpNode } from '../rpc/HttpNode';

/** A node that remembers what it was asked. */
export function countedNode(url: string, chainId = '56'): Provider & { requests: string[] } {
  const node = new HttpNode(url, chainId);
  const requests: string[] = [];
  return {
    chainId,
    requests,
    request: request => {
      requests.push(request.method);
      return node.request(request);
    },
  };
}
