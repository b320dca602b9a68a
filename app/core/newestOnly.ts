/**
 * Returns a function that sends one value at a time. While a request is running, only the latest value
 * waits. All promises settle with the last request.
 */
export function newestOnly<T>(send: (value: T) => Promise<unknown>) {
  let waitingValue: { value: T } | undefined;
  let runningRequest: Promise<void> | undefined;

  async function run() {
    try {
      while (waitingValue) {
        const { value } = waitingValue;
        waitingValue = undefined;
        await send(value).catch(error => {
          // A newer value follows, so this failure doesn't matter.
          if (!waitingValue) throw error;
        });
      }
    } finally {
      runningRequest = undefined;
    }
  }

  return (value: T): Promise<void> => {
    waitingValue = { value };
    runningRequest ??= run();
    return runningRequest;
  };
}
