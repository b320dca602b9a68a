import { useEffect, useRef, useState } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';
import { useOnChange } from '../../core/frames/useOnChange';

export interface SuggestionQuestion<Answer> {
  /** What has been typed; every change asks anew. */
  text: string;
  /** Shorter texts ask nothing. */
  min?: number;
  /** The text that stands there at first was asked for before. */
  begun?: boolean;
  /** Resolves to nothing where the answer of before shall stay. */
  load: (text: string) => Promise<Answer | undefined>;
  /** The newest answer has come; `picked` when its text was not typed but chosen. */
  onAnswer?: (answer: Answer | undefined, text: string, picked: boolean) => void;
}

/** Answers to what is being typed. Only the one to the newest text counts. */
export function useSuggestions<Answer>(question: SuggestionQuestion<Answer>, none: Answer) {
  const { text, min = 0, begun } = question;
  const [answer, setAnswer] = useState(none);
  const [searching, setSearching] = useState(false);
  const now = useCurrent(question);
  const turn = useRef(0);
  const chosen = useRef(begun ? text : undefined);

  async function search(wanted: string, picked: boolean) {
    const mine = ++turn.current;
    const found = await now.current.load(wanted).catch(() => none);
    if (mine !== turn.current) return;
    if (found) setAnswer(found);
    setSearching(false);
    now.current.onAnswer?.(found, wanted, picked);
  }

  useOnChange([text, min], () => {
    // The field now shows what was picked: nothing new to ask.
    if (text && text === chosen.current) return;
    turn.current++;
    const asks = text.length >= min;
    setSearching(asks);
    if (asks) search(text, false);
    else setAnswer(none);
  });
  useEffect(
    () => () => {
      turn.current++;
    },
    [],
  );

  return {
    answer,
    searching,
    /** Takes a pick's text, which will turn up in the field. */
    take(picked: string) {
      chosen.current = picked;
    },
    search,
  };
}
