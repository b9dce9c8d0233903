import path from 'node:path';

/** The folders of `app/` from the ground up. Each may use only those that stand before it. */
const FLOORS = {
  ground: ['localWorld', 'buildSettings', 'StorageKeys', 'appEvents', 'i18n', 'engine', 'store'],
  'common rooms': [
    'fonts',
    'theme',
    'images',
    'navigation',
    'analytics',
    'components',
    'transactions',
    'fees',
  ],
  wallet: ['accounts', 'service', 'access', 'send', 'wallet', 'dapp'],
  places: ['swaps', 'onramp', 'browser', 'settings', 'marketplace', 'community'],
  roof: ['shell', 'index'],
};
const order = Object.values(FLOORS).flat();
const app = path.join(import.meta.dirname, '..', '..', 'app');

/** The folder of `app/` that holds a file, or the file's own name when it lies directly in `app/`. */
function roomOf(file) {
  const [first] = path.relative(app, file).split(path.sep);
  return first === '..' ? undefined : first.split('.')[0];
}

/** Keeps the imports inside `app/` free of circles. Types cost nothing at run time and may come from any room but the roof. */
export const floors = {
  meta: {
    type: 'problem',
    messages: {
      upwards:
        '{{from}}/ stands below {{to}}/ and may not import it. Open a route, move the general thing down, or let the shell hand it in.',
      unknown: '{{from}}/ has no floor yet: give it one in scripts/lint/floors.mjs.',
    },
  },
  create(context) {
    const from = roomOf(context.filename);
    if (!order.includes(from))
      return { Program: node => context.report({ node, messageId: 'unknown', data: { from } }) };

    function check(node) {
      const name = node.source?.value;
      if (typeof name !== 'string' || !/^(\.|app\/)/.test(name)) return;
      const to = roomOf(
        path.resolve(name.startsWith('.') ? path.dirname(context.filename) : `${app}/..`, name),
      );
      const isType = node.importKind === 'type' || node.exportKind === 'type';
      if (order.indexOf(to) > order.indexOf(from) && (!isType || to === 'shell'))
        context.report({ node, messageId: 'upwards', data: { from, to } });
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};
