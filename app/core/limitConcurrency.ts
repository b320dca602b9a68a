/** Runs at most so many tasks at a time; the others wait their turn. */
export function limitConcurrency(most: number) {
  let free = most;
  const waiting: (() => void)[] = [];
  return async <T>(task: () => Promise<T>): Promise<T> => {
    if (free) free--;
    else await new Promise<void>(start => waiting.push(start));
    try {
      return await task();
    } finally {
      const next = waiting.shift();
      if (next) next();
      else free++;
    }
  };
}
