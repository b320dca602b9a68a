import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useCurrent } from './useCurrent';

/**
 * What the back end answers each time the page is shown; nothing is asked without a key. Until the
 * new answer comes, and when none does, the one before stays, but never under another key.
 */
export function useFreshAnswer<T>(key: string | number | false | undefined, ask: () => Promise<T>) {
  const [answered, setAnswered] = useState<{ key: typeof key; value: T }>();
  const question = useCurrent(ask);
  const turn = useRef(0);

  const load = useCallback(async () => {
    const mine = ++turn.current;
    if (!key) return;
    try {
      const value = await question.current();
      if (mine === turn.current) setAnswered({ key, value });
    } catch {
      // The request core has told what the user must know.
    }
  }, [key, question]);
  useFocusEffect(
    useCallback(() => {
      load();
    }, [load]),
  );

  return { value: answered?.key === key ? answered?.value : undefined, load };
}
