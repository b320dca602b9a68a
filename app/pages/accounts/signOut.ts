import { MainApiClient as api, ask } from '../../api';
import { Toast } from '../../ComponentLibrary';
import { AppStorage } from '../../core/AppStorage';
import { endSession } from '../../core/leaveSession';

/** Ends the session on this phone, even if the back end can't be reached. */
export function signOut() {
  ask(api.logoutnd_POST, {}, { options: { quiet: true } }).catch(() => {});
  AppStorage.clearStore('AnnualReportData').catch(() => {});
  endSession('over');
  Toast.success('退出成功');
}
