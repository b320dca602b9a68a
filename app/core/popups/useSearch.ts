import { useState } from 'react';

/** A search text that is cleared when the list changes. */
export function useSearch(list: unknown) {
  const [typed, setTyped] = useState({ list, text: '' });
  return {
    text: typed.list === list ? typed.text : '',
    onChange: (text: string) => setTyped({ list, text }),
  };
}
