import { Toast } from '../../../core/kit';
import { whileBusy } from '../../../core/kit/whileBusy';
import { isBlank } from '../check';
import { isSame } from '../isSame';
import { changedValues, type Field } from './fields';

/**
 * Passes the values after a change to `update`, with all that follows from it. If a changed field has a
 * `lookUp`, that is loaded first. The values are read again then, because an upload may have finished in
 * the meantime.
 */
export function applyChange<V extends object>(
  fields: Field<V>[],
  getValues: () => V,
  changes: Partial<V>,
  update: (next: V) => void,
): unknown {
  const values = getValues();
  const next = changedValues(fields, values, changes);
  const changedFields = fields.filter(({ key }) => !isSame(next[key], values[key]));
  for (const { warn } of changedFields) {
    const warning = warn?.(next);
    if (warning) Toast.fail(warning);
  }
  const lookUps = changedFields.flatMap(({ key, lookUp }) =>
    lookUp && !isBlank(next[key]) ? [lookUp(next)] : [],
  );
  if (!lookUps.length) return update(next);
  return whileBusy(Promise.all(lookUps)).then(results =>
    update(
      changedValues(
        fields,
        changedValues(fields, getValues(), changes),
        Object.assign({}, ...results),
      ),
    ),
  );
}
