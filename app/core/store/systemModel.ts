import { type Action, action, type Thunk, thunk } from 'easy-peasy';
import { device } from '../../platform/device';
import { backEnd } from '../backEnd';
import { isIOS } from '../PlatformFlags';
import { savedPassword } from '../savedPassword';
import type { UserModelState } from './records';
import { sessionOf } from './sessionOf';
import { storedSession, type UserModel } from './userModel';

export interface SystemModel {
  /** The session is still being checked: no page is shown yet. */
  preloading: boolean;
  splashVisible: boolean;
  querySuccess: Action<SystemModel, Partial<Pick<SystemModel, 'preloading' | 'splashVisible'>>>;
  setSplashVisible: Action<SystemModel, boolean>;
  initLoad: Thunk<SystemModel, void, unknown, { userModel: UserModel }>;
}

function ping(session: Partial<UserModelState>) {
  const account = session.account?.account ?? '';
  const ssologintoken = session.ssoLoginToken ?? '';
  const mobileid = session.unionid ?? '';
  // The session in memory may not be restored yet: the headers carry the stored one.
  const headers = { account, ssologintoken, loginplant: 'app', mobileid };
  return backEnd.appPingnd_POST({ ...headers, cid: session.clientId ?? '' }, { headers });
}

async function signIn(session: Partial<UserModelState>): Promise<Partial<UserModelState>> {
  const unionid = session.unionid ?? '';
  const answer = await backEnd.appLoginnd_POST({
    userName: session.account?.account,
    password: (await savedPassword.read()) ?? undefined,
    mobileId: unionid,
    onlyBund: false,
    imgCodeId: unionid,
    mobileName: device.brand,
    cid: session.clientId,
  });
  if (!answer) return {};
  const platform = isIOS ? 'IOS' : 'Android';
  return {
    ...sessionOf(answer),
    unionid,
    deviceinfo: [platform, device.systemVersion, device.brand].join(','),
  };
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
  initLoad: thunk(async ({ querySuccess }, _, { getStoreActions }) => {
    const session = await storedSession();
    if (session?.account) {
      try {
        await ping(session).catch(async () => {
          getStoreActions().userModel.setUserInfo(await signIn(session));
        });
      } catch {
        // The next answer or the screens send the user to the sign-in page.
      }
    }
    querySuccess({ preloading: false });
  }),
};
