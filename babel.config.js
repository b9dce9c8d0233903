/** Under Jest, which cannot run `import()`, a module is required a moment later instead. */
const importByRequire = ({ template }) => {
  const later = template.expression('Promise.resolve().then(() => require(SOURCE))');
  return {
    visitor: {
      CallExpression(path) {
        if (path.node.callee.type === 'Import') path.replaceWith(later({ SOURCE: path.node.arguments[0] }));
      },
    },
  };
};

module.exports = api => ({
  presets: ['babel-preset-expo'],
  plugins: api.env('test') ? [importByRequire] : [require('./plugins/importDirectly')],
});
