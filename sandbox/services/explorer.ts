/*
 * Serves a block explorer's account API and a few plain pages from the ledgers and nodes of the
 * sandbox's chains. An API call picks a chain and an action, filters the ledger's entries by block
 * and wraps them in a status envelope. The pages for transactions and addresses read the same
 * chains and link to each other by relative paths. Nothing is stored here, so each answer shows
 * the chain as it is at that moment.
 */
import { html, notFound, type Service, type ServiceRequest } from '../Service';
import type { World } from '../World';
import { escapeHtml, page } from './page';

/** A block explorer for each chain, `/explorer/56`, that reads the node's real blocks. */
export function explorer({ chains }: World): Service {
  const api = async ({ params, query }: ServiceRequest) => {
    // The query wins over the path: `/56/api?chainid=1` reads chain 1. With neither, it is chain
    // 56.
    const chain = chains[Number(query.get('chainid') ?? params.chain ?? 56)];
    const address = query.get('address') ?? '';
    const actions: Record<string, () => Promise<{ blockNumber: string }[]>> = {
      txlist: () => chain.ledger.transactionsOf(address),
      tokentx: () => chain.ledger.transfersOf(address),
    };
    // The actions are functions, so an unknown chain is not touched before the check below answers
    // for it.
    const action = actions[query.get('action') ?? ''];
    if (!chain || !action || query.get('module') !== 'account')
      return { status: '0', message: 'NOTOK', result: 'Error! Missing or unsupported action' };
    // Both bounds are inclusive, and a missing one leaves that side open.
    const first = Number(query.get('startblock') ?? 0);
    const last = Number(query.get('endblock') ?? Infinity);
    const found = (await action()).filter(
      entry => Number(entry.blockNumber) >= first && Number(entry.blockNumber) <= last,
    );
    // filter has made a new array, so reversing it in place leaves the ledger's own list alone.
    const result = query.get('sort') === 'desc' ? found.reverse() : found;
    // An empty result also has status 0, but its result is a list, while that of an error is text.
    return result.length
      ? { status: '1', message: 'OK', result }
      : { status: '0', message: 'No transactions found', result };
  };

  const transaction = async ({ params }: ServiceRequest) => {
    // An unknown chain gives undefined here and so ends in the same 404 as an unknown hash.
    const found = await chains[Number(params.chain)]?.rpc('eth_getTransactionByHash', params.hash);
    if (!found) return html(page('Transaction not found', `<p>${escapeHtml(params.hash)}</p>`), 404);
    const rows = ['hash', 'from', 'to', 'value', 'nonce', 'blockNumber'].map(
      key => `<tr><th>${key}</th><td>${found[key]}</td></tr>`,
    );
    return html(page('Transaction', `<table>${rows.join('')}</table>`));
  };
  const address = async ({ params }: ServiceRequest) => {
    const chain = chains[Number(params.chain)];
    if (!chain) return notFound();
    // Reversed before the cut, so the hundred that stay come from the end of the ledger's list.
    const entries = (await chain.ledger.transactionsOf(params.address)).reverse().slice(0, 100);
    const rows = entries.map(
      entry =>
        `<tr><td><a href="../tx/${entry.hash}">${entry.hash.slice(0, 14)}…</a></td>` +
        `<td>${entry.from}</td><td>${entry.to}</td><td>${entry.value}</td></tr>`,
    );
    return html(page(`Address ${params.address}`, `<table>${rows.join('')}</table>`));
  };

  return {
    routes: {
      'GET /api': api,
      'GET /:chain/api': api,
      'GET /:chain/tx/:hash': transaction,
      'GET /:chain/address/:address': address,
      'GET /:chain/token/:address': address,
      'GET /:chain': ({ params }) => html(page(`Explorer of ${chains[Number(params.chain)]?.name}`, '')),
      'GET /:chain/*': ({ params }) => html(page(`Explorer of ${chains[Number(params.chain)]?.name}`, '')),
    },
  };
}
