const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
const { moduleOf } = require('./scripts/lib/directImports');

const config = getDefaultConfig(__dirname);

// The phones' chart page contains these files as a text (`?script`). Metro doesn't notice their changes.
const inlined = [
  'app/components/chart/library.ts',
  'app/components/chart/page.ts',
  'node_modules/echarts/package.json',
  // Rewrites imports.
  'scripts/lib/directImports.js',
];
const hash = createHash('md5');
for (const file of inlined) hash.update(readFileSync(`${__dirname}/${file}`));
// Settings are compiled into the code, so the cache is only valid for the same settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
hash.update(JSON.stringify(settings.sort()));
config.cacheVersion = hash.digest('hex');

// Metro bundles the file that tslib offers for imports as an empty module, and no chart would be drawn.
const tslib = { type: 'sourceFile', filePath: `${__dirname}/node_modules/tslib/tslib.es6.js` };
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'tslib' ? tslib : context.resolveRequest(context, moduleOf(name) ?? name, platform);

// Modules are evaluated when they are first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.transformer.asyncRequireModulePath = `${__dirname}/app/platform/importPart.ts`;

module.exports = config;
