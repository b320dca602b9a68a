import { Toast } from '../core/kit';

/** An answer for a part of a page that has no room for a failure: why it was refused is told here. */
export async function told<T>(asked: Promise<T>): Promise<T> {
  try {
    return await asked;
  } catch (error) {
    const { code, message } = error as { code?: unknown; message: string };
    // Of an answer that never came the request core has told.
    if (code !== undefined) Toast.fail(message);
    throw error;
  }
}
