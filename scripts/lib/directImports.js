const { readFileSync, statSync } = require('node:fs');
const path = require('node:path');

/**
 * Many files import from these two indexes. Each would load everything that the index exports, so every name
 * is imported from the file that defines it: Babel turns the import of `Button` from `ComponentLibrary` into
 * one from `ComponentLibrary?Button`, and Metro resolves this to the file.
 */
const indexFiles = {
  ComponentLibrary: path.resolve(__dirname, '../../app/ComponentLibrary.ts'),
  CommonUtils: path.resolve(__dirname, '../../app/core/CommonUtils.ts'),
};

/** Whether the import is from one of the indexes, and not from another module with the same name. */
function isIndexImport(request, filename) {
  const index = indexFiles[path.basename(request)];
  const file = path.resolve(path.dirname(filename), request);
  return request.startsWith('.') && [`${file}.ts`, `${file}/index.ts`].includes(index);
}

const plugin = ({ types }) => ({
  visitor: {
    ImportDeclaration(declaration, { filename }) {
      const { source: importPath, specifiers, importKind } = declaration.node;
      if (importKind === 'type' || !isIndexImport(importPath.value, filename)) return;
      if (!specifiers.every(types.isImportSpecifier)) return;
      declaration.replaceWithMultiple(
        specifiers
          .filter(specifier => specifier.importKind !== 'type')
          .map(specifier => {
            const source = types.stringLiteral(`${importPath.value}?${specifier.imported.name}`);
            return types.importDeclaration([specifier], source);
          }),
      );
    },
  },
});

const cache = {};

/** Maps each name that an index exports to the module that it comes from. */
function readIndex(index) {
  const text = readFileSync(index, 'utf8');
  const files = new Map();
  // Renamed exports (`a as b`) only exist in the index.
  for (const [, names, from] of text.matchAll(/^export \{([^}]+)\} from '(.+)';/gm))
    for (const name of names.split(',').map(part => part.trim()))
      if (/^\w+$/.test(name)) files.set(name, from);
  for (const [, from] of text.matchAll(/^export \* from '(.+)';/gm)) {
    const module = readFileSync(path.resolve(index, `../${from}.ts`), 'utf8');
    for (const [, name] of module.matchAll(/^export (?:async )?(?:const|function) (\w+)/gm))
      files.set(name, from);
  }
  return files;
}

/** The module for "…/ComponentLibrary?Button". For names that the index defines itself, it is the index. */
function moduleOf(request) {
  const [, library, name] = /\/(\w+)\?(\w+)$/.exec(request) ?? [];
  const index = indexFiles[library];
  if (!index) return undefined;
  const modifiedAt = statSync(index).mtimeMs;
  if (modifiedAt !== cache[library]?.modifiedAt)
    cache[library] = { modifiedAt, files: readIndex(index) };
  return path.resolve(index, '..', cache[library].files.get(name) ?? path.basename(index, '.ts'));
}

module.exports = { plugin, moduleOf };
