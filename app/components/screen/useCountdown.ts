import { useState } from 'react';
import { useClock } from './useClock';

/** Seconds that run down to 0, by the clock: a phone that slept in between has counted on. */
export function useCountdown(atOnce = 0) {
  const [end, setEnd] = useState(() => Date.now() + atOnce * 1000);
  const now = useClock(end > Date.now());
  return {
    left: Math.max(0, Math.ceil((end - now) / 1000)),
    start: (seconds = 60) => setEnd(Date.now() + seconds * 1000),
  };
}
