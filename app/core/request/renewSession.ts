import { AppStorage } from '../AppStorage';
import { backEnd, backgroundOptions } from '../backEnd';
import { leaveSession } from '../leaveSession';
import { savedPassword } from '../savedPassword';
import { session, sessionOf, setUserInfo } from '../store';

const twentyDays = 20 * 24 * 60 * 60 * 1000;

/** Signs in again in the background, when the last sign-in was more than 20 days ago. */
export async function renewSession() {
  // Not while the user is signing in.
  if ((await AppStorage.getStore('isLoginIng')) === '1') return;
  const { LoginTime, LoginParam } = session();
  if (LoginTime && Date.now() - LoginTime <= twentyDays) return;
  if (!LoginParam) return;
  // Set before the first `await`, so that other answers don't start a second sign-in.
  setUserInfo({ LoginTime: Date.now() });

  const password = await savedPassword.read(LoginParam);
  if (!password) {
    leaveSession('over');
    await AppStorage.setStore('isLoginIng', '1');
    return;
  }
  const answer = await backEnd.appLoginnd_POST({ ...LoginParam, password }, backgroundOptions);
  if (!answer) return;
  await AppStorage.setStore('isLoginIng', '0');
  setUserInfo({ ...sessionOf(answer), LoginTime: Date.now() });
}
