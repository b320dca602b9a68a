/**
 * Returns a function that sends one value at a time. While a request is running, only the latest value
 * waits. All promises settle with the last request.
 */
export function newestOnly<T>(send: (value: T) => Promise<unknown>) {
  let waiting: { value: T } | undefined;
  let running: Promise<void> | undefined;

  async function run() {
    try {
      while (waiting) {
        const { value } = waiting;
        waiting = undefined;
        await send(value).catch(error => {
          // A newer value follows, so this failure doesn't matter.
          if (!waiting) throw error;
        });
      }
    } finally {
      running = undefined;
    }
  }

  return (value: T): Promise<void> => {
    waiting = { value };
    running ??= run();
    return running;
  };
}
