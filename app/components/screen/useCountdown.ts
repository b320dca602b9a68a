import { useState } from 'react';
import { useClock } from './useClock';

const periodOf = (seconds: number) => ({ begin: Date.now(), end: Date.now() + seconds * 1000 });

/** Counts seconds down to 0. Uses the clock, so it is also correct after the phone has slept. */
export function useCountdown(initialSeconds = 0) {
  const [{ begin, end }, setTime] = useState(() => periodOf(initialSeconds));
  /** If the clock is set back, the countdown ends, so that nobody waits longer. */
  const isOver = (now: number) => now < begin || now >= end;
  const now = useClock(!isOver(Date.now()));
  return {
    left: isOver(now) ? 0 : Math.ceil((end - now) / 1000),
    start: (seconds = 60) => setTime(periodOf(seconds)),
  };
}
