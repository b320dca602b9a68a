import type { Option } from '../api/options';
import { tell } from '../core/controls/Button';
import { Toast } from '../core/kit';
import { notice } from '../core/popups/dialogs';
import { messageOf, Refused } from '../core/Refused';
import { Refusal } from '../core/request';

/** An answer for a part of a page that has no room for a failure: why it did not come is told here. */
export async function told<T>(asked: Promise<T>): Promise<T> {
  try {
    return await asked;
  } catch (error) {
    tell(error);
    throw error;
  }
}

/** Why the back end refuses it stands until it is read. */
export const standing = <T>(asked: Promise<T>): Promise<T> =>
  asked.catch(async error => {
    if (!(error instanceof Refusal)) throw error;
    await notice(error.message);
    throw new Refused('', 'silent');
  });

/** What a page can do without: why the back end refuses it is told, and the page goes on. */
export const ifAny = <T>(asked: Promise<T>): Promise<T | undefined> =>
  asked.catch(error => {
    if (!(error instanceof Refusal)) throw error;
    Toast.fail(messageOf(error));
    return undefined;
  });

/** Choices, or how to ask for them again. */
export type Offered = Option[] | (() => Promise<Option[]>);

/** Choices that hold nobody up who only wants to look: refused ones are asked for again when one is chosen. */
export const orLater = async (ask: () => Promise<Option[]>): Promise<Offered> =>
  (await ifAny(ask())) ?? ask;

export const firstOf = (offered?: Offered) => (Array.isArray(offered) ? offered[0] : undefined);
