import { credentials } from '../platform/credentials';
import type { UserModelState } from './store/records';

type SignIn = UserModelState['LoginParam'];

/**
 * Browsers may have several accounts signed in at once, so the key contains the account. Credential stores
 * only accept simple characters.
 */
function keyOf(signIn: SignIn) {
  const userName = (signIn && 'userName' in signIn && signIn.userName) || '';
  return `savedPassword.${userName.replace(/\W/g, sign => `.${sign.charCodeAt(0)}.`)}`;
}

/** The encrypted password of the last sign-in, for silent sign-ins. */
export const savedPassword = {
  read: (signIn: SignIn) => credentials.read(keyOf(signIn)).catch(() => null),
  /** If saving fails, the password of an earlier sign-in is removed, too. */
  write: (signIn: SignIn, password: string) =>
    credentials.write(keyOf(signIn), password).catch(() => savedPassword.remove(signIn)),
  remove: (signIn: SignIn) => credentials.remove(keyOf(signIn)).catch(() => {}),
  /** After a sign-in with another account, the password of the previous account isn't needed any more. */
  replace: (previous: SignIn, next: SignIn) => {
    if (keyOf(previous) !== keyOf(next)) savedPassword.remove(previous);
  },
};
