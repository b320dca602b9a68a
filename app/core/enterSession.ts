import { stopWaiting } from './inFront';
import { endSession, lastUser } from './leaveSession';
import { savedPassword } from './savedPassword';
import { noUser, session, setUserInfo, store, type UserModelState } from './store';

const { querySuccess } = store.getActions().systemModel;

/** Begins a session. If another user signs in, the former user's data is removed. */
export function enterSession(entered: Partial<UserModelState>) {
  const leftBy = lastUser();
  const returns = leftBy === entered.account?.account;
  const { LoginParam } = session();
  querySuccess({ leftBy });
  setUserInfo({ ...(!returns && noUser), ...entered });
  savedPassword.replace(LoginParam, session().LoginParam);
}

/**
 * Called when the sign-in page closes. Only the user who had opened the pages below it sees them again;
 * for another user the app starts anew.
 */
export function leaveSignIn() {
  const { ssoLoginToken, account } = session();
  const { leftBy, closings } = store.getState().systemModel;
  if (leftBy && !(ssoLoginToken && leftBy === account?.account)) {
    if (!ssoLoginToken) endSession('over');
    stopWaiting();
    querySuccess({ closings: closings + 1 });
  }
  querySuccess({ leftBy: undefined });
}
