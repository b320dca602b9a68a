import { useState } from 'react';
import { useClock } from './useClock';

const from = (seconds: number) => ({ begin: Date.now(), end: Date.now() + seconds * 1000 });

/** Seconds that run down to 0, by the clock: a phone that slept in between has counted on. */
export function useCountdown(atOnce = 0) {
  const [{ begin, end }, setTime] = useState(() => from(atOnce));
  /** Nobody waits longer because the clock was put back. */
  const isOver = (now: number) => now < begin || now >= end;
  const now = useClock(!isOver(Date.now()));
  return {
    left: isOver(now) ? 0 : Math.ceil((end - now) / 1000),
    start: (seconds = 60) => setTime(from(seconds)),
  };
}
