import type { NodeEntry } from 'app/service/records/documents';
import { later } from 'kit/controllers/later';
import { HttpNode } from 'kit/rpc/HttpNode';
import { record, required, text } from 'kit/shape/shapes';

/** The list waits for its slowest node, and one that takes longer than this is of no use anyway. */
const TIME_LIMIT = 10_000;

interface MeasuredNode extends NodeEntry {
  ms: number;
}

const block = record({ number: required(text(66)) });

const measure = (node: NodeEntry) =>
  new Promise<MeasuredNode[]>(resolve => {
    const start = Date.now();
    const cancel = later(() => resolve([]), TIME_LIMIT);
    void new HttpNode(node.url)
      .request({ method: 'eth_getBlockByNumber', params: ['latest', false] })
      .then(block, () => undefined)
      .then(answer => {
        cancel();
        resolve(answer ? [{ ...node, ms: Date.now() - start }] : []);
      });
  });

/** The nodes that answer with a block, the fastest first. */
export const measureNodes = async (nodes: NodeEntry[]) =>
  (await Promise.all(nodes.map(measure))).flat().sort((one, other) => one.ms - other.ms);
