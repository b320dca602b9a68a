import { MainApiClient as api, ask } from '../../../api';
import { AppStorage } from '../../../core/AppStorage';
import type { LoginResult } from '../../../core/backEnd';
import { encryptionPwd } from '../../../core/CommonUtils';
import { deviceIdentity } from '../../../core/deviceIdentity';
import { enterSession } from '../../../core/enterSession';
import { isAndroid } from '../../../core/PlatformFlags';
import { ShownError } from '../../../core/ShownError';
import { savedPassword } from '../../../core/savedPassword';
import { settings } from '../../../core/settings';
import {
  type AccountRecord,
  type LoginParam,
  session,
  sessionOf,
  setUserInfo,
} from '../../../core/store';
import { device } from '../../../platform/device';

/** A refused sign-in, with data for the step that the back end requests next. */
export interface LoginRefusal extends Error {
  /** Missing: 1001 contact data, 1002 the code just sent, 1004 a picture's code, 1005 a phone. */
  code?: unknown;
  account?: AccountRecord;
  ssoLoginToken?: string;
  repeatAccounts?: string;
}

/** Stops the automatic renewal of the old session while a sign-in page is open. */
export const pauseSessionRenewal = () => AppStorage.setStore('isLoginIng', '1');

const readDeviceFields = async () => ({
  mobileId: await deviceIdentity(),
  mobileName: device.brand,
});

/** The account with which app stores review the app isn't bound to a phone. */
export async function deviceFieldsFor(userName: string) {
  if (!isAndroid) return readDeviceFields();
  const { info } = await ask(api.appVersionnd_POST, { apptype: 'android' });
  const isReview = info?.codepush !== 'Y' && userName === settings.reviewAccount;
  return isReview ? { mobileId: '审核', mobileName: '审核' } : readDeviceFields();
}

/** Saves the session, and the password separately. */
async function saveSession(answer: LoginResult, loginParam: LoginParam, password?: string) {
  if (password) await savedPassword.write(loginParam, password);
  // No `await` between these two calls. Otherwise a late answer could renew the old session.
  AppStorage.setStore('isLoginIng', '0');
  enterSession({
    ...sessionOf(answer),
    LoginTime: Date.now(),
    LoginParam: loginParam,
    unionid: loginParam.mobileId,
  });
}

interface PasswordSignIn {
  userName: string;
  password: string;
  phone: Awaited<ReturnType<typeof readDeviceFields>>;
  /** The back end has requested a second factor. */
  hasSecondFactor?: boolean;
  msgCode?: string;
  imgCode?: string;
}

export async function signInByPassword({ userName, phone, ...proof }: PasswordSignIn) {
  const { mobileId, mobileName } = phone;
  const loginParam = { userName, mobileId, onlyBund: false, imgCodeId: mobileId, mobileName };
  const password = encryptionPwd(proof.password);
  const answer = await ask(api.appLoginnd_POST, {
    ...loginParam,
    password,
    msgCode: proof.msgCode || undefined,
    msgType: proof.hasSecondFactor ? '1' : undefined,
    imgCode: proof.imgCode || undefined,
    cid: session().clientId,
  });
  await saveSession(answer, loginParam, password);
}

export async function signInByCode(userName: string, msgCode: string) {
  const loginParam = { userName, ...(await readDeviceFields()), onlyBund: false };
  if (!loginParam.mobileId) throw new ShownError('缺少设备编号');
  const cid = session().clientId;
  const fields = { ...loginParam, msgCode, msgType: 2, cid };
  await saveSession(await ask(api.appLoginnd_POST, fields), loginParam);
}

export async function loadMenus() {
  // Only conversations need `sign`, so the sign-in doesn't wait for it.
  ask(api.imSignnd_GET, {}, { options: { quiet: true } }).then(
    sign => setUserInfo({ sign }),
    () => {},
  );
  const menu = { pageNo: 1, pageSize: 500, loginPlant: 'APP' };
  const [controlMenu, msgList] = await Promise.all([
    ask(api.menu_listnd_GET, menu),
    ask(api.msg_getFrontMsgnd_GET),
  ]);
  setUserInfo({ controlMenu, msgList });
}
