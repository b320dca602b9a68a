import { useCallback, useEffect, useRef, useState } from 'react';
import { inBackground } from '../request/requestQueue';
import { useLatest } from './useLatest';
import { useOnShow } from './useOnShow';

/**
 * Loads an answer for each of several things, in the background and a few at a time. Those that failed are
 * loaded again when the page is shown next.
 */
export function useEachAnswer<Thing, T>(
  things: Thing[],
  keyOf: (thing: Thing) => string | number,
  load: (thing: Thing) => Promise<T>,
  queue = inBackground,
) {
  const [answers, setAnswers] = useState<Record<string, T>>({});
  const requests = useRef(new Map<string, Promise<T>>()).current;
  const lastRun = useRef(0);
  const latestLoad = useLatest(load);

  function answerTo(thing: Thing): Promise<T> {
    const key = `${keyOf(thing)}`;
    const runningRequest = requests.get(key);
    if (runningRequest) return runningRequest;
    const answer = latestLoad.current(thing).then(value => {
      setAnswers(previous => ({ ...previous, [key]: value }));
      return value;
    });
    requests.set(key, answer);
    // After a failure, the next call loads it again.
    answer.catch(() => requests.delete(key));
    return answer;
  }

  useOnShow(
    // biome-ignore lint/correctness/useExhaustiveDependencies: `things` is a new list at each render, so only its keys are compared
    useCallback(() => {
      const run = ++lastRun.current;
      const missingThings = things.filter(thing => !requests.has(`${keyOf(thing)}`));
      queue(...missingThings.map(thing => async () => run === lastRun.current && answerTo(thing)));
    }, [things.map(keyOf).join()]),
  );
  useEffect(
    () => () => {
      lastRun.current++;
    },
    [],
  );

  return {
    answers,
    /** Waits for the answers for all things. Those that failed are missing. */
    async complete(): Promise<Record<string, T>> {
      const entries = things.map(async thing => [[keyOf(thing), await answerTo(thing)]] as const);
      const loadedEntries = await Promise.all(entries.map(answer => answer.catch(() => [])));
      return Object.fromEntries(loadedEntries.flat());
    },
  };
}
