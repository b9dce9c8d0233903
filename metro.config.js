const { readFileSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Other builds come and go in `.build` while this one looks through the project's files.
const builds = path.join(__dirname, '.build').replace(/\W/g, '\\$&');
config.resolver.blockList = [...config.resolver.blockList, new RegExp(`^${builds}([\\\\/]|$)`)];

// The settings of a build end up inside a module. Without this, the next build with other ones would take that
// module from the cache, old settings included.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('LUMACOR_'))
  .sort();
// So do the paths that our plugin for imports finds in the installed packages.
const files = ['app.config.ts', 'plugins/importDirectly.js', 'node_modules/viem/package.json'];
config.cacheVersion = JSON.stringify([
  settings,
  files.map(file => readFileSync(`${__dirname}/${file}`, 'utf8')),
]);

// What is there for developers is not even part of a build for real use.
if (process.env.LUMACOR_RELEASE === 'true')
  config.resolver.resolveRequest = (context, name, platform) =>
    /\/(showcase\/Showcase|start\/testDoors)$/.test(name)
      ? { type: 'empty' }
      : context.resolveRequest(context, name, platform);

module.exports = config;
