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

/** What a session loses, by what ended it. */
const endings = {
  /** The back end no longer knows the login. */
  expired: { ...login, ...mall },
  /** A page was refused: the sign-in parameters stay for the next silent sign-in. */
  refused: { sessionid: '', ssoLoginToken: '', ...dealer },
  rebate: login,
  /** The user has left, or the login grew too old to be renewed silently. */
  over: noUser,
} satisfies Record<string, Partial<UserModelState>>;

export type Ending = keyof typeof endings;

/** The user who is signed in, or was last: the open pages are still theirs. */
export const lastUser = () => session().account?.account ?? store.getState().systemModel.leftBy;

export function endSession(ending: Ending) {
  store.getActions().systemModel.querySuccess({ leftBy: lastUser() });
  // A password is kept only beside what the silent sign-in sends with it.
  if ('LoginParam' in endings[ending]) savedPassword.remove(session().LoginParam);
  setUserInfo(endings[ending]);
}

/** Ends the session on this phone and opens the sign-in page; `message` is the back end's reason. */
export function leaveSession(ending: Ending, message?: string) {
  // Users who weren't signed in need no message.
  if (message && session().ssoLoginToken) {
    const elsewhere = message.includes('账号已在其他地方登陆');
    Toast.info(elsewhere ? message : '安全信息已过期，请重新登陆');
  }
  // A user who is signing in already stays there, also on pages that the sign-in page has opened.
  if (!NavigationService.isOpen('Login')) NavigationService.navigate('Login');
  endSession(ending);
}
