import { type Action, action, type Thunk, thunk } from 'easy-peasy';
import { device } from '../../platform/device';
import { backEnd } from '../backEnd';
import { isIOS } from '../PlatformFlags';
import { NoAnswer } from '../request/answers';
import { savedPassword } from '../savedPassword';
import type { UserModelState } from './records';
import { sessionOf } from './sessionOf';
import type { UserModel } from './userModel';

export interface SystemModel {
  /** The session is still being checked: no page is shown yet. */
  preloading: boolean;
  splashVisible: boolean;
  querySuccess: Action<SystemModel, Partial<Pick<SystemModel, 'preloading' | 'splashVisible'>>>;
  setSplashVisible: Action<SystemModel, boolean>;
  initLoad: Thunk<SystemModel, void, unknown, { userModel: UserModel }>;
}

/** A phone without a network must not wait longer for its first page. */
const patience = 10_000;

const ping = ({ account, ssoLoginToken, unionid, clientId }: UserModelState) =>
  backEnd.appPingnd_POST(
    {
      account: account?.account ?? '',
      ssologintoken: ssoLoginToken,
      loginplant: 'app',
      mobileid: unionid,
      cid: clientId,
    },
    { timeout: patience, quiet: true, keepsSession: true },
  );

async function signIn({ account, unionid, clientId }: UserModelState) {
  const fields = {
    userName: account?.account,
    password: (await savedPassword.read()) ?? undefined,
    mobileId: unionid,
    onlyBund: false,
    imgCodeId: unionid,
    mobileName: device.brand,
    cid: clientId,
  };
  const answer = await backEnd.appLoginnd_POST(fields, { quiet: true });
  const platform = isIOS ? 'IOS' : 'Android';
  const deviceinfo = [platform, device.systemVersion, device.brand].join(',');
  return answer && { ...sessionOf(answer), unionid, deviceinfo };
}

/** A new session where the back end refuses the kept one. */
async function renewed(session: UserModelState) {
  try {
    await ping(session);
  } catch (failure) {
    // Whom nobody answers can't sign in either, and the session may well be good.
    if (!(failure instanceof NoAnswer)) return signIn(session);
  }
}

export const systemModel: SystemModel = {
  preloading: true,
  splashVisible: true,

  querySuccess: action((state, changes) => {
    Object.assign(state, changes);
  }),

  setSplashVisible: action((state, visible) => {
    state.splashVisible = visible;
  }),

  /** Is the kept session still good? If not, a new one is asked for; failures tell nobody. */
  initLoad: thunk(async ({ querySuccess }, _, { getStoreActions, getStoreState }) => {
    const { initLoad, setUserInfo } = getStoreActions().userModel;
    // The check's answers may renew or end the session, so it stands in its place before they come.
    await initLoad();
    const session = getStoreState().userModel;
    const renewal = session.account && (await renewed(session).catch(() => {}));
    if (renewal) setUserInfo(renewal);
    querySuccess({ preloading: false });
  }),
};
