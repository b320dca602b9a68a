import { credentials } from '../platform/credentials';
import type { UserModelState } from './store/records';

type SignIn = UserModelState['LoginParam'];

/** In a browser two accounts may be signed in side by side; credential stores take plain names only. */
function keyOf(signIn: SignIn) {
  const userName = (signIn && 'userName' in signIn && signIn.userName) || '';
  return `savedPassword.${userName.replace(/\W/g, sign => `.${sign.charCodeAt(0)}.`)}`;
}

/** The encrypted password that a sign-in sent, for the silent ones that repeat it. */
export const savedPassword = {
  read: (of: SignIn) => credentials.read(keyOf(of)).catch(() => null),
  /** If it can't be saved, the one of an earlier sign-in is removed, too. */
  write: (of: SignIn, password: string) =>
    credentials.write(keyOf(of), password).catch(() => savedPassword.remove(of)),
  remove: (of: SignIn) => credentials.remove(keyOf(of)).catch(() => {}),
  /** After a sign-in with another account, the former account's password isn't needed any more. */
  replace: (last: SignIn, next: SignIn) => {
    if (keyOf(last) !== keyOf(next)) savedPassword.remove(last);
  },
};
