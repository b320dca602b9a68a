import axios, { type InternalAxiosRequestConfig } from 'axios';
import { isOffline } from '../../platform/network';
import { Toast } from '../kit';
import { NavigationService } from '../NavigationService';
import { ShownError } from '../ShownError';
import { savedPassword } from '../savedPassword';
import { session, setUserInfo } from '../store';
import { httpRequest, type RequestOptions, type RequestTemplate } from './';
import { type ClientPolicy, mainPolicy, rebatePolicy, secondaryPolicy } from './policies';
import { inBackground } from './requestQueue';

jest.mock('../../platform/network', () => ({ isOffline: jest.fn(() => false) }));

const { adapter } = axios.defaults;
const sent = jest.fn<void, [InternalAxiosRequestConfig]>();

/** Sets the next answers of the back end. Without a status it never answers. */
function answers(status: number | undefined, data?: unknown) {
  axios.defaults.adapter = async config => {
    sent(config);
    if (!status) throw new Error('timeout of 60000ms exceeded');
    return { status, data, statusText: '', headers: {}, config };
  };
}

const template: RequestTemplate = {
  method: 'POST',
  path: '/order/save.nd',
  params: [],
  query: [],
  body: 'form',
  fields: [
    { name: 'remark', required: false },
    { name: 'isNewRequest', required: false },
  ],
};
const ask = (policy: ClientPolicy, values = {}, options: RequestOptions = {}) =>
  httpRequest('kdvhost', policy, template, values, options);

const signedIn = {
  sessionid: 'a session',
  ssoLoginToken: 'a token',
  shopAccessToken: 'a mall token',
  LoginParam: { userName: 'demo' },
};

beforeEach(() => {
  jest.spyOn(Toast, 'info').mockReturnValue(undefined as never);
  jest.spyOn(Toast, 'fail').mockReturnValue(undefined as never);
  jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  jest.spyOn(savedPassword, 'remove').mockResolvedValue();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  setUserInfo({ ...signedIn, LoginTime: Date.now() });
});
afterEach(() => {
  jest.restoreAllMocks();
  sent.mockClear();
  axios.defaults.adapter = adapter;
});

/** The result of a request, and whether it opened the sign-in page. */
async function ending(policy: ClientPolicy): Promise<string> {
  const end = await ask(policy).then(
    answer => (answer === undefined ? 'nothing' : 'done'),
    failure => `${failure instanceof ShownError ? 'refused' : 'unknown'}: ${failure.message}`,
  );
  return jest.mocked(NavigationService.navigate).mock.calls.length ? `${end}, signed out` : end;
}

const expired = { code: 400, msg: '请登录' };
const refused = { code: '400', msg: '参数错误' };

test.each`
  status | answer                             | main                            | secondary                       | rebate
  ${203} | ${expired}                         | ${'nothing, signed out'}        | ${'nothing, signed out'}        | ${'refused: 请登录'}
  ${203} | ${JSON.stringify(expired)}         | ${'nothing, signed out'}        | ${'nothing, signed out'}        | ${'refused: 请登录'}
  ${203} | ${refused}                         | ${'refused: 参数错误'}          | ${'refused: 参数错误'}          | ${'refused: 参数错误'}
  ${204} | ${''}                              | ${'unknown: 服务器发生错误204'} | ${'unknown: 服务器发生错误204'} | ${'unknown: 服务器发生错误204'}
  ${400} | ${expired}                         | ${'nothing, signed out'}        | ${'refused: 请登录'}            | ${'refused: 请登录, signed out'}
  ${400} | ${refused}                         | ${'refused: 参数错误'}          | ${'refused: 参数错误'}          | ${'refused: 参数错误'}
  ${400} | ${{ code: '500', msg: '请登录' }}  | ${'refused: 服务器发生错误400'} | ${'refused: 请登录'}            | ${'refused: 请登录'}
  ${400} | ${{ code: 1, msg: '库存不足' }}    | ${'refused: 库存不足'}          | ${'refused: 库存不足'}          | ${'refused: 库存不足'}
  ${401} | ${''}                              | ${'refused: 服务器发生错误401'} | ${'refused: 请登录'}            | ${'nothing, signed out'}
  ${404} | ${'<html>'}                        | ${'unknown: 服务器发生错误404'} | ${'unknown: 服务器发生错误404'} | ${'unknown: 服务器发生错误404'}
  ${413} | ${'<html>'}                        | ${'refused: 服务器发生错误413'} | ${'refused: 服务器发生错误413'} | ${'refused: 服务器发生错误413'}
  ${502} | ${{ code: 1, msg: 'Bad Gateway' }} | ${'unknown: 服务器发生错误502'} | ${'unknown: 服务器发生错误502'} | ${'unknown: 服务器发生错误502'}
  ${200} | ${'<!DOCTYPE html><html></html>'}  | ${'unknown: 系统异常'}          | ${'unknown: 系统异常'}          | ${'unknown: 系统异常'}
`(
  "httpRequest: for status $status with $answer, the main back end's result is $main",
  async ({ status, answer, ...ends }) => {
    answers(status, answer);
    expect(await ending(mainPolicy)).toBe(ends.main);
    jest.mocked(NavigationService.navigate).mockClear();
    expect(await ending(secondaryPolicy)).toBe(ends.secondary);
    jest.mocked(NavigationService.navigate).mockClear();
    expect(await ending(rebatePolicy)).toBe(ends.rebate);
  },
);

test('httpRequest: shows why the login ended, and clears its data', async () => {
  answers(400, expired);
  await ask(rebatePolicy).catch(() => {});
  expect(Toast.info).toHaveBeenLastCalledWith('安全信息已过期，请重新登陆');
  expect(session()).toMatchObject({ ssoLoginToken: '', shopAccessToken: 'a mall token' });

  setUserInfo(signedIn);
  answers(400, { code: 400, msg: '账号已在其他地方登陆！' });
  await ask(mainPolicy);
  expect(Toast.info).toHaveBeenLastCalledWith('账号已在其他地方登陆！');
  expect(session()).toMatchObject({ ssoLoginToken: '', shopAccessToken: '', LoginParam: {} });
  expect(savedPassword.remove).toHaveBeenCalledTimes(2);
});

test('httpRequest: keeps the new login after a late answer to an old one', async () => {
  answers(400, expired);
  const late = ask(mainPolicy);
  setUserInfo({ ssoLoginToken: 'a newer token' });
  await late;
  expect(session().ssoLoginToken).toBe('a newer token');
  expect(NavigationService.navigate).not.toHaveBeenCalled();
});

test('httpRequest: shows one message for all timeouts, and none in the background', async () => {
  answers(undefined);
  const unseen = new Promise<unknown>(end => inBackground(() => ask(mainPolicy).catch(end)));
  expect(await unseen).toMatchObject({ message: '请求超时' });
  expect(Toast.fail).not.toHaveBeenCalled();
  // "Try again" in place of "sent" would make users send a second time.
  const tellsSuccess = jest.spyOn(Toast, 'tellsSuccess').mockReturnValue(true);
  await ask(mainPolicy).catch(() => {});
  expect(Toast.fail).not.toHaveBeenCalled();
  tellsSuccess.mockReturnValue(false);
  const ends = await Promise.allSettled([ask(mainPolicy), ask(mainPolicy)]);
  expect(ends).toMatchObject([{ status: 'rejected' }, { status: 'rejected' }]);
  expect(jest.mocked(Toast.fail).mock.calls).toEqual([['请求超时']]);
  expect(sent.mock.calls[0]?.[0].timeout).toBe(60_000);
});

test.each`
  before   | after    | status       | end
  ${true}  | ${true}  | ${undefined} | ${'refused: 网络异常，请联网后重试'}
  ${true}  | ${false} | ${undefined} | ${'unknown: 请求超时'}
  ${false} | ${true}  | ${undefined} | ${'unknown: 请求超时'}
  ${true}  | ${true}  | ${200}       | ${'done'}
`(
  'httpRequest: offline before ($before) and after ($after) a request with status $status, ends with "$end"',
  async ({ before, after, status, end }) => {
    jest.mocked(isOffline).mockReturnValueOnce(before).mockReturnValueOnce(after);
    answers(status, {});
    expect(await ending(mainPolicy)).toBe(end);
    jest.mocked(isOffline).mockReset().mockReturnValue(false);
  },
);

describe('httpRequest with status 200', () => {
  test.each([0, '0', 200, '200', 'success', '', null, undefined])('accepts code %p', async code => {
    answers(200, { code, list: [1] });
    expect(await ask(mainPolicy)).toEqual({ code, list: [1] });
  });

  test.each([
    [{ code: 1, msg: '库存不足' }, '库存不足'],
    [{ code: '400' }, '发生错误'],
    [{ code: 500, msg: { field: 'qty' } }, '{"field":"qty"}'],
    [{ code: 1, msg: '库存不足', message: '请减少数量' }, '请减少数量'],
  ])('rejects %p with the reason in the answer', async (answer, message) => {
    answers(200, { ...answer, status: '7' });
    await expect(ask(secondaryPolicy)).rejects.toMatchObject({ ...answer, message, status: 7 });
  });

  test('returns refusals to callers that check the answer themselves', async () => {
    const failing = { code: 1, msg: '库存不足' };
    answers(200, failing);
    expect(await ask(mainPolicy, { isNewRequest: true })).toEqual(failing);
    expect(await ask(mainPolicy, {}, { notJson: true })).toEqual(failing);
    const ready = { data: 'pwd=1&isNewRequest=true' };
    const bare = { ...template, fields: [] };
    expect(await httpRequest('kdvhost', mainPolicy, bare, {}, ready)).toEqual(failing);
    expect(await ask(mainPolicy, {}, { verification: () => '' })).toEqual(failing);
    await expect(
      ask(mainPolicy, {}, { verification: ({ code }) => `code${code}` }),
    ).rejects.toThrow('code1');
    // Typed text must not switch the check off.
    await expect(ask(mainPolicy, { remark: '&isNewRequest=true' })).rejects.toThrow('库存不足');
  });
});

test('sessionHeaders: identify the user, unless the caller has set them', async () => {
  answers(200, {});
  setUserInfo({ account: { account: '青岛01' }, unionid: '审核', appversion: 'v1' });
  await ask(mainPolicy, {}, { headers: { MOBILEID: 'another phone', deviceinfo: '' } });
  const headers = sent.mock.calls[0]?.[0].headers.toJSON();
  expect(headers).toMatchObject({
    loginplant: 'app',
    account: '%E9%9D%92%E5%B2%9B01',
    ssologintoken: 'a token',
    MOBILEID: 'another phone',
    unionId: '%E5%AE%A1%E6%A0%B8',
    deviceinfo: '',
    appversion: 'v1',
  });
  expect(headers).not.toHaveProperty('mobileId');
});
