import tseslint from 'typescript-eslint';
import { phoneEngine } from './phoneEngine.mjs';
import { textKeys } from './textKeys.mjs';

const tests = ['**/*.test.{ts,tsx}', '**/testing/**', 'journeys/**'];

/** Where data from outside comes in before anything has checked its form. Only here may a value be `any`. */
const readersOfOutsideData = [
  // Answers of nodes and services.
  'kit/rpc/{Provider,NetworkProvider,query,fetchJson}.ts',
  'app/**/{JsonRequestHelper,contractGroups}.ts',
  // What a page asks to have signed.
  'kit/keyrings/typedData.ts',
  // What older versions have saved.
  'app/store/migrations.ts',
  // What the local world is asked, and what its nodes answer.
  'sandbox/{Service,startChain,contracts/deploy}.ts',
];

/** It never rejects, so nobody has to await or catch it. */
const logger = { from: 'file', path: 'app/engine/AppLogger.ts', name: ['log', 'error', 'message'] };

/** A rule of typescript-eslint whose messages also say why we have it. */
function explained(name, why) {
  const rule = tseslint.plugin.rules[name];
  const messages = Object.entries(rule.meta.messages).map(([id, text]) => [id, `${text} ${why}`]);
  return { ...rule, meta: { ...rule.meta, messages: Object.fromEntries(messages) } };
}

const rules = {
  'text-keys': textKeys,
  'phone-engine': phoneEngine,
  'no-floating-promises': explained(
    'no-floating-promises',
    'Otherwise its failure reaches nobody. Write `void` only before what cannot reject; else catch and log.',
  ),
  'no-misused-promises': explained(
    'no-misused-promises',
    'A promise is always true and has no fields: an `await` is probably missing.',
  ),
  'no-explicit-any': explained(
    'no-explicit-any',
    'It switches the compiler off for all that it touches: take `unknown` and check it. ' +
      'The readers of outside data, which may use it, are named in scripts/lint/checks.mjs.',
  ),
};

/** Faults that the compiler lets through and that tests in Node or a browser seldom show. */
export const checks = [
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { checks: { rules } },
    languageOptions: { parserOptions: { project: './tsconfig.json' } },
    rules: {
      'checks/no-floating-promises': ['error', { allowForKnownSafeCalls: [logger] }],
      // Handlers and timers take async functions all over the app, and those catch for themselves.
      'checks/no-misused-promises': ['error', { checksVoidReturn: false }],
    },
  },
  {
    files: ['**/*.{ts,tsx}'],
    ignores: [...tests, ...readersOfOutsideData],
    rules: { 'checks/no-explicit-any': 'error' },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: [...tests, 'app/i18n/locales/**'],
    rules: { 'checks/text-keys': 'error' },
  },
  {
    files: ['{app,kit,platform}/**/*.{ts,tsx}'],
    ignores: [...tests, '**/*.web.{ts,tsx}'],
    rules: { 'checks/phone-engine': 'error' },
  },
];
