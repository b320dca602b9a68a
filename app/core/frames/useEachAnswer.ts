import { useCallback, useEffect, useRef, useState } from 'react';
import { inBackground } from '../request/requestQueue';
import { useLatest } from './useLatest';
import { useOnShow } from './useOnShow';

/**
 * The back end's answers about each of several things. Each is asked for once, a few at a time, while the
 * page is already in use; failed ones are asked for again when the page is next shown.
 */
export function useEachAnswer<Thing, T>(
  things: Thing[],
  keyOf: (thing: Thing) => string | number,
  question: (thing: Thing) => Promise<T>,
  queue = inBackground,
) {
  const [answers, setAnswers] = useState<Record<string, T>>({});
  const asked = useRef(new Map<string, Promise<T>>()).current;
  const turn = useRef(0);
  const ask = useLatest(question);

  function answerTo(thing: Thing): Promise<T> {
    const key = `${keyOf(thing)}`;
    const known = asked.get(key);
    if (known) return known;
    const answer = ask.current(thing).then(value => {
      setAnswers(now => ({ ...now, [key]: value }));
      return value;
    });
    asked.set(key, answer);
    // It is asked for again when it is next needed.
    answer.catch(() => asked.delete(key));
    return answer;
  }

  useOnShow(
    // biome-ignore lint/correctness/useExhaustiveDependencies: it asks again when other things are shown, not at each draw
    useCallback(() => {
      const mine = ++turn.current;
      const left = things.filter(thing => !asked.has(`${keyOf(thing)}`));
      queue(...left.map(thing => async () => mine === turn.current && answerTo(thing)));
    }, [things.map(keyOf).join()]),
  );
  useEffect(
    () => () => {
      turn.current++;
    },
    [],
  );

  return {
    answers,
    /** Waits for the answers about all things; those that failed are missing. */
    async complete(): Promise<Record<string, T>> {
      const asked = things.map(async thing => [[keyOf(thing), await answerTo(thing)]] as const);
      const known = await Promise.all(asked.map(answer => answer.catch(() => [])));
      return Object.fromEntries(known.flat());
    },
  };
}
