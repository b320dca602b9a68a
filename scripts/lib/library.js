const { readFileSync, statSync } = require('node:fs');
const path = require('node:path');

/**
 * Pages import from the component library's index. Taken literally, each would then carry the whole
 * library, and the first one opened would fetch it all. So every name is imported from the file that
 * defines it: Babel writes `components?Button`, and Metro finds the file.
 */
const library = path.resolve(__dirname, '../../app/components');

const plugin = ({ types }) => ({
  visitor: {
    ImportDeclaration(declaration, { filename }) {
      const { source, specifiers, importKind } = declaration.node;
      if (importKind === 'type' || !/^\.[./]*\/components$/.test(source.value)) return;
      if (path.resolve(path.dirname(filename), source.value) !== library) return;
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

const index = path.join(library, 'index.ts');
let read = { at: 0, files: new Map() };

/** Which module the index takes each name from. */
function readIndex() {
  const text = readFileSync(index, 'utf8');
  const files = new Map();
  // A name that is given only here has to come from here.
  for (const [, names, from] of text.matchAll(/^export \{([^}]+)\} from '(.+)';/gm))
    for (const name of names.split(',').map(part => part.trim()))
      if (/^\w+$/.test(name)) files.set(name, from);
  for (const [, from] of text.matchAll(/^export \* from '(.+)';/gm)) {
    const module = readFileSync(path.join(library, `${from}.ts`), 'utf8');
    for (const [, name] of module.matchAll(/^export (?:async )?(?:const|function) (\w+)/gm))
      files.set(name, from);
  }
  return files;
}

/** The module behind "…/components?Button"; the index itself for a name that it makes up. */
function moduleOf(request) {
  const [, name] = /\/components\?(\w+)$/.exec(request) ?? [];
  if (!name) return undefined;
  const at = statSync(index).mtimeMs;
  if (at !== read.at) read = { at, files: readIndex() };
  return path.resolve(library, read.files.get(name) ?? 'index');
}

module.exports = { plugin, moduleOf };
