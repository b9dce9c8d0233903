const { createHash } = require('node:crypto');
const path = require('node:path');

const BROWSER_HALF = path.join(__dirname, 'commonFile.browser.js');

/**
 * In the browser build, code shared by two lazy modules goes into one common chunk, which the page would load at every
 * start and which grows with every feature. This removes the chunk from the page, and adds a short script that tells
 * `commonFile.browser.js` its URL and which lazy chunks do not need it.
 */
function takeOutOfPage(artifacts, graph) {
  const common = artifacts.find(
    ({ type, originFilename }) => type === 'js' && originFilename.endsWith('__common.js'),
  );
  if (!common) return artifacts;

  const shared = new Set(common.metadata.modulePaths);
  const usesShared = file =>
    [...graph.dependencies.get(file).dependencies.values()].some(
      ({ absolutePath, data }) => !data.data.asyncType && shared.has(absolutePath),
    );
  const notFor = artifacts
    .filter(
      ({ type, metadata }) => type === 'js' && metadata.isAsync && !metadata.modulePaths.some(usesShared),
    )
    .map(({ filename }) => `/${filename}`)
    .sort();

  const source = `globalThis.__commonFile=${JSON.stringify({ url: `/${common.filename}`, notFor })};`;
  const hash = createHash('md5').update(source).digest('hex');
  const signpost = {
    type: 'js',
    filename: `${path.posix.dirname(common.filename)}/__signpost-${hash}.js`,
    originFilename: '__signpost.js',
    metadata: { isAsync: false, requires: [], modulePaths: [], paths: {} },
    source,
  };

  common.metadata.isAsync = true;
  for (const { metadata } of artifacts)
    metadata.requires &&= metadata.requires.map(name =>
      name === common.filename ? signpost.filename : name,
    );
  return [...artifacts, signpost];
}

/** Changes a configuration of Metro so that browsers load the common file with the first `import()` that needs it. */
module.exports = function loadCommonFileOnDemand({ serializer, resolver, transformer }) {
  const serialize = serializer.customSerializer;
  // Expo recognises its serializer by the marks on the function, so ours carries them too.
  serializer.customSerializer = Object.assign(async (entry, preModules, graph, options) => {
    const bundle = await serialize(entry, preModules, graph, options);
    return bundle.artifacts ? { ...bundle, artifacts: takeOutOfPage(bundle.artifacts, graph) } : bundle;
  }, serialize);

  const resolve = resolver.resolveRequest;
  resolver.resolveRequest = (context, name, platform) =>
    platform === 'web' && name === transformer.asyncRequireModulePath
      ? { type: 'sourceFile', filePath: BROWSER_HALF }
      : (resolve ?? context.resolveRequest)(context, name, platform);
};
