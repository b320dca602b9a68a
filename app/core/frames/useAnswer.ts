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

interface Options {
  /** Loads whenever the page is shown. The previous answer stays until there is a new one. */
  reloadOnShow?: boolean;
  /** Stores the answer on the phone under this name, and shows it at once the next time. */
  cacheKey?: string;
}

function useStoredAnswer<T>(name?: string) {
  const [stored, setStored] = useState<AnswerState<T>>();
  useEffect(() => {
    if (name) AppStorage.getStore<AnswerState<T>>(name).then(answer => answer && setStored(answer));
  }, [name]);
  return stored;
}

/**
 * Loads something when the page is shown, and whenever `key` changes. Without a key nothing is loaded.
 * After a failure it loads again when the page is shown next. Late answers for another key are ignored.
 */
export function useAnswer<T>(
  key: string | number | false | undefined,
  load: () => Promise<T>,
  { reloadOnShow, cacheKey }: Options = {},
) {
  const currentKey = key === false || key === undefined ? '' : `${key}`;
  const [state, setState] = useState<AnswerState<T>>({ key: '' });
  const storedAnswer = useStoredAnswer<T>(cacheKey);
  const lastRequest = useRef(0);
  const runningRequest = useRef<Promise<T | undefined>>(undefined);
  const latestKey = useRef('');

  const isAnswered = state.key === currentKey;
  const failure = isAnswered ? state.failure : undefined;
  const latest = useLatest({
    load,
    isLoaded: isAnswered && !failure && !reloadOnShow,
    state,
  });

  const reload = useCallback(async () => {
    const request = ++lastRequest.current;
    runningRequest.current = undefined;
    latestKey.current = currentKey;
    if (!currentKey) return;
    runningRequest.current = latest.current.load().then(
      value => {
        if (request === lastRequest.current) {
          setState({ key: currentKey, value });
          if (cacheKey) AppStorage.setStore(cacheKey, { key: currentKey, value });
        }
        return value;
      },
      error => {
        const failure = failureMessage(error);
        if (request === lastRequest.current)
          setState(previous => ({
            ...(previous.key === currentKey && previous),
            key: currentKey,
            failure,
          }));
        return undefined;
      },
    );
    await runningRequest.current;
  }, [currentKey, cacheKey, latest]);

  useOnShow(
    useCallback(() => {
      if (!latest.current.isLoaded) return void reload();
      if (latestKey.current === currentKey) return;
      // The key has changed back before the request for the other key was answered.
      lastRequest.current++;
      latestKey.current = currentKey;
      runningRequest.current = Promise.resolve(latest.current.state.value);
    }, [reload, latest, currentKey]),
  );

  const shownState = isAnswered && 'value' in state ? state : storedAnswer;
  const value = shownState?.key === currentKey ? shownState.value : undefined;
  return {
    value: failure && !reloadOnShow ? undefined : value,
    failure,
    loading: !!currentKey && !isAnswered,
    reload,
    /** Waits for the latest request. Returns its answer, or undefined if it failed. */
    async settled() {
      let awaitedRequest: typeof runningRequest.current;
      let answer: T | undefined;
      while (awaitedRequest !== runningRequest.current) {
        awaitedRequest = runningRequest.current;
        answer = await awaitedRequest;
      }
      return answer;
    },
  };
}
