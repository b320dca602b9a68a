import type { Option } from '../api/options';
import { showFailure } from '../core/controls/Button';
import { Toast } from '../core/kit';
import { notice } from '../core/popups/dialogs';
import { BackendRefusal } from '../core/request';
import { messageOf, ShownError } from '../core/ShownError';

/** An answer for a part of a page that has no room for a failure: why it did not come is told here. */
export async function toastFailure<T>(asked: Promise<T>): Promise<T> {
  try {
    return await asked;
  } catch (error) {
    showFailure(error);
    throw error;
  }
}

/** Why the back end refuses it stands until it is read. */
export const noticeRefusal = <T>(asked: Promise<T>): Promise<T> =>
  asked.catch(async error => {
    if (!(error instanceof BackendRefusal)) throw error;
    await notice(error.message);
    throw new ShownError('', 'silent');
  });

/** What a page can do without: why the back end refuses it is told, and the page goes on. */
export const ifNotRefused = <T>(asked: Promise<T>): Promise<T | undefined> =>
  asked.catch(error => {
    if (!(error instanceof BackendRefusal)) throw error;
    Toast.fail(messageOf(error));
    return undefined;
  });

/** Choices, or how to ask for them again. */
export type OptionsOrLoad = Option[] | (() => Promise<Option[]>);

/**
 * Options, or how to load them: after a refusal the page opens all the same, and a choice loads them
 * again.
 */
export const nowOrLater = async (ask: () => Promise<Option[]>): Promise<OptionsOrLoad> =>
  (await ifNotRefused(ask())) ?? ask;

export const firstLoaded = (offered?: OptionsOrLoad) =>
  Array.isArray(offered) ? offered[0] : undefined;
