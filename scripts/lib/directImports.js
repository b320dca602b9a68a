const { readFileSync, statSync } = require('node:fs');
const path = require('node:path');

/**
 * Pages import from the component library's index, and everybody from the common utilities. Taken
 * literally, each would then carry the whole library, and the first one opened would fetch it all.
 * So every name is imported from the file that defines it: Babel writes `ComponentLibrary?Button`, and
 * Metro finds the file.
 */
const libraries = {
  ComponentLibrary: path.resolve(__dirname, '../../app/ComponentLibrary.ts'),
  CommonUtils: path.resolve(__dirname, '../../app/core/CommonUtils.ts'),
};

/** Whether the import means this library, and not another module of the same name. */
function isLibrary(request, filename) {
  const index = libraries[path.basename(request)];
  const named = path.resolve(path.dirname(filename), request);
  return request.startsWith('.') && [`${named}.ts`, `${named}/index.ts`].includes(index);
}

const plugin = ({ types }) => ({
  visitor: {
    ImportDeclaration(declaration, { filename }) {
      const { source, specifiers, importKind } = declaration.node;
      if (importKind === 'type' || !isLibrary(source.value, filename)) return;
      if (!specifiers.every(types.isImportSpecifier)) return;
      declaration.replaceWithMultiple(
        specifiers
          .filter(specifier => specifier.importKind !== 'type')
          .map(specifier => {
            const from = types.stringLiteral(`${source.value}?${specifier.imported.name}`);
            return types.importDeclaration([specifier], from);
          }),
      );
    },
  },
});

const read = {};

/** Which module an index takes each name from. */
function readIndex(index) {
  const text = readFileSync(index, 'utf8');
  const files = new Map();
  // A name that is given only here has to come from here.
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

/** The module behind "…/ComponentLibrary?Button"; the index itself for a name that it makes up. */
function moduleOf(request) {
  const [, library, name] = /\/(\w+)\?(\w+)$/.exec(request) ?? [];
  const index = libraries[library];
  if (!index) return undefined;
  const at = statSync(index).mtimeMs;
  if (at !== read[library]?.at) read[library] = { at, files: readIndex(index) };
  return path.resolve(index, '..', read[library].files.get(name) ?? path.basename(index, '.ts'));
}

module.exports = { plugin, moduleOf };
