import { readdirSync, readFileSync } from 'node:fs';
import ts from 'typescript';

/** Japanese is the fallback for every language, and a test checks that no other catalogue has additional keys. */
const CATALOGUE = new URL('../../app/i18n/locales/ja/', import.meta.url);

/** Read as source, not run: the catalogue imports the app's settings, which need React Native. */
function readCatalogue() {
  const keys = new Set();
  const groups = new Set();
  const collect = (object, prefix) => {
    for (const { name, initializer } of object.properties) {
      if (!name) continue;
      const key = prefix + name.text;
      if (initializer && ts.isObjectLiteralExpression(initializer)) {
        groups.add(key);
        collect(initializer, `${key}.`);
      } else keys.add(key);
    }
  };
  const visit = node =>
    ts.isObjectLiteralExpression(node) ? collect(node, '') : ts.forEachChild(node, visit);
  for (const file of readdirSync(CATALOGUE))
    visit(ts.createSourceFile(file, readFileSync(new URL(file, CATALOGUE), 'utf8'), ts.ScriptTarget.Latest));
  return { keys, groups, readAt: Date.now() };
}

let known;

/** An editor keeps the linter alive for hours, and must learn of new texts. */
function catalogue() {
  if (!known || Date.now() - known.readAt > 5000) known = readCatalogue();
  return known;
}

/** Whether the value can become the key of a call of `strings`, directly or as an arm of a condition. */
function isAskedFor(node) {
  const { parent } = node;
  if (parent.type === 'ConditionalExpression') return parent.test !== node && isAskedFor(parent);
  if (parent.type === 'LogicalExpression') return isAskedFor(parent);
  return parent.type === 'CallExpression' && parent.callee.name === 'strings' && parent.arguments[0] === node;
}

/**
 * Finds keys that no catalogue has: whatever is written into `strings(…)`, and elsewhere (tables, props) any text of
 * the form `group.name` that begins with one of the catalogue's groups. Keys computed at run time are left alone.
 */
export const textKeys = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      unknown: 'No catalogue has "{{key}}": the screen would show the key itself. See app/i18n/README.md.',
    },
  },
  create(context) {
    const { keys, groups } = catalogue();
    // A group's name may stand in a table, to be completed at run time.
    const looksLikeKey = text =>
      /^\w+(\.\w+)+$/.test(text) && groups.has(text.split('.')[0]) && !groups.has(text);
    const check = (node, key) => {
      if (typeof key === 'string' && !keys.has(key) && (isAskedFor(node) || looksLikeKey(key)))
        context.report({ node, messageId: 'unknown', data: { key } });
    };
    return {
      Literal: node => check(node, node.value),
      'TemplateLiteral[expressions.length=0]': node => check(node, node.quasis[0].value.cooked),
    };
  },
};
