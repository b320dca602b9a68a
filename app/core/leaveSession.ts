import { Toast } from './kit';
import { NavigationService } from './NavigationService';
import { savedPassword } from './savedPassword';
import { noUser, session, setUserInfo, store, type UserModelState } from './store';

const login = { LoginParam: {}, sessionid: '', ssoLoginToken: '', controlMenu: '' } as const;
const mall = {
  shopUserId: '',
  shopAccessToken: '',
  shopMsid: '',
  shopIsLogin: false,
  shopKdvId: '',
};
const dealer = {
  mobileId: '',
  imgCodeId: '',
  zyPartInfo: [],
  fxPartInfo: [],
  organizationList: [],
  account: undefined,
  customer: undefined,
};

/** The data that a session loses, depending on why it ends. */
const endings = {
  /** The back end has ended the login. */
  expired: { ...login, ...mall },
  /** A page was refused. The sign-in data stays for the next silent sign-in. */
  refused: { sessionid: '', ssoLoginToken: '', ...dealer },
  rebate: login,
  /** The user has signed out, or the login is too old to be renewed silently. */
  over: noUser,
} satisfies Record<string, Partial<UserModelState>>;

export type Ending = keyof typeof endings;

/** The user who is signed in, or was last. The open pages belong to this user. */
export const lastUser = () => session().account?.account ?? store.getState().systemModel.leftBy;

export function endSession(ending: Ending) {
  store.getActions().systemModel.querySuccess({ leftBy: lastUser() });
  // The saved password is only useful together with the other data of the silent sign-in.
  if ('LoginParam' in endings[ending]) savedPassword.remove(session().LoginParam);
  setUserInfo(endings[ending]);
}

/** Ends the session on this phone and opens the sign-in page; `message` is the back end's reason. */
export function leaveSession(ending: Ending, message?: string) {
  // Users who weren't signed in need no message.
  if (message && session().ssoLoginToken) {
    const isSignedInElsewhere = message.includes('账号已在其他地方登陆');
    Toast.info(isSignedInElsewhere ? message : '安全信息已过期，请重新登陆');
  }
  // If the user is already signing in, the sign-in page stays, and so do pages above it.
  if (!NavigationService.isOpen('Login')) NavigationService.navigate('Login');
  endSession(ending);
}
