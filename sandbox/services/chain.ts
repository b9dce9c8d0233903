import { notFound, Reply, type Service, type ServiceRequest } from '../Service';
import type { WorldChain } from '../World';

/** A node behind an address that a browser may ask. Paths do not matter, as hosted nodes carry a key in them. */
export function chain(node: WorldChain): Service {
  const ask = async ({ text }: ServiceRequest) => {
    const headers = { 'content-type': 'application/json' };
    const answer = await fetch(node.url, { method: 'POST', headers, body: text() });
    return new Reply(await answer.text(), 'application/json', answer.status);
  };
  return {
    headers: 'authorization',
    routes: {
      'GET /*': () => ({ chainId: node.chainId, name: node.name }),
      // Two of the selectable nodes are deliberately unusable.
      'POST /slow': async request => {
        await new Promise(resolve => setTimeout(resolve, 4000));
        return ask(request);
      },
      'POST /dead': () => new Reply('Bad gateway', 'text/plain', 502),
      // The hosted service has a path for each network, and only the main one still lives.
      'POST /v1/jsonrpc/:network': request =>
        request.params.network === 'mainnet' ? ask(request) : notFound(),
      'POST /*': ask,
    },
  };
}
