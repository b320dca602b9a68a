/** How a button tells why its handler stopped; "silent" when the user chose to stop. */
export type ShownAs = 'fail' | 'info' | 'offline' | 'silent';

/** An error whose message is written for the user. */
export class ShownError extends Error {
  constructor(
    message: string,
    readonly shownAs: ShownAs = 'fail',
  ) {
    super(message);
  }
}

/**
 * What a failure tells the user. Errors of the language and of the HTTP client have technical messages, so
 * `otherwise` is shown for them.
 */
export function messageOf(error: unknown, otherwise = '发生错误'): string {
  const { name = 'Error', message } = (error ?? {}) as Partial<Error>;
  return (name === 'Error' && message) || otherwise;
}
