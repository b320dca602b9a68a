const { plugin: library } = require('./scripts/lib/library');

module.exports = api => {
  const plugins = ['./scripts/lib/inlineScript.js'];
  // Tests load the library's index as it stands.
  if (!api.env('test')) plugins.push(library);
  return { presets: ['babel-preset-expo'], plugins };
};
