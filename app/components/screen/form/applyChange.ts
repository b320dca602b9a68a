import { Toast } from '../../../core/kit';
import { whileBusy } from '../../../core/kit/whileBusy';
import { confirm } from '../../../core/popups/dialogs';
import { isBlank } from '../check';
import { isSame } from '../isSame';
import { changedValues, type Field } from './fields';

/**
 * The question before another choice: that of its field, or one about removed lines, which may for instance
 * belong to one warehouse.
 */
function lossOf<V extends object>(fields: Field<V>[], values: V, changes: Partial<V>) {
  const choice = fields.find(
    ({ key, kind }) => key in changes && ['choice', 'chips', 'pick'].includes(kind),
  );
  if (!choice || isSame(changes[choice.key], values[choice.key])) return undefined;
  const next = changedValues(fields, values, changes);
  const question = choice.question?.(next, values);
  if (question) return question;
  const lostLines = fields.find(field => {
    if (field.kind !== 'lines' || field.key in changes) return false;
    const [lines = [], nextLines = []] = [values[field.key], next[field.key]] as unknown[][];
    return !nextLines.length && lines.some(line => !isSame(line, field.newLine?.(values)));
  });
  return lostLines && `重新选择${choice.label}会清空${lostLines.label}，是否继续？`;
}

/**
 * Passes the values after a change to `update`, with all that follows from it. If a changed field has a
 * `lookUp`, that is loaded first. The values are read again then, because an upload may have finished in
 * the meantime. Asks before a choice removes entered values.
 */
export function applyChange<V extends object>(
  fields: Field<V>[],
  getValues: () => V,
  changes: Partial<V>,
  update: (next: V) => void,
): unknown {
  const question = lossOf(fields, getValues(), changes);
  const apply = () => applyWithLookUps(fields, getValues, changes, update);
  return question ? confirm(question).then(isConfirmed => isConfirmed && apply()) : apply();
}

function applyWithLookUps<V extends object>(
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
