import { useSyncExternalStore } from 'react';
import { outcome, UnknownResult } from '../../core/outcome';
import { confirm } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';

/** The records that something is changing now. */
const running = new Set<unknown>();
/** What was last done with a record without an answer, and when. */
const doubtful = new Map<unknown, { name: string; since: number }>();
/** No back end works on a change for longer: after that the record shows whether it was made. */
const doubt = 120_000;
const watchers = new Set<() => void>();

function watch(changed: () => void) {
  watchers.add(changed);
  return () => watchers.delete(changed);
}

/** Records are compared by their ids, as texts: the same one may have been loaded by several pages. */
const keysOf = (records: unknown) =>
  [records].flat().flatMap(record => {
    const { id } = (record ?? {}) as { id?: unknown };
    return id === undefined ? (record ?? []) : `${id}`;
  });

const isRunning = (keys: unknown[]) => keys.some(key => running.has(key));

/** Whether something is changing a record, or one of several. */
export const useBusy = (records: unknown) =>
  useSyncExternalStore(watch, () => isRunning(keysOf(records)));

/**
 * Changes one or several records. No second change of the same record starts before the first has ended.
 * After a lost answer the user is asked before the same change is sent again.
 */
export async function changeOnce<T>(records: unknown, name: string, work: () => T | Promise<T>) {
  const keys = keysOf(records);
  if (isRunning(keys)) throw new ShownError('正在提交，请稍候', 'info');
  function mark(how: 'add' | 'delete') {
    for (const key of keys) running[how](key);
    for (const changed of watchers) changed();
  }
  mark('add');
  try {
    const again = keys.some(key => {
      const last = doubtful.get(key);
      return last?.name === name && Date.now() - last.since < doubt;
    });
    if (again && !(await confirm(`上次“${name}”的结果未知，仍要再试一次吗？`)))
      throw new ShownError('', 'silent');
    const answer = await outcome(work);
    if (answer !== false) for (const key of keys) doubtful.delete(key);
    return answer;
  } catch (failure) {
    if (failure instanceof UnknownResult)
      for (const key of keys) doubtful.set(key, { name, since: Date.now() });
    throw failure;
  } finally {
    mark('delete');
  }
}
