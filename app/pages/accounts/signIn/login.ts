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

/** Why a sign-in was refused, with what the back end wants to have next. */
export interface LoginRefusal extends Error {
  /** 1001: contact data, 1002: the code it has just sent, 1004: a picture's code, 1005: a phone. */
  code?: unknown;
  account?: AccountRecord;
  ssoLoginToken?: string;
  repeatAccounts?: string;
}

/** While a sign-in page is in charge, an old login is not renewed behind its back. */
export const takeCharge = () => AppStorage.setStore('isLoginIng', '1');

/** What a sign-in says of the phone. */
const thisPhone = async () => ({
  mobileId: await deviceIdentity(),
  mobileName: device.brand,
});

/** The same for a typed account: that of the stores, which review the app, is bound to no phone. */
export async function phoneOf(typed: string) {
  if (!isAndroid) return thisPhone();
  const { info } = await ask(api.appVersionnd_POST, { apptype: 'android' });
  const reviewed = info?.codepush !== 'Y' && typed === settings.reviewAccount;
  return reviewed ? { mobileId: '审核', mobileName: '审核' } : thisPhone();
}

/** Keeps the session, and the password apart from it. */
async function keep(answer: LoginResult, sent: LoginParam, password?: string) {
  if (password) await savedPassword.write(sent, password);
  // Together: an answer to something older must find the new session once it may renew one.
  AppStorage.setStore('isLoginIng', '0');
  enterSession({
    ...sessionOf(answer),
    LoginTime: Date.now(),
    LoginParam: sent,
    unionid: sent.mobileId,
  });
}

interface ByPassword {
  userName: string;
  password: string;
  phone: Awaited<ReturnType<typeof thisPhone>>;
  /** The second factor has been asked for. */
  proves?: boolean;
  msgCode?: string;
  imgCode?: string;
}

export async function signInByPassword({ userName, phone, ...proof }: ByPassword) {
  const { mobileId, mobileName } = phone;
  const sent = { userName, mobileId, onlyBund: false, imgCodeId: mobileId, mobileName };
  const password = encryptionPwd(proof.password);
  const answer = await ask(api.appLoginnd_POST, {
    ...sent,
    password,
    msgCode: proof.msgCode || undefined,
    msgType: proof.proves ? '1' : undefined,
    imgCode: proof.imgCode || undefined,
    cid: session().clientId,
  });
  await keep(answer, sent, password);
}

export async function signInByCode(userName: string, msgCode: string) {
  const sent = { userName, ...(await thisPhone()), onlyBund: false };
  if (!sent.mobileId) throw new ShownError('缺少设备编号');
  const cid = session().clientId;
  const fields = { ...sent, msgCode, msgType: 2, cid };
  await keep(await ask(api.appLoginnd_POST, fields), sent);
}

/** What the first page shows: menus and messages. */
export async function loadMenus() {
  // Only conversations need it, so the sign-in doesn't wait for it.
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
