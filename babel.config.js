const { plugin: library } = require('./scripts/lib/directImports');

module.exports = api => {
  const plugins = ['./scripts/lib/inlineScript.js'];
  // Tests load the libraries' indexes as they stand, and all code from files.
  plugins.push(api.env('test') ? '@babel/plugin-transform-dynamic-import' : library);
  return { presets: ['babel-preset-expo'], plugins };
};
