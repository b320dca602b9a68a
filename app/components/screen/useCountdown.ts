import { useEffect, useState } from 'react';

const leftUntil = (end: number) => Math.max(0, Math.ceil((end - Date.now()) / 1000));

/** Seconds that run down to 0, by the clock: a phone that slept in between has counted on. */
export function useCountdown(atOnce = 0) {
  const [end, setEnd] = useState(() => Date.now() + atOnce * 1000);
  const [left, setLeft] = useState(atOnce);
  const running = left > 0;

  useEffect(() => {
    if (!running) return;
    const timer = setInterval(() => setLeft(leftUntil(end)), 1000);
    return () => clearInterval(timer);
  }, [running, end]);

  return {
    left,
    start(seconds = 60) {
      setEnd(Date.now() + seconds * 1000);
      setLeft(seconds);
    },
  };
}
