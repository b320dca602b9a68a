/** Returns a function that runs tasks, but at most this many at a time. The others wait. */
export function limitConcurrency(limit: number) {
  let freeSlots = limit;
  const waitingTasks: (() => void)[] = [];
  return async <T>(task: () => Promise<T>): Promise<T> => {
    if (freeSlots) freeSlots--;
    else await new Promise<void>(start => waitingTasks.push(start));
    try {
      return await task();
    } finally {
      const next = waitingTasks.shift();
      if (next) next();
      else freeSlots++;
    }
  };
}
