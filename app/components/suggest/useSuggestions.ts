import { useEffect, useRef, useState } from 'react';
import { useLatest } from '../../core/frames/useLatest';
import { useOnChange } from '../../core/frames/useOnChange';

export interface SuggestionQuestion<Answer> {
  /** The text in the field. Every change starts a search. */
  text: string;
  /** Shorter texts don't start a search. */
  min?: number;
  /** The initial text doesn't start a search. */
  skipsInitialText?: boolean;
  /** May resolve with undefined to keep the previous answer. */
  load: (text: string) => Promise<Answer | undefined>;
  /** Called with the latest answer. `picked`: its text was chosen, not typed. */
  onAnswer?: (answer: Answer | undefined, text: string, picked: boolean) => void;
}

/** Searches while the user types. Only the answer for the latest text counts. */
export function useSuggestions<Answer>(question: SuggestionQuestion<Answer>, noAnswer: Answer) {
  const { text, min = 0, skipsInitialText } = question;
  const [answer, setAnswer] = useState(noAnswer);
  const [searching, setSearching] = useState(false);
  const latest = useLatest(question);
  const lastSearch = useRef(0);
  const pickedText = useRef(skipsInitialText ? text : undefined);

  async function search(searchText: string, picked: boolean) {
    const searchNumber = ++lastSearch.current;
    const result = await latest.current.load(searchText).catch(() => noAnswer);
    if (searchNumber !== lastSearch.current) return;
    if (result) setAnswer(result);
    setSearching(false);
    latest.current.onAnswer?.(result, searchText, picked);
  }

  useOnChange([text, min], () => {
    // The field contains the chosen text, so no search is needed.
    if (text && text === pickedText.current) return;
    lastSearch.current++;
    const isLongEnough = text.length >= min;
    setSearching(isLongEnough);
    if (isLongEnough) search(text, false);
    else setAnswer(noAnswer);
  });
  useEffect(
    () => () => {
      lastSearch.current++;
    },
    [],
  );

  return {
    answer,
    searching,
    /** Remembers the text of a chosen row, so that it doesn't start a search when it is in the field. */
    rememberChoice(picked: string) {
      pickedText.current = picked;
    },
    search,
  };
}
