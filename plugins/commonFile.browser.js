const importModule = require('expo/src/async-require/asyncRequireModule');

/**
 * What every `import()` of the browser build is compiled to. A module that runs before the common file is there fails
 * for good, so whatever needs that file waits for it here. See `commonFile.js`.
 */
function importAfterCommonFile(id, paths, name) {
  const run = () => importModule(id, paths, name);
  const common = globalThis.__commonFile;
  const ownFile = paths?.[id];
  // The development server makes no common file.
  if (!common || common.notFor.includes(ownFile)) return run();

  if (!ownFile) {
    try {
      return run();
    } catch {
      // A module that has no file of its own and is not in the entry lies in the common file itself.
    }
  }
  // The loader fetches each file once and forgets a failure, so that the next import tries again.
  const load = globalThis[`${globalThis.__METRO_GLOBAL_PREFIX__ ?? ''}__loadBundleAsync`];
  return Promise.all([load(common.url), ownFile && load(ownFile)]).then(run);
}

module.exports = Object.assign(importAfterCommonFile, importModule);
