import { StatusBar } from 'react-native';
import { MainApiClient as api } from '../../api';
import { allow, explain } from '../../components/permission';
import { Toast } from '../../core/kit';
import { NavigationService } from '../../core/NavigationService';
import { isAndroid, isWeb } from '../../core/PlatformFlags';
import { notice } from '../../core/popups/dialogs';
import { session } from '../../core/store';
import { Bridge } from '../../platform/Bridge';
import type { PermissionName } from '../../platform/permissions';

/** A step before the academy opens. `false` stops there. */
type Step = () => Promise<boolean>;

const explainPermissions =
  (reason: string, ...checks: PermissionName[]): Step =>
  () =>
    explain(reason, checks);

/** Checks that the academy accepts the user's login. */
const checkLogin: Step = async () => {
  const { ssoLoginToken, unionid } = session();
  const fields = { ssoLoginToken, mobileid: unionid, loginType: 'app' };
  const answer = await api.checkLorvekLoginnd_POST(fields, { notJson: true });
  // An empty answer means that the login has expired.
  if (!answer) {
    Toast.fail('登陆已过期，请重新登陆');
    NavigationService.open('Login');
  } else if (Number(answer.code) === 1) notice({ title: '提示:', content: answer.msg, ok: '确定' });
  return Number(answer?.code) === 0;
};

const requestPermissions: Step = async () =>
  !isAndroid || ((await allow('WRITE_EXTERNAL_STORAGE')) && (await allow('READ_PHONE_STATE')));

const requestButContinue: Step = async () => {
  await requestPermissions();
  return true;
};

const openSchool: Step = async () => {
  if (!Bridge.School_login) {
    Toast.fail(isWeb ? '请在手机App中打开' : '当前版本不支持该功能');
    return false;
  }
  const { account, ssoLoginToken } = session();
  StatusBar.setBarStyle('dark-content');
  try {
    await Bridge.School_login(account?.account ?? '', ssoLoginToken, String(Date.now()));
  } finally {
    StatusBar.setBarStyle('light-content');
  }
  return true;
};

const stepsByEntry = {
  /** From the menu row at the top of the home tab. */
  strip: [
    explainPermissions(
      '读取存储权限以及访问电话权限，用于保存视频、照片，以及拨打电话功能',
      'WRITE_EXTERNAL_STORAGE',
      'READ_PHONE_STATE',
    ),
    checkLogin,
    requestPermissions,
    openSchool,
  ],
  zones: [requestPermissions, openSchool],
  mine: [
    checkLogin,
    explainPermissions(
      '读取存储、访问电话和设备信息权限，用于保存视频、照片，以及拨打电话功能',
      'WRITE_EXTERNAL_STORAGE',
    ),
    requestButContinue,
    openSchool,
  ],
} satisfies Record<string, Step[]>;

export type AcademyEntry = keyof typeof stepsByEntry;

/** Opens the training academy, a separate program inside the app. */
export async function openAcademy(entry: AcademyEntry) {
  try {
    for (const step of stepsByEntry[entry]) if (!(await step())) return;
  } catch (error) {
    if (entry === 'zones') throw error;
  }
}
