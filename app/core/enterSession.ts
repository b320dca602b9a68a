import { stopWaiting } from './inFront';
import { endSession, lastUser } from './leaveSession';
import { savedPassword } from './savedPassword';
import { noUser, session, setUserInfo, store, type UserModelState } from './store';

const { querySuccess } = store.getActions().systemModel;

/** Begins a session on this phone; somebody else than before finds nothing in it. */
export function enterSession(entered: Partial<UserModelState>) {
  const leftBy = lastUser();
  const returns = leftBy === entered.account?.account;
  const { LoginParam } = session();
  querySuccess({ leftBy });
  setUserInfo({ ...(!returns && noUser), ...entered });
  savedPassword.replace(LoginParam, session().LoginParam);
}

/**
 * Where the sign-in page is left, the pages below it are seen again, but only by the user who left
 * them: for anybody else the app begins anew.
 */
export function handOver() {
  const { ssoLoginToken, account } = session();
  const { leftBy, closings } = store.getState().systemModel;
  if (leftBy && !(ssoLoginToken && leftBy === account?.account)) {
    if (!ssoLoginToken) endSession('over');
    stopWaiting();
    querySuccess({ closings: closings + 1 });
  }
  querySuccess({ leftBy: undefined });
}
