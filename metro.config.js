const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The phones' chart page holds these as one text, whose changes Metro doesn't see by itself.
const inlined = [
  'app/components/chart/library.ts',
  'app/components/chart/page.ts',
  'node_modules/echarts/package.json',
];
const hash = createHash('md5');
for (const file of inlined) hash.update(readFileSync(`${__dirname}/${file}`));
config.cacheVersion = hash.digest('hex');

module.exports = config;
