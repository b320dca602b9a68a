import { useLatest } from '../../../core/frames/useLatest';
import { useStableHandlers } from '../../../core/frames/useStableHandlers';
import { confirm } from '../../../core/popups/dialogs';
import { ShownError } from '../../../core/ShownError';
import { applyChange } from './applyChange';
import { boundIn, type LinesField, lineFields } from './fields';

/** A changed line is a new object, but keeps its key: the user may be typing into it. */
const keys = new WeakMap<object, number>();
let known = 0;
function keyOf(line: object) {
  const key = keys.get(line) ?? ++known;
  keys.set(line, key);
  return key;
}

/** The lines of a form, and what can be done with them. */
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
  const now = useLatest((values[key] ?? []) as object[]);

  function put(lines: object[]) {
    now.current = lines;
    return set({ [key]: lines } as Partial<V>);
  }
  async function choose(instead?: object) {
    const lines = await pick?.(values, instead);
    return lines && put(lines);
  }
  /** The line with its latest changes: a picture may have arrived since the last draw. */
  const newest = (line: object) => now.current.find(other => keyOf(other) === keyOf(line)) ?? line;
  const add = newLine ? () => put([...now.current, newLine(values)]) : pick && (() => choose());
  const on = useStableHandlers({
    change(line: object, changes: object) {
      const known = () => newest(line);
      return applyChange(lineFields(field, values, known()), known, changes, after => {
        keys.set(after, keyOf(line));
        put(now.current.map(other => (keyOf(other) === keyOf(line) ? after : other)));
      });
    },
    choose,
    async remove(line: object) {
      if (keepOne && now.current.length < 2) throw new ShownError(keepOne);
      if (confirmRemoval && !(await confirm(confirmRemoval))) return;
      const left = now.current.filter(other => keyOf(other) !== keyOf(line));
      return put(!left.length && replacesLast && newLine ? [newLine(values)] : left);
    },
  });
  return {
    lines: now.current,
    keyOf,
    on,
    /** Undefined once there are as many lines as allowed. */
    more: now.current.length < boundIn(max, values) ? add : undefined,
  };
}

export type FormLineActions = ReturnType<typeof useLines>['on'];
