const { readFileSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const loadCommonFileOnDemand = require('./plugins/commonFile');
const leaveOutOfRelease = require('./plugins/leaveOutOfRelease');
const settingsOfBuild = require('./plugins/settingsOfBuild');

const config = getDefaultConfig(__dirname);

// Other builds come and go in `.build` while this one looks through the project's files.
const builds = path.join(__dirname, '.build').replace(/\W/g, '\\$&');
config.resolver.blockList = [...config.resolver.blockList, new RegExp(`^${builds}([\\\\/]|$)`)];

// The settings of a build end up inside a module. Without this, the next build with other ones would take that
// module from the cache, old settings included.
const settings = settingsOfBuild();
// So do the paths that our plugin for imports finds in the installed packages.
const files = ['app.config.ts', 'plugins/importDirectly.js', 'node_modules/viem/package.json'];
config.cacheVersion = JSON.stringify([
  settings.given,
  files.map(file => readFileSync(`${__dirname}/${file}`, 'utf8')),
]);

// A module is evaluated when one of its exports is first used, not when its importer is, so that the start pays only
// for what the first screen needs. An import without names (`import './globals'`) still runs at once and in order.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// Written as escapes, each Japanese character would take six bytes instead of three.
config.transformer.minifierConfig.output.ascii_only = false;

// A whole CSS parser, which the QR package wants for logos inside a code. Ours have none.
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'react-native-svg/css' ? { type: 'empty' } : context.resolveRequest(context, name, platform);

leaveOutOfRelease(config, settings);
loadCommonFileOnDemand(config);

module.exports = config;
