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

/** One step of the way into the academy; false ends it there. */
type Step = () => Promise<boolean>;

const explained =
  (why: string, ...checks: PermissionName[]): Step =>
  () =>
    explain(why, checks);

/** Does the academy know this login? */
const known: Step = async () => {
  const { ssoLoginToken, unionid } = session();
  const fields = { ssoLoginToken, mobileid: unionid, loginType: 'app' };
  const answer = await api.checkLorvekLoginnd_POST(fields, { notJson: true });
  // The request core hands over nothing when the login has expired.
  if (!answer) {
    Toast.fail('登陆已过期，请重新登陆');
    NavigationService.open('Login');
  } else if (Number(answer.code) === 1) notice({ title: '提示:', content: answer.msg, ok: '确定' });
  return Number(answer?.code) === 0;
};

const permitted: Step = async () =>
  !isAndroid || ((await allow('WRITE_EXTERNAL_STORAGE')) && (await allow('READ_PHONE_STATE')));

const asked: Step = async () => {
  await permitted();
  return true;
};

const entered: Step = async () => {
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

const roads = {
  /** From the entries at the top of the home tab. */
  strip: [
    explained(
      '读取存储权限以及访问电话权限，用于保存视频、照片，以及拨打电话功能',
      'WRITE_EXTERNAL_STORAGE',
      'READ_PHONE_STATE',
    ),
    known,
    permitted,
    entered,
  ],
  zones: [permitted, entered],
  mine: [
    known,
    explained(
      '读取存储、访问电话和设备信息权限，用于保存视频、照片，以及拨打电话功能',
      'WRITE_EXTERNAL_STORAGE',
    ),
    asked,
    entered,
  ],
} satisfies Record<string, Step[]>;

export type AcademyRoad = keyof typeof roads;

/** Enters the training academy, a program of its own inside the app. */
export async function openAcademy(road: AcademyRoad) {
  try {
    for (const step of roads[road]) if (!(await step())) return;
  } catch (error) {
    if (road === 'zones') throw error;
  }
}
