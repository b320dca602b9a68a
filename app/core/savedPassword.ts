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
  read: (of: SignIn) => credentials.read(keyOf(of)).catch(() => null),
  /** If saving fails, the password of an earlier sign-in is removed, too. */
  write: (of: SignIn, password: string) =>
    credentials.write(keyOf(of), password).catch(() => savedPassword.remove(of)),
  remove: (of: SignIn) => credentials.remove(keyOf(of)).catch(() => {}),
  /** After a sign-in with another account, the password of the previous account isn't needed any more. */
  replace: (previous: SignIn, next: SignIn) => {
    if (keyOf(previous) !== keyOf(next)) savedPassword.remove(previous);
  },
};
