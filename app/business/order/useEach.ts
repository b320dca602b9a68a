import { useEffect, useRef, useState } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';

/** What the back end answers about each of several things; it is asked about each once. */
export function useEach<T>(keys: string[], question: (key: string) => Promise<T>) {
  const [answers, setAnswers] = useState<Record<string, T>>({});
  const asked = useRef(new Map<string, Promise<T>>()).current;
  const ask = useCurrent(question);

  function answerTo(key: string): Promise<T> {
    const known = asked.get(key);
    if (known) return known;
    const answer = ask.current(key).then(value => {
      setAnswers(now => ({ ...now, [key]: value }));
      return value;
    });
    asked.set(key, answer);
    // Whoever needs it later asks again.
    answer.catch(() => asked.delete(key));
    return answer;
  }

  const all = keys.join();
  useEffect(() => {
    for (const key of all.split(',').filter(Boolean)) answerTo(key).catch(() => {});
  }, [all]);

  return {
    answers,
    /** Waits for all of them; fails when one can't be had. */
    complete: async (): Promise<Record<string, T>> =>
      Object.fromEntries(await Promise.all(keys.map(async key => [key, await answerTo(key)]))),
  };
}
