const { readFileSync } = require('node:fs');
const path = require('node:path');

const PREFIX = 'LUMACOR_';

/** The calls by which `app/buildSettings.ts` declares a setting. A line there is all that a new one needs. */
const DECLARATION = /\b(service|setting|optional)\(\s*'(\w+)'/g;

/** Read elsewhere: other contracts for the marketplace, and the launch code of a browser. */
const FURTHER_NAMES = /^((MAIN|TEST)_[A-Z\d]+_ADDRESS|LAUNCH_CODE)$/;

function declaredSettings() {
  const source = readFileSync(path.join(__dirname, '..', 'app', 'buildSettings.ts'), 'utf8');
  return [...source.matchAll(DECLARATION)].map(([, kind, name]) => ({ name, isNeeded: kind !== 'optional' }));
}

/**
 * What a build takes from the environment. Whoever has the app can read `given`, so it holds known settings only:
 * the passwords of the signing key begin with `LUMACOR_` too.
 *
 * @param {Record<string, string | undefined>} env
 */
module.exports = function settingsOfBuild(env = process.env) {
  const isRelease = env.LUMACOR_RELEASE === 'true';
  const declared = declaredSettings();
  const isKnown = name =>
    declared.some(setting => setting.name === name) ||
    FURTHER_NAMES.test(name) ||
    (name === 'WORLD_URL' && !isRelease);

  const given = Object.fromEntries(
    Object.keys(env)
      .filter(variable => variable.startsWith(PREFIX))
      .sort()
      .map(variable => [variable.slice(PREFIX.length), env[variable]])
      .filter(([name]) => isKnown(name)),
  );
  const lacking = declared.filter(({ name, isNeeded }) => isNeeded && !given[name]).map(({ name }) => name);
  return { isRelease, given, lacking };
};
