const { mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const root = path.join(__dirname, '..');
const FILE = 'licences.txt';
const IS_LICENCE = /^(licen[cs]e|copying|notice)\b/i;

const textsIn = folder =>
  readdirSync(folder, { withFileTypes: true })
    .filter(file => file.isFile() && IS_LICENCE.test(file.name))
    .map(({ name }) => readFileSync(path.join(folder, name), 'utf8').trim());

/** The licences of our font and of all packages but those for development, each text once. */
function licences() {
  const holders = new Map();
  const add = (holder, texts) =>
    texts.forEach(text => holders.set(text, [...(holders.get(text) ?? []), holder]));
  add('AppSans', textsIn(path.join(root, 'app', 'fonts')));

  const installed = path.join(root, 'node_modules', '.package-lock.json');
  for (const [folder, entry] of Object.entries(JSON.parse(readFileSync(installed, 'utf8')).packages)) {
    if (entry.dev) continue;
    const texts = textsIn(path.join(root, folder));
    const name = folder.split('node_modules/').at(-1);
    add(`${name} ${entry.version}`, texts.length ? texts : [`(Names its licence only: ${entry.license})`]);
  }
  return [...holders]
    .map(([text, names]) => `${names.join(', ')}\n\n${text}\n`)
    .join(`\n${'='.repeat(80)}\n\n`);
}

const writeLicences = folder => {
  mkdirSync(folder, { recursive: true });
  writeFileSync(path.join(folder, FILE), licences());
};

/** Puts the licences beside the app's own assets. */
module.exports = config =>
  withDangerousMod(config, [
    'android',
    mod => {
      writeLicences(path.join(mod.modRequest.platformProjectRoot, 'app', 'src', 'main', 'assets'));
      return mod;
    },
  ]);
module.exports.writeLicences = writeLicences;
