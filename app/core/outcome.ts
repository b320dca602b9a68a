import { Toast } from './kit';
import { messageOf, ShownError } from './ShownError';

/** No answer came: what was sent may have been done, or not. */
export class UnknownResult extends ShownError {}

/**
 * Runs something that changes data. It succeeds or is refused; if no answer tells which, it throws an
 * `UnknownResult`, with the text `unknown` if that is given.
 */
export async function outcome<T>(work: () => T | Promise<T>, unknown?: string): Promise<T> {
  try {
    return await work();
  } catch (failure) {
    if (failure instanceof ShownError && !(unknown && failure instanceof UnknownResult))
      throw failure;
    // Removes the message that the request took too long: the error has its own.
    Toast.removeAll();
    throw new UnknownResult(unknown ?? '操作结果未知，请以刷新后的状态为准');
  }
}

/** For a question asked before a change: if it fails, nothing has changed, and the user can try again. */
export const beforeChange = <T>(asked: Promise<T>): Promise<T> =>
  asked.catch(failure => {
    throw failure instanceof ShownError ? failure : new ShownError(messageOf(failure));
  });
