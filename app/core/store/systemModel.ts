import { type Action, action, type Thunk, thunk } from 'easy-peasy';
import { device } from '../../platform/device';
import { backEnd, backgroundOptions } from '../backEnd';
import { isIOS } from '../PlatformFlags';
import { NoAnswer, NotSent } from '../request/answers';
import { savedPassword } from '../savedPassword';
import type { UserModelState } from './records';
import { sessionOf } from './sessionOf';
import type { UserModel } from './userModel';

interface SystemState {
  /** The session is still being checked, and no page is shown yet. */
  preloading: boolean;
  splashVisible: boolean;
  /** The account to which the open pages below the sign-in page belong. */
  leftBy?: string;
  /** How often all pages were closed since the app started. */
  closings: number;
}

export interface SystemModel extends SystemState {
  querySuccess: Action<SystemModel, Partial<SystemState>>;
  setSplashVisible: Action<SystemModel, boolean>;
  initLoad: Thunk<SystemModel, void, unknown, { userModel: UserModel }>;
}

const ping = (
  { account, ssoLoginToken, unionid, clientId }: UserModelState,
  options = backgroundOptions,
) =>
  backEnd.appPingnd_POST(
    {
      account: account?.account ?? '',
      ssologintoken: ssoLoginToken,
      loginplant: 'app',
      mobileid: unionid,
      cid: clientId,
    },
    options,
  );

async function signIn({ account, unionid, clientId, LoginParam }: UserModelState) {
  const fields = {
    userName: account?.account,
    password: (await savedPassword.read(LoginParam)) ?? undefined,
    mobileId: unionid,
    onlyBund: false,
    imgCodeId: unionid,
    mobileName: device.brand,
    cid: clientId,
  };
  const answer = await backEnd.appLoginnd_POST(fields, backgroundOptions);
  const platform = isIOS ? 'IOS' : 'Android';
  const deviceinfo = [platform, device.systemVersion, device.brand].join(',');
  return { ...(answer && sessionOf(answer)), unionid, deviceinfo };
}

/** A missing answer isn't a refusal, because the login may still be valid. */
const isRefused = (request: Promise<unknown>) =>
  request.then(
    () => false,
    failure => !(failure instanceof NoAnswer || failure instanceof NotSent),
  );

export const systemModel: SystemModel = {
  preloading: true,
  splashVisible: true,
  closings: 0,

  querySuccess: action((state, changes) => {
    Object.assign(state, changes);
  }),

  setSplashVisible: action((state, visible) => {
    state.splashVisible = visible;
  }),

  /** Checks whether the saved session is still valid. If not, signs in again in the background. */
  initLoad: thunk(async ({ querySuccess }, _, { getStoreActions, getStoreState }) => {
    const { initLoad, setUserInfo } = getStoreActions().userModel;
    // The session is loaded first, because the check's answers may renew or end it.
    await initLoad();
    const session = getStoreState().userModel;
    if (
      session.account &&
      (await isRefused(ping(session))) &&
      (await isRefused(signIn(session).then(setUserInfo)))
    ) {
      // Without `keepsSession`, this refusal opens the sign-in page.
      await ping(session, { ...backgroundOptions, keepsSession: false }).catch(() => {});
    }
    querySuccess({ preloading: false });
  }),
};
