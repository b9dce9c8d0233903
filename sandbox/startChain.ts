import { spawn, type ChildProcess } from 'node:child_process';
import path from 'node:path';

export interface Chain {
  chainId: number;
  url: string;
  /** Unless blocks are held, `eth_sendTransaction` answers when the transaction is in one. */
  rpc<Result = any>(method: string, ...params: unknown[]): Promise<Result>;
  /** Many requests at once, each as its method and parameters. None waits for a block. */
  batch<Result>(requests: [string, ...unknown[]][]): Promise<Result[]>;
  /** Blocks wait until `release`, so that a test can look at a pending transaction. */
  hold(): Promise<void>;
  release(): Promise<void>;
  stop(): Promise<void>;
}

interface ChainOptions {
  chainId?: number;
  /** `berlin` has no base fee, as on BNB Smart Chain; `cancun` has a fee market. */
  hardfork?: string;
  port?: number;
  mnemonic?: string;
}

export const DEV_PHRASE = 'test test test test test test test test test test test junk';

/** The program itself, without the script that wraps it: a signal then ends it at once. */
function anvilBinary(): string {
  const platform = process.platform;
  const machine = process.arch === 'x64' ? 'amd64' : process.arch;
  let manifest: string;
  try {
    manifest = require.resolve(`@foundry-rs/anvil-${platform}-${machine}/package.json`);
  } catch {
    throw new Error(
      `No EVM node for ${platform} on ${machine} is installed: run npm ci without --omit=optional.`,
    );
  }
  return path.join(path.dirname(manifest), 'bin', platform === 'win32' ? 'anvil.exe' : 'anvil');
}

const running = new Set<ChildProcess>();
process.once('exit', () => running.forEach(child => child.kill()));

/** Starts a complete EVM node with ten funded accounts of `DEV_PHRASE`. */
export async function startChain(options: ChainOptions = {}): Promise<Chain> {
  const { chainId = 56, mnemonic = DEV_PHRASE, port = 0 } = options;
  const hardfork = options.hardfork ?? ([56, 97].includes(chainId) ? 'berlin' : 'cancun');
  const flags = { 'chain-id': chainId, hardfork, port, mnemonic };
  const args = Object.entries(flags).flatMap(([name, value]) => [`--${name}`, String(value)]);
  const child = spawn(anvilBinary(), args, { stdio: ['ignore', 'pipe', 'inherit'] });
  running.add(child);
  const gone = new Promise<void>(resolve =>
    child.once('exit', () => {
      running.delete(child);
      resolve();
    }),
  );
  // The node itself picks a free port, so that no other can take it in between.
  const url = await new Promise<string>((resolve, reject) => {
    let text = '';
    const read = (chunk: Buffer) => {
      text += chunk;
      const address = /Listening on (\S+)\n/.exec(text)?.[1];
      if (!address) return;
      resolve(`http://${address}`);
      // Further output is discarded, because a full pipe would block the node.
      child.stdout.off('data', read).resume();
    };
    child.stdout.on('data', read);
    child.once('error', reject);
    void gone.then(() => reject(new Error(`The node of chain ${chainId} did not start`)));
  });

  const batch: Chain['batch'] = async requests => {
    const response = await fetch(url, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(
        requests.map(([method, ...params], id) => ({ id, jsonrpc: '2.0', method, params })),
      ),
    });
    const answers: { id: number; result: any; error?: Error }[] = await response.json();
    const failed = answers.find(({ error }) => error);
    if (failed) throw new Error(`${requests[failed.id][0]}: ${failed.error?.message}`);
    return answers.sort((one, other) => one.id - other.id).map(({ result }) => result);
  };
  const rpc = async (method: string, ...params: unknown[]): Promise<any> => {
    const [result] = await batch<any>([[method, ...params]]);
    if (method === 'eth_sendTransaction' && (await rpc('anvil_getAutomine'))) await awaitBlock(result);
    return result;
  };
  /** The node responds before it has mined the block. A transaction behind a nonce gap is never mined. */
  const awaitBlock = async (hash: string) => {
    for (let look = 0; look < 200 && !(await rpc('eth_getTransactionReceipt', hash)); look++)
      await new Promise(resolve => setTimeout(resolve, 10));
  };

  return {
    chainId,
    url,
    rpc,
    batch,
    hold: () => rpc('evm_setAutomine', false),
    release: async () => {
      await rpc('evm_mine');
      await rpc('evm_setAutomine', true);
    },
    stop: async () => {
      child.kill();
      await gone;
    },
  };
}
