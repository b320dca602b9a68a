import { Toast } from './kit';
import { messageOf, ShownError } from './ShownError';

/** No answer came that says what became of it: what was sent may have arrived. */
export class UnknownResult extends ShownError {}

/**
 * For whatever changes something: it is done, it was refused, or nobody knows, which is told with these
 * words, or with those of whoever has found it out.
 */
export async function outcome<T>(work: () => T | Promise<T>, unknown?: string): Promise<T> {
  try {
    return await work();
  } catch (failure) {
    if (failure instanceof ShownError && !(unknown && failure instanceof UnknownResult))
      throw failure;
    // The request core has said no more than that it took too long.
    Toast.removeAll();
    throw new UnknownResult(unknown ?? '操作结果未知，请以刷新后的状态为准');
  }
}

/** A question on the way to a change: without an answer nothing is changed yet, and all can begin anew. */
export const beforehand = <T>(asked: Promise<T>): Promise<T> =>
  asked.catch(failure => {
    throw failure instanceof ShownError ? failure : new ShownError(messageOf(failure));
  });
