import { MainApiClient as api, ask } from '../../../api';
import { AppStorage } from '../../../core/AppStorage';
import { isIOS } from '../../../core/PlatformFlags';
import { session, setUserInfo } from '../../../core/store';

/** The user doesn't wait for these answers, so failures aren't shown. */
const unseen = { options: { quiet: true } };

/** Brings the permission menu and the front messages up to date. */
export async function refreshMenus() {
  const token = session().ssoLoginToken;
  // Who signed out or in meanwhile must not get another user's rights.
  const same = () => session().ssoLoginToken === token;
  const fields = { pageNo: 1, pageSize: 500 + Math.random() * 1000, loginPlant: 'APP' };
  const controlMenu = await ask(api.menu_listnd_GET, fields, unseen);
  const msgList = same() && (await ask(api.msg_getFrontMsgnd_GET, {}, unseen));
  if (msgList && same()) setUserInfo({ controlMenu, msgList });
}

/** Keeps the privacy policy that the sign-in page shows; on iOS a new one must be accepted anew. */
export async function keepPolicy() {
  const pages = await ask(api.fast_report_privacyPolicynd_GET, { loginPlant: 'APP' }, unseen);
  const [page] = pages ?? [];
  if (!page) return;
  await AppStorage.setStore('xyPopSroreHtml', page.pageContent);
  if (!isIOS) return;
  const accepted = (await AppStorage.getStore('isXyPopShow')) === '1';
  const known = await AppStorage.getStore('xyPopKey');
  if (accepted) {
    if (!known || !page.pageKey || known === page.pageKey) return;
    await AppStorage.setStore('isXyPopShow', '0');
  }
  await AppStorage.setStore('xyPopKey', page.pageKey);
}
