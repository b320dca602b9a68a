import type { Option } from '../api/options';
import { showFailure } from '../core/controls/Button';
import { Toast } from '../core/kit';
import { notice } from '../core/popups/dialogs';
import { BackendRefusal } from '../core/request';
import { messageOf, ShownError } from '../core/ShownError';

/**
 * Shows a failure as a toast, for parts of a page that can't show it themselves. It doesn't replace the message that
 * something was sent: users would send it again.
 */
export async function toastFailure<T>(request: Promise<T>): Promise<T> {
  try {
    return await request;
  } catch (error) {
    if (!Toast.tellsSuccess()) showFailure(error);
    throw error;
  }
}

/** Shows a refusal in a dialog, which stays until the user closes it. */
export const noticeRefusal = <T>(request: Promise<T>): Promise<T> =>
  request.catch(async error => {
    if (!(error instanceof BackendRefusal)) throw error;
    await notice(error.message);
    throw new ShownError('', 'silent');
  });

/** For data that a page can do without: shows a refusal as a toast, and resolves with undefined. */
export const ifNotRefused = <T>(request: Promise<T>): Promise<T | undefined> =>
  request.catch(error => {
    if (!(error instanceof BackendRefusal)) throw error;
    Toast.fail(messageOf(error));
    return undefined;
  });

export type OptionsOrLoad = Option[] | (() => Promise<Option[]>);

/** Loads options. After a refusal it returns `load` instead, so that the page can open and load them later. */
export const loadNowOrLater = async (load: () => Promise<Option[]>): Promise<OptionsOrLoad> =>
  (await ifNotRefused(load())) ?? load;

export const firstLoaded = (options?: OptionsOrLoad) =>
  Array.isArray(options) ? options[0] : undefined;
