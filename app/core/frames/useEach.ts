import { useEffect, useRef, useState } from 'react';
import { useCurrent } from './useCurrent';

type Question = () => Promise<unknown>;

/** Phones have five or six lines to a back end, and what the user does meanwhile needs some. */
const atOnce = 3;
let running = 0;
let waiting: Question[] = [];

async function next() {
  const question = waiting.shift();
  if (!question) return;
  running += 1;
  await question().catch(() => {});
  running -= 1;
  next();
}

/** The newest ones go first: they belong to the page in front. */
function queue(questions: Question[]) {
  waiting = [...questions, ...waiting];
  while (running < atOnce && waiting.length) next();
}

/**
 * What the back end answers about each of several things. It is asked about each once, a few at a
 * time, while the page is in use already.
 */
export function useEach<Thing, T>(
  things: Thing[],
  keyOf: (thing: Thing) => string | number,
  question: (thing: Thing) => Promise<T>,
) {
  const [answers, setAnswers] = useState<Record<string, T>>({});
  const asked = useRef(new Map<string, Promise<T>>()).current;
  const ask = useCurrent(question);

  function answerTo(thing: Thing): Promise<T> {
    const key = `${keyOf(thing)}`;
    const known = asked.get(key);
    if (known) return known;
    const answer = ask.current(thing).then(value => {
      setAnswers(now => ({ ...now, [key]: value }));
      return value;
    });
    asked.set(key, answer);
    // Whoever needs it later asks again.
    answer.catch(() => asked.delete(key));
    return answer;
  }

  useEffect(() => {
    let wanted = true;
    queue(things.map(thing => async () => wanted && answerTo(thing)));
    return () => {
      wanted = false;
    };
  }, [things.map(keyOf).join()]);

  return {
    answers,
    /** Waits for all of them, and for nothing else; fails when one can't be had. */
    complete: async (): Promise<Record<string, T>> =>
      Object.fromEntries(
        await Promise.all(things.map(async thing => [keyOf(thing), await answerTo(thing)])),
      ),
  };
}
