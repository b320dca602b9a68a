import { MainApiClient as api, ask } from '../../api';
import { Toast } from '../../ComponentLibrary';
import { AppStorage } from '../../core/AppStorage';
import { savedPassword } from '../../core/savedPassword';
import { setUserInfo } from '../../core/store';

/** Ends the session on this phone, whatever the back end says to it. */
export function signOut() {
  ask(api.logoutnd_POST, {}, { options: { quiet: true } }).catch(() => {});
  AppStorage.clearStore('AnnualReportData').catch(() => {});
  savedPassword.remove();
  setUserInfo({
    LoginParam: {},
    ...{ sessionid: '', mobileId: '', imgCodeId: '', ssoLoginToken: '', controlMenu: '' },
    ...{ zyPartInfo: [], fxPartInfo: [], organizationList: [] },
    ...{ account: undefined, customer: undefined },
    ...{ shopUserId: '', shopAccessToken: '', shopIsLogin: false, shopMsid: '' },
  });
  Toast.success('退出成功');
}
