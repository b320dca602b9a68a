import { AppStorage } from './AppStorage';
import { cancelWaiting } from './inFront';
import { endSession, lastUser } from './leaveSession';
import { savedPassword } from './savedPassword';
import { noUser, session, setUserInfo, store, type UserModelState } from './store';

const { querySuccess } = store.getActions().systemModel;

/** Starts a session. If another user signs in, the data of the previous user is removed. */
export function enterSession(newSession: Partial<UserModelState>) {
  const leftBy = lastUser();
  const returns = leftBy === newSession.account?.account;
  const { LoginParam } = session();
  querySuccess({ leftBy });
  setUserInfo({ ...(!returns && noUser), ...newSession });
  savedPassword.replace(LoginParam, session().LoginParam);
}

/**
 * Called when the sign-in page closes. The pages below it are kept only for the user who opened them. For
 * another user, the app starts with its first page.
 */
export function leaveSignIn() {
  const { ssoLoginToken, account } = session();
  const { leftBy, closings } = store.getState().systemModel;
  if (leftBy && !(ssoLoginToken && leftBy === account?.account)) {
    if (!ssoLoginToken) endSession('over');
    cancelWaiting();
    // A clicked notification that waits for the sign-in was for the previous user.
    AppStorage.clearStore('navigateObj').catch(() => {});
    querySuccess({ closings: closings + 1 });
  }
  querySuccess({ leftBy: undefined });
}
