import type { Standin } from '../server/standin';

/** The session that the sign-in page would store for an account. */
export async function sessionFor(standin: Standin, name?: string) {
  const { account, ...login } = standin.signIn(name);
  const headers = { account: account.account, ssologintoken: login.ssoLoginToken };
  const get = async (path: string) => {
    const response = await standin.fetch(
      new Request(`http://portal.test/kdvapi${path}`, { headers }),
    );
    return response.json();
  };
  const { kdvCode, parentKdvCode } = login.customer;
  return {
    ...login,
    account,
    kdvCode,
    parentKdvCode,
    LoginTime: Date.now(),
    unionid: 'a phone of the tests',
    appversion: 'v1.0.0(build 0)',
    firstNotification: false,
    controlMenu: await get('/menu/list.nd?pageNo=1&pageSize=500&loginPlant=APP'),
    msgList: await get('/msg/getFrontMsg.nd'),
  };
}
