import { Toast } from '../../../core/kit';
import { whileBusy } from '../../../core/kit/whileBusy';
import { isBlank } from '../check';
import { isSame } from '../isSame';
import { changedValues, type Field } from './fields';

/**
 * Hands on the newest values after a change; where something must be asked for it, once that has come:
 * a photo may arrive in the meantime.
 */
export function applyChange<V extends object>(
  fields: Field<V>[],
  newest: () => V,
  changes: Partial<V>,
  put: (after: V) => void,
): unknown {
  const values = newest();
  const after = changedValues(fields, values, changes);
  const touched = fields.filter(({ key }) => !isSame(after[key], values[key]));
  for (const { warn } of touched) {
    const warning = warn?.(after);
    if (warning) Toast.fail(warning);
  }
  const asked = touched.flatMap(({ key, lookUp }) =>
    lookUp && !isBlank(after[key]) ? [lookUp(after)] : [],
  );
  if (!asked.length) return put(after);
  return whileBusy(Promise.all(asked)).then(brought =>
    put(
      changedValues(
        fields,
        changedValues(fields, newest(), changes),
        Object.assign({}, ...brought),
      ),
    ),
  );
}
