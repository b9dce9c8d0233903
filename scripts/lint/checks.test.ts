import { spawnSync } from 'node:child_process';

/** A line of code, and the rule that must object to it. */
const lines: [code: string, rule?: string][] = [
  ["import { strings } from 'app/i18n/strings';"],
  ['declare const flag: boolean, name: string, work: () => Promise<boolean>;'],
  ["strings('wallet.title');"],
  ["strings('nowhere.title');", 'text-keys'],
  ["strings('wallet');", 'text-keys'],
  ["strings(flag ? 'wallet.title' : 'nowhere');", 'text-keys'],
  ['strings(name ?? `nowhere`);', 'text-keys'],
  ["strings(name === 'other' ? `wallet.${name}` : name);"],
  ["const row = { label: 'wallet.titel' };", 'text-keys'],
  ["const host = 'example.org';"],
  ['work();', 'no-floating-promises'],
  ['work().catch(() => false);'],
  ['if (work()) strings(name);', 'no-misused-promises'],
  ['let loose: any;', 'no-explicit-any'],
  ['[2, 1].toSorted();', 'phone-engine'],
  ['Object.groupBy([1], String);', 'phone-engine'],
  ['new Map().keys().map(String);', 'phone-engine'],
  ['[...new Map().keys()].map(String);'],
  ['/a/v.test(name);', 'phone-engine'],
  ["new Date('2024/03/05 15:07');", 'phone-engine'],
  ['new Intl.PluralRules();', 'phone-engine'],
  ['new Intl.NumberFormat();'],
];

test('each check objects to its fault, and to nothing that only looks like it', () => {
  // The code stands in for a file of the app. On a single run the types would come from that file's text on disk.
  const { stdout, stderr } = spawnSync(
    process.execPath,
    ['node_modules/eslint/bin/eslint.js', '--stdin', '--stdin-filename', 'app/index.ts', '--format', 'json'],
    {
      input: lines.map(([code]) => code).join('\n'),
      env: { ...process.env, TSESTREE_SINGLE_RUN: 'false' },
      encoding: 'utf8',
    },
  );
  if (!stdout) throw new Error(stderr);
  const messages: { line: number; ruleId: string | null }[] = JSON.parse(stdout)[0].messages;
  const found = messages
    .filter(({ ruleId }) => ruleId?.startsWith('checks/'))
    .map(({ line, ruleId }) => [lines[line - 1][0], ruleId?.replace('checks/', '')]);
  expect(found).toEqual(lines.filter(([, rule]) => rule));
}, 120_000);
