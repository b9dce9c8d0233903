import type { NodeEntry } from 'app/service/records/documents';
import { later } from 'kit/controllers/later';
import { HttpNode } from 'kit/rpc/HttpNode';
import { matching, record, required } from 'kit/shape/shapes';

/** The list waits for its slowest node, and one that takes longer than this is of no use anyway. */
const TIME_LIMIT = 10_000;
/** A node whose newest block is older than another's by more than this has got stuck. */
const MOST_BEHIND = 30_000;

interface MeasuredNode extends NodeEntry {
  ms: number;
  /** How old its newest block was when it came, in milliseconds. */
  age: number;
}

const hex = matching(/^0x[\da-f]{1,16}$/i);
const block = record({ number: required(hex), timestamp: hex });

const measure = (node: NodeEntry) =>
  new Promise<MeasuredNode[]>(resolve => {
    const start = Date.now();
    const cancel = later(() => resolve([]), TIME_LIMIT);
    void new HttpNode(node.url)
      .request({ method: 'eth_getBlockByNumber', params: ['latest', false] })
      .then(block, () => undefined)
      .then(answer => {
        cancel();
        const end = Date.now();
        const age = end - Number(answer?.timestamp ?? -Infinity) * 1000;
        resolve(answer ? [{ ...node, ms: end - start, age }] : []);
      });
  });

/** The nodes that keep up with the chain, the fastest first. */
export async function measureNodes(nodes: NodeEntry[]): Promise<MeasuredNode[]> {
  const measured = (await Promise.all(nodes.map(measure))).flat();
  const youngest = Math.min(...measured.map(({ age }) => age));
  return measured.filter(({ age }) => age <= youngest + MOST_BEHIND).sort((one, other) => one.ms - other.ms);
}
