import { useLatest } from '../../../core/frames/useLatest';
import { useStableHandlers } from '../../../core/frames/useStableHandlers';
import { confirm } from '../../../core/popups/dialogs';
import { ShownError } from '../../../core/ShownError';
import { applyChange } from './applyChange';
import { type LinesField, lineFields, resolveBound } from './fields';

/**
 * React keys of the lines. A changed line is a new object but keeps its key, because the user may be typing
 * in it.
 */
const keys = new WeakMap<object, number>();
let lastKey = 0;
function keyOf(line: object) {
  const key = keys.get(line) ?? ++lastKey;
  keys.set(line, key);
  return key;
}

export function useLines<V>(
  field: LinesField<V>,
  values: V,
  set: (changes: Partial<V>) => unknown,
) {
  const {
    key,
    newLine,
    pick,
    max = Number.POSITIVE_INFINITY,
    confirmRemoval,
    keepOne,
    replacesLast,
  } = field;
  const latest = useLatest((values[key] ?? []) as object[]);

  function setLines(lines: object[]) {
    latest.current = lines;
    return set({ [key]: lines } as Partial<V>);
  }
  async function pickLine(replaced?: object) {
    const lines = await pick?.(values, replaced);
    return lines && setLines(lines);
  }
  /** The latest version of the line: an upload may have changed it since the last render. */
  const latestOf = (line: object) =>
    latest.current.find(other => keyOf(other) === keyOf(line)) ?? line;
  const add = newLine
    ? () => setLines([...latest.current, newLine(values)])
    : pick && (() => pickLine());
  const actions = useStableHandlers({
    change(line: object, changes: object) {
      const getLine = () => latestOf(line);
      return applyChange(lineFields(field, values, getLine()), getLine, changes, changed => {
        keys.set(changed, keyOf(line));
        setLines(latest.current.map(other => (keyOf(other) === keyOf(line) ? changed : other)));
      });
    },
    pick: pickLine,
    async remove(line: object) {
      if (keepOne && latest.current.length < 2) throw new ShownError(keepOne);
      if (confirmRemoval && !(await confirm(confirmRemoval))) return;
      const remainingLines = latest.current.filter(other => keyOf(other) !== keyOf(line));
      return setLines(
        !remainingLines.length && replacesLast && newLine ? [newLine(values)] : remainingLines,
      );
    },
  });
  return {
    lines: latest.current,
    keyOf,
    actions,
    /** Adds a line. Undefined if no more are allowed. */
    addLine: latest.current.length < resolveBound(max, values) ? add : undefined,
  };
}

export type FormLineActions = ReturnType<typeof useLines>['actions'];
