/** How a button shows the error. "silent": not at all, because the user chose to stop. */
export type ShownAs = 'fail' | 'info' | 'offline' | 'silent';

/** An error with a message for users. */
export class ShownError extends Error {
  constructor(
    message: string,
    readonly shownAs: ShownAs = 'fail',
  ) {
    super(message);
  }
}

/**
 * The message of an error for users. Errors of JavaScript and of axios have technical messages, so
 * `fallbackMessage` is shown for them.
 */
export function messageOf(error: unknown, fallbackMessage = '发生错误'): string {
  const { name = 'Error', message } = (error ?? {}) as Partial<Error>;
  return (name === 'Error' && message) || fallbackMessage;
}
