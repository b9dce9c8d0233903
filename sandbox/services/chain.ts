import { json, notFound, Reply, type Service, type ServiceRequest } from '../Service';
import type { WorldChain } from '../World';
import { machineBehind } from './hostedNode';

/** A node behind an address that a browser may ask. Paths do not matter, as hosted nodes carry a key in them. */
export function chain(node: WorldChain): Service {
  const ask = async ({ text }: Pick<ServiceRequest, 'text'>) => {
    const headers = { 'content-type': 'application/json' };
    const answer = await fetch(node.url, { method: 'POST', headers, body: text() });
    return new Reply(await answer.text(), 'application/json', answer.status);
  };
  const behind = machineBehind(node);
  return {
    headers: 'authorization',
    routes: {
      'GET /*': () => ({ chainId: node.chainId, name: node.name }),
      // Three of the selectable nodes are deliberately unusable.
      'POST /slow': async request => {
        await new Promise(resolve => setTimeout(resolve, 4000));
        return ask(request);
      },
      'POST /dead': () => new Reply('Bad gateway', 'text/plain', 502),
      // This one has stopped at the chain's first block.
      'POST /stuck': () => json({ id: 1, jsonrpc: '2.0', result: { number: '0x0', timestamp: '0x0' } }),
      // Two machines, one of them a block behind.
      'POST /lighthouse': async request => {
        const told = await behind(request.json());
        return 'answer' in told ? json(told.answer) : ask({ text: () => JSON.stringify(told.ask) });
      },
      // The hosted service has a path for each network, and only the main one still lives.
      'POST /v1/jsonrpc/:network': request =>
        request.params.network === 'mainnet' ? ask(request) : notFound(),
      'POST /*': ask,
    },
  };
}
