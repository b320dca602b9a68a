import { useState } from 'react';

/** A keyword that a new list empties. */
export function useSearch(list: unknown) {
  const [typed, setTyped] = useState({ list, text: '' });
  return {
    text: typed.list === list ? typed.text : '',
    onChange: (text: string) => setTyped({ list, text }),
  };
}
