import { MainApiClient as api, ask } from '../../../api';
import { AppStorage } from '../../../core/AppStorage';
import { isIOS } from '../../../core/PlatformFlags';
import { session, setUserInfo } from '../../../core/store';

/** The user doesn't wait for these answers, so failures aren't shown. */
const inBackground = { options: { quiet: true } };

/** Loads the menu with the user's permissions, and the messages of the home tab. */
export async function refreshMenus() {
  const token = session().ssoLoginToken;
  // If another user has signed in meanwhile, they must not get these permissions.
  const isSameSession = () => session().ssoLoginToken === token;
  const fields = { pageNo: 1, pageSize: 500 + Math.random() * 1000, loginPlant: 'APP' };
  const controlMenu = await ask(api.menu_listnd_GET, fields, inBackground);
  const msgList = isSameSession() && (await ask(api.msg_getFrontMsgnd_GET, {}, inBackground));
  if (msgList && isSameSession()) setUserInfo({ controlMenu, msgList });
}

/**
 * Saves the privacy policy for the login page. On iOS, users must accept it again after a change.
 */
export async function savePolicy() {
  const pages = await ask(api.fast_report_privacyPolicynd_GET, { loginPlant: 'APP' }, inBackground);
  const [page] = pages ?? [];
  if (!page) return;
  await AppStorage.setStore('xyPopSroreHtml', page.pageContent);
  if (!isIOS) return;
  const isAccepted = (await AppStorage.getStore('isXyPopShow')) === '1';
  const acceptedKey = await AppStorage.getStore('xyPopKey');
  if (isAccepted) {
    if (!acceptedKey || !page.pageKey || acceptedKey === page.pageKey) return;
    await AppStorage.setStore('isXyPopShow', '0');
  }
  await AppStorage.setStore('xyPopKey', page.pageKey);
}
