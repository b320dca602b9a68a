import { ecb } from '@noble/ciphers/aes.js';
import { createStandin, demoAccount, type Standin } from './';

const key = new TextEncoder().encode('0123456789abcdef');

/** Encrypts a password in the same way as the app. */
export function encryptPassword(password: string) {
  const bytes = ecb(key).encrypt(new TextEncoder().encode(password));
  return btoa(String.fromCharCode(...bytes)).replace(/\//g, '_');
}

type Fields = Record<string, string | number>;

const post = (standin: Standin, path: string, fields: Fields, headers = {}) =>
  standin.fetch(
    new Request(`http://portal${path}`, {
      method: 'POST',
      body: new URLSearchParams(fields as Record<string, string>).toString(),
      headers: { 'content-type': 'application/x-www-form-urlencoded', ...headers },
    }),
  );

const signIn = async (standin: Standin, fields: Fields) =>
  (
    await post(standin, '/kdvapi/appLogin.nd', {
      userName: 'demo',
      password: encryptPassword(demoAccount.password),
      imgCodeId: 'phone',
      ...fields,
    })
  ).json();

describe('sign-in', () => {
  it('requires a picture code after three wrong passwords from the same device', async () => {
    const standin = createStandin();
    const wrongPassword = { password: encryptPassword('wrong') };
    const codes = [];
    for (let i = 0; i < 3; i += 1) codes.push((await signIn(standin, wrongPassword)).code);
    expect(codes).toEqual([1, 1, 1004]);
    expect(await signIn(standin, {})).toMatchObject({ code: 1004 });
    expect(await signIn(standin, { imgCodeId: 'tablet' })).toMatchObject({ code: 0 });

    await standin.fetch(new Request('http://portal/kdvapi/checkImg2.nd?imgCodeId=phone'));
    const imgCode = standin.world.pictureCodes.get('phone') ?? '';
    expect(await signIn(standin, { imgCode })).toMatchObject({ code: 0 });
  });

  it.each([
    ['first', { code: 1001, account: { mobile: '13800000020' } }],
    ['factor', { code: 1002, account: { mobile: '13800000021' } }],
    ['nophone', { code: 1002, account: { mobile: '' } }],
    ['shared', { code: 1005, repeatAccounts: '13800000001' }],
    ['demo02', { code: 1, msg: '账号已停用，请联系主账号' }],
  ])('refuses %s with the fields that the sign-in page needs', async (userName, answer) => {
    expect(await signIn(createStandin(), { userName })).toMatchObject(answer);
  });

  it('accepts the code of the second factor once, after it was sent', async () => {
    const standin = createStandin();
    const factor = { userName: 'factor', msgType: '1', msgCode: '123456' };
    expect(await signIn(standin, factor)).toMatchObject({ code: 1002 });
    expect(await signIn(standin, factor)).toMatchObject({ code: 0 });
    expect(await signIn(standin, factor)).toMatchObject({ code: 1002 });
  });
});

describe('createStandin', () => {
  const menu = (standin: Standin, headers: Record<string, string>) =>
    standin.fetch(new Request('http://portal/kdvapi//menu/list.nd?pageNo=1', { headers }));

  it('refuses requests without a valid session, and names the reason', async () => {
    const standin = createStandin();
    const { ssoLoginToken: ssologintoken } = standin.signIn();
    const headers = { account: 'demo', ssologintoken };
    expect((await menu(standin, headers)).status).toBe(200);
    expect((await menu(standin, { account: 'agent', ssologintoken })).status).toBe(400);

    standin.expire('demo', true);
    const answer = await menu(standin, headers);
    expect(answer.status).toBe(400);
    expect(await answer.json()).toEqual({ code: 400, msg: '账号已在其他地方登陆' });
  });

  it('names a missing endpoint in its answer', async () => {
    const answer = await post(createStandin(), '/kdvapi/pwx/pwxApi.nd', { serviceCode: 'getMoon' });
    expect((await answer.json()).msg).toContain('POST /pwx/pwxApi.nd getMoon');
  });

  it('applies each fault to as many calls as requested', async () => {
    const standin = createStandin();
    standin.faults.add(
      { on: '/appLogin.nd', times: 1, refuse: '系统维护中' },
      { on: '/appLogin.nd', times: 2, lost: 'request', instead: 502 },
    );
    const login = () => post(standin, '/kdvapi/appLogin.nd', {});
    expect((await login()).status).toBe(502);
    expect((await login()).status).toBe(502);
    expect((await login()).status).toBe(400);
  });

  it('skips a lost request, but handles a request whose answer is lost', async () => {
    const standin = createStandin();
    standin.faults.add({ on: '/appLogin.nd', times: 1, lost: 'request' });
    await expect(signIn(standin, {})).rejects.toThrow('lost');
    expect(standin.world.sessions).toHaveLength(0);
    standin.faults.add({ on: '/appLogin.nd', times: 1, lost: 'answer' });
    await expect(signIn(standin, {})).rejects.toThrow('lost');
    expect(standin.world.sessions).toHaveLength(1);
    expect(standin.sent('/appLogin.nd')).toHaveLength(2);
  });

  it('can be controlled and inspected over HTTP', async () => {
    const standin = createStandin();
    await post(standin, '/standin/reset', { products: '3' });
    await post(standin, '/standin/faults', {
      on: '/appLogin.nd',
      lost: 'request',
      instead: '503',
    });
    expect((await post(standin, '/kdvapi/appLogin.nd', {})).status).toBe(503);
    const products = await standin.fetch(new Request('http://portal/standin/world/products'));
    expect(await products.json()).toHaveLength(3);
  });
});
