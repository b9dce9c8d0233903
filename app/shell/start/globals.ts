import { Buffer } from 'buffer';

type Globals = Record<string, unknown>;

interface Shimmed {
  process: Globals & { env: Globals };
  localStorage?: Globals;
}

/** Installed where the engine lacks them: libraries expect them. */
const shims: Globals = {
  btoa: (text: string) => Buffer.from(text, 'latin1').toString('base64'),
  atob: (text: string) => Buffer.from(text, 'base64').toString('latin1'),
  self: globalThis,
  __dirname: '/',
  __filename: '',
  process: {},
  Buffer,
};

const processShim: Globals = {
  env: {},
  argv: [],
  version: '',
  versions: {},
  nextTick: (work: (...args: unknown[]) => void, ...args: unknown[]) => queueMicrotask(() => work(...args)),
  cwd: () => '/',
};

export function installGlobals(target: Globals = globalThis, development = __DEV__): void {
  const fill = (object: Globals, values: Globals) => {
    for (const name of Object.keys(values)) if (object[name] === undefined) object[name] = values[name];
  };
  fill(target, shims);
  const shimmed = target as Globals & Shimmed;
  fill(shimmed.process, processShim);
  shimmed.process.browser = false;
  // Skipped in development, where the bundle has no production build of React. The key is concatenated because the
  // bundler would replace a literal `process.env.NODE_ENV`.
  if (!development) shimmed.process.env['NODE' + '_ENV'] = 'production';
  // Libraries that log when this is set stay quiet.
  if (shimmed.localStorage) shimmed.localStorage.debug = '';
}

installGlobals();
