import { useEffect, useReducer } from 'react';
import { useInFront } from '../../core/inFront';

/** The time, told anew every second. It rests while another page is in front, and then is right at once. */
export function useClock(running = true): number {
  const [, tick] = useReducer((ticks: number) => ticks + 1, 0);
  const ticks = useInFront() && running;
  useEffect(() => {
    if (!ticks) return;
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [ticks]);
  return Date.now();
}
