import { useRef } from 'react';

/**
 * Answers a popup with what was entered. Where that must be accepted first, the popup stays open
 * until it is, and can't be closed while it is on its way.
 */
export function useAccept<T>(answer: (value?: T) => void, accept?: (value: T) => Promise<unknown>) {
  const sending = useRef(false);
  return {
    close: () => {
      if (!sending.current) answer();
    },
    async finish(value: T) {
      sending.current = true;
      try {
        await accept?.(value);
        answer(value);
      } finally {
        sending.current = false;
      }
    },
  };
}
