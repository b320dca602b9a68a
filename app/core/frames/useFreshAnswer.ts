import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { AppStorage } from '../AppStorage';
import { useCurrent } from './useCurrent';

type Key = string | number | false | undefined;

interface Manner {
  /** Under this name the phone keeps the answer, and shows it at once the next time. */
  kept?: string;
}

/**
 * What the back end answers each time the page is shown; nothing is asked without a key. Until the
 * new answer comes, and when none does, the one before stays, but never under another key.
 */
export function useFreshAnswer<T>(key: Key, ask: () => Promise<T>, { kept }: Manner = {}) {
  const [answered, setAnswered] = useState<{ key: Key; value: T }>();
  const question = useCurrent(ask);
  const turn = useRef(0);

  useEffect(() => {
    if (!kept) return;
    AppStorage.getStore<{ key: Key; value: T }>(kept).then(
      before => before && setAnswered(newer => newer ?? before),
    );
  }, [kept]);

  const load = useCallback(async () => {
    const mine = ++turn.current;
    if (!key) return;
    try {
      const value = await question.current();
      if (mine !== turn.current) return;
      setAnswered({ key, value });
      if (kept) AppStorage.setStore(kept, { key, value });
    } catch {
      // The request core has told what the user must know.
    }
  }, [key, question, kept]);
  useFocusEffect(
    useCallback(() => {
      load();
    }, [load]),
  );

  return { value: answered?.key === key ? answered?.value : undefined, load };
}
