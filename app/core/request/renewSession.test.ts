import { AppStorage } from '../AppStorage';
import { backEnd, backgroundOptions, type LoginResult } from '../backEnd';
import { NavigationService } from '../NavigationService';
import { savedPassword } from '../savedPassword';
import { session, setUserInfo } from '../store';
import { renewSession } from './renewSession';

const twentyDays = 1_728_000_000;
const now = new Date('2026-03-01T08:00:00').getTime();
const signIn = jest.fn();

beforeEach(async () => {
  jest.spyOn(Date, 'now').mockReturnValue(now);
  jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  jest.spyOn(savedPassword, 'read').mockResolvedValue('encrypted');
  jest.spyOn(savedPassword, 'remove').mockResolvedValue();
  backEnd.appLoginnd_POST = signIn.mockReset();
  signIn.mockResolvedValue({ ssoLoginToken: 'new', customer: { kdvCode: 'K1' } } as LoginResult);
  await AppStorage.setStore('isLoginIng', '0');
  setUserInfo({
    LoginTime: now - twentyDays - 1,
    LoginParam: { userName: 'demo' },
    ssoLoginToken: 'old',
  });
});
afterEach(() => jest.restoreAllMocks());

test('renewSession: renews a login of more than 20 days only once', async () => {
  await Promise.all([renewSession(), renewSession()]);
  expect(signIn.mock.calls).toEqual([
    [{ userName: 'demo', password: 'encrypted' }, backgroundOptions],
  ]);
  expect(session()).toMatchObject({ ssoLoginToken: 'new', kdvCode: 'K1', LoginTime: now });
});

test('renewSession: does nothing for 20 days, or while the user is signing in', async () => {
  setUserInfo({ LoginTime: now - twentyDays });
  await renewSession();
  setUserInfo({ LoginTime: 0 });
  await AppStorage.setStore('isLoginIng', '1');
  await renewSession();
  expect(signIn).not.toHaveBeenCalled();
  expect(NavigationService.navigate).not.toHaveBeenCalled();
});

test('renewSession: waits 20 days after a refusal', async () => {
  signIn.mockRejectedValue(new Error('密码错误'));
  await expect(renewSession()).rejects.toThrow('密码错误');
  await renewSession();
  expect(signIn).toHaveBeenCalledTimes(1);
  expect(session()).toMatchObject({ ssoLoginToken: 'old', LoginTime: now });
});

test('renewSession: opens the sign-in page once if there is no saved password', async () => {
  jest.mocked(savedPassword.read).mockResolvedValue(null);
  setUserInfo({ LoginTime: 0, LoginParam: [] });
  await renewSession();
  await renewSession();
  expect(NavigationService.navigate).toHaveBeenCalledTimes(1);
  expect(session()).toMatchObject({ ssoLoginToken: '', LoginTime: now });
  expect(await AppStorage.getStore('isLoginIng')).toBe('1');
});
