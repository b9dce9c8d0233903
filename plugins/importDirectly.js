const { readFileSync } = require('node:fs');
const path = require('node:path');

/**
 * The bundler includes everything that an index file exports: hundreds of modules for the few functions that we use.
 */
const folder = path.join(path.dirname(require.resolve('viem/package.json')), '_esm');
const indexes = { viem: '.', 'viem/utils': 'utils', 'viem/ens': 'ens', 'viem/accounts': 'accounts' };

/** On the phone, the index of the drawing package evaluates a hundred modules for these few elements. */
const SVG_ELEMENT =
  /^(Circle|ClipPath|Defs|Ellipse|G|Line|(Linear|Radial)Gradient|Path|Poly(gon|line)|Rect|Stop|Svg)$/;

/** A plugin for Babel: what is imported from one of those index files is taken from its own file. */
module.exports = function importDirectly({ types, parse }) {
  const homes = {};

  /** For each name that an index passes on: the file or package that it comes from, and its name there. */
  function readIndex(source) {
    const filename = path.join(folder, indexes[source], 'index.js');
    const { program } = parse(readFileSync(filename, 'utf8'), {
      filename,
      configFile: false,
      babelrc: false,
    });
    return new Map(
      program.body
        .filter(line => line.source)
        .flatMap(line =>
          (line.specifiers ?? [])
            .filter(({ local }) => local)
            .map(({ exported, local }) => [exported.name, { from: line.source.value, name: local.name }]),
        ),
    );
  }

  function takeSvgElements(line) {
    for (const specifier of line.get('specifiers')) {
      const { imported, local, importKind } = specifier.node;
      if (importKind === 'type' || !SVG_ELEMENT.test(imported?.name)) continue;
      const file = types.stringLiteral(`react-native-svg/src/elements/${imported.name}`);
      specifier.remove();
      const [direct] = line.insertBefore(
        types.importDeclaration([types.importDefaultSpecifier(local)], file),
      );
      line.scope.registerDeclaration(direct);
    }
    if (!line.node.specifiers.length) line.remove();
  }

  return {
    visitor: {
      ImportDeclaration(line, { filename, file: { opts } }) {
        const source = line.node.source.value;
        if (line.node.importKind === 'type') return;
        if (source === 'react-native-svg') {
          if (opts.caller?.platform === 'android') takeSvgElements(line);
          // In a browser they share one file, and the index adds a parser for texts in SVG.
          if (opts.caller?.platform === 'web') line.node.source.value += '/lib/module/elements';
          return;
        }
        if (!Object.hasOwn(indexes, source)) return;
        homes[source] ??= readIndex(source);
        for (const specifier of line.get('specifiers')) {
          const { imported, local, importKind } = specifier.node;
          const home = importKind !== 'type' && homes[source].get(imported?.name);
          if (!home) continue;
          const way = path.relative(path.dirname(filename), path.join(folder, indexes[source], home.from));
          const file = home.from.startsWith('.') ? `./${way.replaceAll(path.sep, '/')}` : home.from;
          specifier.remove();
          const declaration = types.importDeclaration(
            [types.importSpecifier(local, types.identifier(home.name))],
            types.stringLiteral(file),
          );
          // By its place the bundler knows an import. Without one, a package would come a second time, as `require` gets it.
          declaration.loc = line.node.loc;
          const [direct] = line.insertBefore(declaration);
          line.scope.registerDeclaration(direct);
        }
        if (!line.node.specifiers.length) line.remove();
      },
    },
  };
};
