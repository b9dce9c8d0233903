import { RpcError } from '../errors';
import type { Provider } from '../Provider';
import { query } from '../query';
import { ChainCursor, readBlocks, readLogs, type ReadRange } from './ChainCursor';
import { type EngineRequest, fromTable, listOf, type Middleware } from './Middleware';
import { Watches } from './Watches';

/** Keeps filters here and not in the node: public nodes forget them, or answer from another machine each time. */
export function createFilterMiddleware(provider: Provider): Middleware {
  const filters = new Watches<{ cursor: ChainCursor; logFilter?: unknown }>();
  const install = (read: ReadRange, logFilter?: unknown) =>
    filters.open(async () => ({ cursor: await ChainCursor.atHead(provider, read), logFilter }));
  const find = (request: EngineRequest) => {
    const filter = filters.get(listOf(request)[0]);
    if (!filter) throw new RpcError('Filter not found.', -32000);
    return filter;
  };

  return fromTable({
    eth_newFilter: request => install(readLogs(listOf(request)[0]), listOf(request)[0]),
    eth_newBlockFilter: () => install(readBlocks(block => [block.hash])),
    // The mempool cannot be watched over HTTP, so transactions are reported when they are mined.
    eth_newPendingTransactionFilter: () => install(readBlocks(block => block.transactions)),
    eth_getFilterChanges: request => find(request).cursor.advance(),
    eth_getFilterLogs(request) {
      const { logFilter } = find(request);
      return logFilter ? query(provider, 'getLogs', [logFilter]) : [];
    },
    eth_uninstallFilter: request => filters.delete(listOf(request)[0]),
  });
}
