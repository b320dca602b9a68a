/**
 * Sends values one at a time: what is given while a request runs replaces what waits behind it.
 * Every caller's promise settles with the last value sent.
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
