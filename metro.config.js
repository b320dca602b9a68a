const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
const { moduleOf } = require('./scripts/lib/directImports');

const config = getDefaultConfig(__dirname);

// The phones' chart page holds these as one text, whose changes Metro doesn't see by itself.
const inlined = [
  'app/components/chart/library.ts',
  'app/components/chart/page.ts',
  'node_modules/echarts/package.json',
  // How imports are written anew, too.
  'scripts/lib/directImports.js',
];
const hash = createHash('md5');
for (const file of inlined) hash.update(readFileSync(`${__dirname}/${file}`));
// Settings are written into the code, so what was made with other settings is made again.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
hash.update(JSON.stringify(settings.sort()));
config.cacheVersion = hash.digest('hex');

// The file that tslib offers for imports holds nothing once Metro has bundled it: no chart would be drawn.
const tslib = { type: 'sourceFile', filePath: `${__dirname}/node_modules/tslib/tslib.es6.js` };
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'tslib' ? tslib : context.resolveRequest(context, moduleOf(name) ?? name, platform);

// Code runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.transformer.asyncRequireModulePath = `${__dirname}/app/platform/importPart.ts`;

module.exports = config;
