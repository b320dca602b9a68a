import { useSyncExternalStore } from 'react';
import { blockImpatientTap } from '../../core/kit/SecondTap';
import { outcome, UnknownResult } from '../../core/outcome';
import { confirm } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';

const changingKeys = new Set<unknown>();
/** The last change of a record that got no answer, and when it was sent. */
const doubtful = new Map<unknown, { name: string; since: number }>();
/**
 * Milliseconds after which each back end has finished a change. The record then shows whether it was made.
 */
const doubtDuration = 120_000;
const watchers = new Set<() => void>();

function watch(callback: () => void) {
  watchers.add(callback);
  return () => watchers.delete(callback);
}

/** Records are compared by their ids as texts, because several pages may have loaded the same record. */
const keysOf = (records: unknown) =>
  [records].flat().flatMap(record => {
    const { id } = (record ?? {}) as { id?: unknown };
    return id === undefined ? (record ?? []) : `${id}`;
  });

const isRunning = (keys: unknown[]) => keys.some(key => changingKeys.has(key));

/** Whether one of these records is being changed. */
export const useBusy = (records: unknown) =>
  useSyncExternalStore(watch, () => isRunning(keysOf(records)));

/**
 * Changes one or several records. Throws if one of them is already being changed. After an unknown result
 * it asks before the same change is sent again.
 */
export async function changeOnce<T>(records: unknown, name: string, work: () => T | Promise<T>) {
  const keys = keysOf(records);
  if (isRunning(keys)) throw new ShownError('正在提交，请稍候', 'info');
  function mark(method: 'add' | 'delete') {
    for (const key of keys) changingKeys[method](key);
    for (const callback of watchers) callback();
  }
  mark('add');
  try {
    const isRepetition = keys.some(key => {
      const lastChange = doubtful.get(key);
      return lastChange?.name === name && Date.now() - lastChange.since < doubtDuration;
    });
    if (isRepetition && !(await confirm(`上次“${name}”的结果未知，仍要再试一次吗？`)))
      throw new ShownError('', 'silent');
    const answer = await outcome(work);
    if (answer === false) return answer;
    for (const key of keys) doubtful.delete(key);
    blockImpatientTap();
    return answer;
  } catch (failure) {
    if (failure instanceof UnknownResult)
      for (const key of keys) doubtful.set(key, { name, since: Date.now() });
    throw failure;
  } finally {
    mark('delete');
  }
}
