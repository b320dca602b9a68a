const { plugin: directImports } = require('./scripts/lib/directImports');

module.exports = api => {
  const plugins = ['./scripts/lib/inlineScript.js'];
  // Tests import from the index files directly, and replace `import()` by `require`.
  plugins.push(api.env('test') ? '@babel/plugin-transform-dynamic-import' : directImports);
  return { presets: ['babel-preset-expo'], plugins };
};
