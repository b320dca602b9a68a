import { useEffect, useReducer } from 'react';
import { useInFront } from '../../core/inFront';

/** The current time, updated every second while the page is in front. */
export function useClock(running = true): number {
  const [, tick] = useReducer((ticks: number) => ticks + 1, 0);
  const isRunning = useInFront() && running;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return Date.now();
}
