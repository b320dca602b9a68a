const path = require('node:path');
const { buildSync } = require('esbuild');

/**
 * `import script from './page?script'` returns a module and everything it imports as the text of one script,
 * for pages that the app shows in a web view.
 */
module.exports = ({ types }) => ({
  visitor: {
    ImportDeclaration(declaration, { filename }) {
      const { source, specifiers } = declaration.node;
      if (!source.value.endsWith('?script')) return;
      const { outputFiles } = buildSync({
        entryPoints: [
          path.resolve(path.dirname(filename), source.value.slice(0, -'?script'.length)),
        ],
        bundle: true,
        minify: true,
        write: false,
        // The web views of phones that were never updated only know the JavaScript of 2015.
        target: 'es2015',
        define: { 'process.env.NODE_ENV': '"production"' },
      });
      const text = types.stringLiteral(outputFiles[0].text);
      declaration.replaceWith(
        types.variableDeclaration('const', [
          types.variableDeclarator(types.identifier(specifiers[0].local.name), text),
        ]),
      );
    },
  },
});
