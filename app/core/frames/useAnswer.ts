import { useCallback, useEffect, useRef, useState } from 'react';
import { AppStorage } from '../AppStorage';
import { failureMessage } from './failure';
import { useLatest } from './useLatest';
import { useOnShow } from './useOnShow';

interface AnswerState<T> {
  key: string;
  value?: T;
  failure?: string;
}

interface Manner {
  /**
   * Asks each time the page is shown. Until the new answer comes, and when none does, the one before
   * stays.
   */
  reloadOnShow?: boolean;
  /** Under this name the phone keeps the answer, and shows it at once the next time. */
  cacheKey?: string;
}

/** The answer that the phone has kept. */
function useKept<T>(name?: string) {
  const [kept, setKept] = useState<AnswerState<T>>();
  useEffect(() => {
    if (name) AppStorage.getStore<AnswerState<T>>(name).then(before => before && setKept(before));
  }, [name]);
  return kept;
}

/**
 * What the back end answers to a question. It is asked when the page is shown and whenever its key
 * changes, and after a failure again at the next showing; nothing is asked without a key. The answer
 * to an older question is never shown under a newer one.
 */
export function useAnswer<T>(
  key: string | number | false | undefined,
  question: () => Promise<T>,
  { reloadOnShow, cacheKey }: Manner = {},
) {
  const wanted = key === false || key === undefined ? '' : `${key}`;
  const [asked, setAsked] = useState<AnswerState<T>>({ key: '' });
  const before = useKept<T>(cacheKey);
  const turn = useRef(0);
  const running = useRef<Promise<T | undefined>>(undefined);
  /** The key of the newest question. */
  const latest = useRef('');

  const answered = asked.key === wanted;
  const failure = answered ? asked.failure : undefined;
  const now = useLatest({ question, known: answered && !failure && !reloadOnShow, asked });

  const reload = useCallback(async () => {
    const mine = ++turn.current;
    running.current = undefined;
    latest.current = wanted;
    if (!wanted) return;
    running.current = now.current.question().then(
      value => {
        if (mine === turn.current) {
          setAsked({ key: wanted, value });
          if (cacheKey) AppStorage.setStore(cacheKey, { key: wanted, value });
        }
        return value;
      },
      error => {
        const failure = failureMessage(error);
        if (mine === turn.current)
          setAsked(was => ({ ...(was.key === wanted && was), key: wanted, failure }));
        return undefined;
      },
    );
    await running.current;
  }, [wanted, cacheKey, now]);

  useOnShow(
    useCallback(() => {
      if (!now.current.known) return void reload();
      if (latest.current === wanted) return;
      // The key has changed back before the question about the other one was answered.
      turn.current++;
      latest.current = wanted;
      running.current = Promise.resolve(now.current.asked.value);
    }, [reload, now, wanted]),
  );

  const told = answered && 'value' in asked ? asked : before;
  const value = told?.key === wanted ? told.value : undefined;
  return {
    value: failure && !reloadOnShow ? undefined : value,
    failure,
    loading: !!wanted && !answered,
    reload,
    /** The answer to the newest question, once there is one; nothing when it has failed. */
    async settled() {
      let seen: typeof running.current;
      let answer: T | undefined;
      while (seen !== running.current) {
        seen = running.current;
        answer = await seen;
      }
      return answer;
    },
  };
}
