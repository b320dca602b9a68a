import type { Standin } from '../server/standin';

/** The session of an account as the sign-in page leaves it, without the page. */
export async function sessionFor(standin: Standin, name?: string) {
  const { account, ...login } = standin.signIn(name);
  const headers = { account: account.account, ssologintoken: login.ssoLoginToken };
  const ask = async (path: string) => {
    const answer = await standin.fetch(
      new Request(`http://portal.test/kdvapi${path}`, { headers }),
    );
    return answer.json();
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
    controlMenu: await ask('/menu/list.nd?pageNo=1&pageSize=500&loginPlant=APP'),
    msgList: await ask('/msg/getFrontMsg.nd'),
  };
}
