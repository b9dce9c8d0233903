import { spawn, type ChildProcess } from 'node:child_process';
import { createServer } from 'node:net';
import path from 'node:path';

export interface Chain {
  chainId: number;
  url: string;
  rpc<Result = any>(method: string, ...params: unknown[]): Promise<Result>;
  /** Blocks wait until `release`, so that a test can look at a pending transaction. */
  hold(): Promise<void>;
  release(): Promise<void>;
  stop(): Promise<void>;
}

export interface ChainOptions {
  chainId?: number;
  /** `berlin` has no base fee, as on BNB Smart Chain; `cancun` has a fee market. */
  hardfork?: string;
  port?: number;
  mnemonic?: string;
}

export const DEV_PHRASE = 'test test test test test test test test test test test junk';

export async function freePort(): Promise<number> {
  const server = createServer();
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as { port: number };
  await new Promise(resolve => server.close(resolve));
  return port;
}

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
  const { chainId = 56, hardfork = chainId === 56 ? 'berlin' : 'cancun', mnemonic = DEV_PHRASE } = options;
  const port = options.port ?? (await freePort());
  const args = [
    '--chain-id',
    chainId,
    '--hardfork',
    hardfork,
    '--port',
    port,
    '--mnemonic',
    mnemonic,
    '--silent',
  ];
  const child = spawn(anvilBinary(), args.map(String), { stdio: ['ignore', 'ignore', 'inherit'] });
  running.add(child);
  const gone = new Promise<void>(resolve =>
    child.once('exit', () => {
      running.delete(child);
      resolve();
    }),
  );
  const url = `http://127.0.0.1:${port}`;

  let id = 0;
  const rpc = async (method: string, ...params: unknown[]) => {
    const response = await fetch(url, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ id: ++id, jsonrpc: '2.0', method, params }),
    });
    const { result, error } = await response.json();
    if (error) throw new Error(`${method}: ${error.message}`);
    return result;
  };

  const deadline = Date.now() + 20_000;
  while (!(await rpc('eth_chainId').catch(() => undefined))) {
    if (child.exitCode !== null || Date.now() > deadline)
      throw new Error(`The node of chain ${chainId} did not start`);
    await new Promise(resolve => setTimeout(resolve, 20));
  }

  return {
    chainId,
    url,
    rpc,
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
