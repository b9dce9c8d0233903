const GLOBALS = new Set(['FinalizationRegistry', 'WebAssembly', 'Iterator']);
const STATICS = new Map([
  ['Object.groupBy', 'Group in a loop.'],
  ['Map.groupBy', 'Group in a loop.'],
  ['Array.fromAsync', 'Use Promise.all or a loop.'],
]);
const INTL = new Set(['Collator', 'DateTimeFormat', 'NumberFormat']);
const ITERATOR_HELPERS = /^(map|filter|take|drop|flatMap|reduce|toArray|forEach|some|every|find)$/;

/** Finds what Node and browsers have but Hermes, the phone's engine, lacks. No test would notice it. */
export const phoneEngine = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      lacks: "The phone's engine lacks {{what}}: this works in a browser and fails there. {{instead}}",
    },
  },
  create(context) {
    const { sourceCode } = context;
    const report = (node, what, instead = '') =>
      context.report({ node, messageId: 'lacks', data: { what, instead } });

    // Arrays have methods of the same names, so only the type tells them apart.
    const isIteratorHelper = property =>
      sourceCode.parserServices
        .getSymbolAtLocation(property)
        ?.declarations?.some(({ parent }) => parent.name?.text === 'IteratorObject');

    const checkFlags = (node, flags) => {
      if (typeof flags === 'string' && flags.includes('v'))
        report(node, 'the flag v of regular expressions', 'Use u.');
    };
    const checkDate = (node, text) => {
      if (typeof text === 'string' && /^\d*\//.test(text))
        report(node, 'dates written with slashes', 'Give numbers or the ISO form.');
    };
    const leadingText = node => node?.value ?? node?.quasis?.map(part => part.value.cooked).join('');

    return {
      'MemberExpression[computed=false]'(node) {
        const owner = node.object.name;
        const { name } = node.property;
        const whole = `${owner}.${name}`;
        if (name === 'toSorted') report(node.property, name, 'Use [...list].sort().');
        else if (STATICS.has(whole)) report(node, whole, STATICS.get(whole));
        else if (GLOBALS.has(owner)) report(node, owner);
        else if (owner === 'Intl' && !INTL.has(name)) report(node, whole, `It has ${[...INTL].join(', ')}.`);
        else if (ITERATOR_HELPERS.test(name) && isIteratorHelper(node.property))
          report(node.property, `${name} on iterators`, 'Spread into an array first.');
      },
      'Literal[regex]': node => checkFlags(node, node.regex.flags),
      'NewExpression, CallExpression'(node) {
        const { callee, arguments: given } = node;
        if (GLOBALS.has(callee.name)) report(node, callee.name);
        else if (callee.name === 'RegExp') checkFlags(node, given[1]?.value);
        else if (
          callee.name === 'Date' ||
          (callee.object?.name === 'Date' && callee.property.name === 'parse')
        )
          checkDate(node, leadingText(given[0]));
      },
    };
  },
};
