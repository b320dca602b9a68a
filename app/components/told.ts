import { Toast } from '../core/kit';
import { messageOf } from '../core/Refused';

/** An answer for a part of a page that has no room for a failure: why it did not come is told here. */
export async function told<T>(asked: Promise<T>): Promise<T> {
  try {
    return await asked;
  } catch (error) {
    Toast.fail(messageOf(error));
    throw error;
  }
}
