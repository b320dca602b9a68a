import { useEffect, useRef, useState } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';
import { Toast } from '../../core/kit';
import type { Answer } from '../../core/request';
import { useStoreState } from '../../core/store';

interface Question<Figures> {
  /** Whose figures they are: a store's code. They never stand under another one. */
  about?: string;
  ask: () => Promise<Answer>;
  /** The card's record in the answer. */
  pick: (answer: Answer) => Figures | undefined;
  /** A refused question takes away what was shown before; otherwise that stays. */
  strict?: boolean;
}

/** The figures of one card, asked for once somebody is signed in. */
export function useFigures<Figures>(question: Question<Figures>): Figures | undefined {
  const { about = '' } = question;
  const token = useStoreState(state => state.userModel.ssoLoginToken);
  const [shown, setShown] = useState<{ about: string; figures?: Figures }>();
  const now = useCurrent(question);
  const turn = useRef(0);

  useEffect(() => {
    const mine = ++turn.current;
    const load = async () => {
      const { ask, pick, strict } = now.current;
      const answer = await ask();
      if (mine !== turn.current) return;
      const accepted = Number(answer?.code) === 0;
      if (!accepted && answer?.msg) Toast.info(answer.msg);
      const figures = accepted ? pick(answer) : undefined;
      if (figures || strict) setShown({ about, figures });
    };
    // The request core tells what the user must know; the figures stay as they were.
    if (token) load().catch(() => {});
    return () => {
      turn.current++;
    };
  }, [about, token, now]);

  return shown?.about === about ? shown.figures : undefined;
}

/** Has requests wait for each other: the next one goes out when the one before is settled. */
export function useTurns() {
  const before = useRef<Promise<unknown>>(Promise.resolve());
  return <T>(send: () => Promise<T>): Promise<T> => {
    const mine = before.current.then(send, send);
    before.current = mine;
    return mine;
  };
}
