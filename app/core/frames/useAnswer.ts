import { useCallback, useEffect, useRef, useState } from 'react';
import { failureMessage } from './failure';
import { useCurrent } from './useCurrent';

interface Asked<T> {
  key: string;
  value?: T;
  failure?: string;
}

/**
 * What the back end answers to a question, asked anew whenever its key changes; nothing is asked
 * without a key. The answer to an older question is never shown under a newer one.
 */
export function useAnswer<T>(key: string | number | false | undefined, question: () => Promise<T>) {
  const wanted = key === false || key === undefined ? '' : `${key}`;
  const [asked, setAsked] = useState<Asked<T>>({ key: '' });
  const turn = useRef(0);
  const running = useRef<Promise<T | undefined>>(undefined);
  const ask = useCurrent(question);

  const reload = useCallback(async () => {
    const mine = ++turn.current;
    running.current = undefined;
    if (!wanted) return;
    const tell = (answer: Omit<Asked<T>, 'key'>) =>
      mine === turn.current && setAsked({ key: wanted, ...answer });
    running.current = ask.current().then(
      value => {
        tell({ value });
        return value;
      },
      error => void tell({ failure: failureMessage(error) }),
    );
    await running.current;
  }, [wanted, ask]);

  useEffect(() => {
    reload();
    return () => {
      turn.current++;
    };
  }, [reload]);

  const answered = asked.key === wanted;
  return {
    value: answered ? asked.value : undefined,
    failure: answered ? asked.failure : undefined,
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
