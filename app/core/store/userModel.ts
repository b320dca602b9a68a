import { type Action, action, type Thunk, thunk } from 'easy-peasy';
import { AppStorage } from '../AppStorage';
import { backEnd } from '../backEnd';
import type { UserModelState } from './records';

/** The session data of a user, emptied. */
export const noUser = {
  sessionid: '',
  ssoLoginToken: '',
  LoginParam: {},
  account: undefined,
  customer: undefined,
  mobileId: '',
  imgCodeId: '',
  basePartInfo: [],
  zyPartInfo: [],
  fxPartInfo: [],
  organizationList: [],
  xsOpenId: '',
  masterSecret: '',
  sign: '',
  controlMenu: '',
  msgList: [],
  isAgentOperator: '',
  showExclusiveCore: '',
  showOperatorCore: '',
  templatePosterInfo: [],
  yearScanResult: '',
  cartNum: 0,
  shopUserId: '',
  shopAccessToken: '',
  shopIsLogin: false,
  shopMsid: '',
  shopKdvId: '',
} satisfies Partial<UserModelState>;

const newSession: UserModelState = {
  ...noUser,
  LoginParam: [],
  controlMenu: {},
  kdvCode: '',
  parentKdvCode: '',
  unionid: '',
  deviceinfo: '',
  appversion: '',
  iosheight: 0,
  androidheight: 0,
  lastdata: [],
  clientId: '',
  firstNotification: true,
  isInitGetui: false,
};

export interface UserModel extends UserModelState {
  setUserInfo: Action<UserModel, Partial<UserModelState>>;
  initLoad: Thunk<UserModel>;
  getCartNum: Thunk<UserModel>;
}

const empty = (parts?: unknown[]) => parts?.length === 0;
const isFilled = (parts?: unknown[]) => !!parts?.length;

function userType({ zyPartInfo, fxPartInfo }: Partial<UserModelState>) {
  if (empty(zyPartInfo) && isFilled(fxPartInfo)) return '1';
  if (empty(fxPartInfo) && isFilled(zyPartInfo)) return '2';
  return '';
}

/** The session that the phone has saved. Undefined if it can't be read. */
async function storedSession(): Promise<Partial<UserModelState> | undefined> {
  const text = await AppStorage.getStore('userModel');
  if (!text) return undefined;
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}

export const userModel: UserModel = {
  ...newSession,

  setUserInfo: action((session, changes) => {
    Object.assign(session, changes, { userType: userType(changes) });
  }),

  initLoad: thunk(async ({ setUserInfo }, _, { getState }) => {
    const savedSession = await storedSession();
    if (!savedSession?.kdvCode) return setUserInfo({});
    // The phone may have sent a new push id in the meantime. Notifications wait for the home tab again.
    const clientId = getState().clientId || savedSession.clientId;
    setUserInfo({ ...savedSession, clientId, firstNotification: true });
  }),

  getCartNum: thunk(async ({ setUserInfo }) => {
    const options = { notJson: true, quiet: true };
    const cartNum = Number(await backEnd.cart_getCartNumnd_GET({ loginType: 'CS' }, options));
    if (cartNum >= 0) setUserInfo({ cartNum });
  }),
};
