import { Toast } from './kit';
import { messageOf, ShownError } from './ShownError';

/** No answer came, so nobody knows whether the request had an effect. */
export class UnknownResult extends ShownError {}

/**
 * Runs a function that changes data. It succeeds, or throws why it was refused. Without an answer it throws
 * an `UnknownResult`, with the message `unknown` if that is given.
 */
export async function outcome<T>(work: () => T | Promise<T>, unknown?: string): Promise<T> {
  try {
    return await work();
  } catch (failure) {
    if (failure instanceof ShownError && !(unknown && failure instanceof UnknownResult))
      throw failure;
    // Removes the message about the timeout, because the error has its own.
    Toast.removeAll();
    throw new UnknownResult(unknown ?? '操作结果未知，请以刷新后的状态为准');
  }
}

/**
 * Wraps a request that runs before a change. If it fails, nothing has changed, and the user can try again.
 */
export const beforeChange = <T>(request: Promise<T>): Promise<T> =>
  request.catch(failure => {
    throw failure instanceof ShownError ? failure : new ShownError(messageOf(failure));
  });
