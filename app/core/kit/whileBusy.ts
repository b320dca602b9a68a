import { Toast } from './Toast';

/** Covers the app with a spinner while something runs that nothing else may get between. */
export async function whileBusy<T>(work: Promise<T>): Promise<T> {
  const shown = Toast.loading('', 0);
  try {
    return await work;
  } finally {
    Toast.remove(shown);
  }
}
