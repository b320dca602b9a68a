import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import type { Fields } from '../../../server/standin/kit';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { AppStorage } from '../../core/AppStorage';
import { NavigationService, navigator } from '../../core/NavigationService';
import { savedPassword } from '../../core/savedPassword';
import { session, setUserInfo } from '../../core/store';
import { device } from '../../platform/device';
import Login from './Login';

jest.spyOn(device, 'fingerprint').mockResolvedValue('a phone of this kind');
const savePassword = jest.spyOn(savedPassword, 'write').mockResolvedValue();
const open = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
const back = jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});

const signedOut = { sessionid: '', ssoLoginToken: '', account: undefined };

/** Opens the page and fills it in, without signing in. */
async function fillInLogin(account: string, password = 'Lanyue@2024', params?: object) {
  const before = () => setUserInfo(signedOut);
  const { standin } = await openScreen(Login, { params, before });
  await type('账号/手机号', account);
  await type('密码', password);
  await press('我已阅读并同意');
  const logins = (): Fields[] => standin.sent('appLogin.nd').map(({ fields }) => fields);
  return { standin, logins };
}

beforeEach(() => jest.clearAllMocks());

test('Login: stores the session, and the password separately', async () => {
  const reload = jest.fn();
  const { logins } = await fillInLogin('demo', undefined, { reload });
  await press('登录');
  const [{ password, cid, ...sent } = {}] = logins();
  expect(session()).toMatchObject({
    account: { account: 'demo' },
    LoginParam: { ...sent, onlyBund: false },
    unionid: sent.mobileId,
    sign: expect.stringMatching(/^im-/),
    controlMenu: { list: expect.any(Array) },
    parentKdvCode: 'V8002001',
  });
  expect(sent.mobileId).toMatch(/^[0-9a-f]{32}$/);
  expect(savePassword).toHaveBeenCalledWith(session().LoginParam, password);
  expect(JSON.stringify(session())).not.toContain(password);
  expect(await AppStorage.getStore('isLoginIng')).toBe('0');
  expect(reload).toHaveBeenCalledTimes(1);
  expect(back).toHaveBeenCalledTimes(1);
});

test('Login: accepts an account name that consists of digits', async () => {
  const { standin } = await fillInLogin('8002001');
  const [owner] = standin.world.accounts;
  Object.assign(owner ?? {}, { account: '8002001' });
  standin.faults.add({ on: 'appLogin', alter: ['numbers'] });
  // The sign-in doesn't wait for the signature, which only conversations need.
  standin.faults.add({ on: 'imSign', delay: 60_000 });
  await press('登录');
  expect(session()).toMatchObject({
    account: { account: '8002001', mobile: expect.any(String) },
    controlMenu: { list: expect.any(Array) },
  });
  expect(back).toHaveBeenCalledTimes(1);
});

test("Login: stays open when the menu can't be loaded", async () => {
  const { standin } = await fillInLogin('demo');
  standin.faults.add({ on: 'menu/list.nd', refuse: '菜单加载失败' });
  await press('登录');
  expect(screen.getByText('菜单加载失败')).toBeOnTheScreen();
  expect(session().account?.account).toBe('demo');
  expect(back).not.toHaveBeenCalled();
});

test('Login: requires a password and the agreement', async () => {
  const { logins } = await fillInLogin('demo', '');
  await press('登录');
  expect(screen.getByText('请输入密码')).toBeOnTheScreen();
  await press('我已阅读并同意');
  await press('登录');
  expect(screen.getByText('请阅读并同意《用户协议》')).toBeOnTheScreen();
  expect(logins()).toHaveLength(0);
});

test('Login: signs in with the first account of a phone number, or with the chosen one', async () => {
  const { standin, logins } = await fillInLogin('13800000001');
  await press('登录');
  expect(logins()[0]).toMatchObject({ userName: 'demo' });
  expect(standin.sent('queryAccountByPhone')).toHaveLength(1);
  await press('周海（demo）');
  await press('周小海（shared）');
  await press('登录');
  expect(logins()[1]).toMatchObject({ userName: 'shared' });
});

test('Login: requires a picture code after three wrong passwords', async () => {
  const { standin, logins } = await fillInLogin('demo', 'wrong');
  await press('登录');
  expect(screen.getByText('账号或密码错误')).toBeOnTheScreen();
  await press('登录');
  await act(() => new Promise(done => setTimeout(done, 2500)));
  await press('登录');
  expect(screen.queryByRole('alert')).not.toBeOnTheScreen();
  await press('登录');
  expect(screen.getByText('请输入验证码')).toBeOnTheScreen();
  expect(logins()).toHaveLength(3);

  await type('请输入图中的验证码', '0000');
  await press('登录');
  expect(screen.getByText('图片验证码错误')).toBeOnTheScreen();
  await type('密码', 'Lanyue@2024');
  const [code = ''] = standin.world.pictureCodes.values();
  await type('请输入图中的验证码', code);
  await press('登录');
  expect(back).toHaveBeenCalledTimes(1);
});

test('Login: asks for the second factor until the code is correct', async () => {
  const { logins } = await fillInLogin('factor');
  await press('登录');
  expect(screen.getByText(/138\*\*\*\*0021/)).toBeOnTheScreen();
  expect(screen.getByText('已发送60s')).toBeOnTheScreen();
  await press('取消');
  await press('登录');
  expect(logins()).toHaveLength(1);
  await type('请输入短信验证码', '000000');
  await press('确定');
  expect(screen.getByText('短信验证码错误')).toBeOnTheScreen();
  await type('请输入短信验证码', '123456');
  await press('确定');
  expect(logins()[2]).toMatchObject({ msgCode: '123456', msgType: '1' });
  expect(back).toHaveBeenCalledTimes(1);
});

test("Login: doesn't use the second factor of one account for another", async () => {
  const { standin, logins } = await fillInLogin('13800000001');
  const shared = standin.world.accounts.find(({ account }) => account === 'shared');
  Object.assign(shared ?? {}, { extraStep: 'secondFactor' });
  await press('周海（demo）');
  await press('周小海（shared）');
  await press('登录');
  await press('取消');
  await press('周小海（shared）');
  await press('周海（demo）');
  await press('登录');
  expect(logins()[1]).toMatchObject({ userName: 'demo' });
  expect(logins()[1]).not.toHaveProperty('msgType');
  expect(back).toHaveBeenCalledTimes(1);
});

test('Login: ignores the answer after the user has left the page', async () => {
  const { standin } = await fillInLogin('factor');
  standin.faults.add({ on: 'appLogin', delay: 300 });
  await press('登录');
  await act(async () => navigator.dispatch(StackActions.push('screen')));
  await act(() => new Promise(done => setTimeout(done, 400)));
  expect(standin.sent('appLogin')).toHaveLength(1);
  expect(screen.queryByText('短信验证', { includeHiddenElements: true })).not.toBeOnTheScreen();
});

test('Login: shows an error when an account without a phone needs a second factor', async () => {
  await fillInLogin('nophone');
  await press('登录');
  expect(screen.getByText('手机号为空,无法进行二次认证')).toBeOnTheScreen();
});

test('Login: opens the agreement at the first login of an account', async () => {
  const { standin } = await fillInLogin('first');
  standin.faults.add({ on: 'appLogin', alter: ['texts', 'numbers'] });
  await press('登录');
  expect(open).toHaveBeenCalledWith('Agreement', {
    mobile: '13800000020',
    userName: '吴芳',
    email: 'first@example.com',
    account: 'first',
    ssoLoginToken: expect.stringMatching(/^sso-first/),
  });
  expect(screen.getByLabelText('密码')).toHaveProp('value', '');
});

test('Login: lets users bind another phone when theirs belongs to another account', async () => {
  const { standin } = await fillInLogin('shared');
  await press('登录');
  expect(screen.getByText('当前手机号：138****0001')).toBeOnTheScreen();
  await type('手机号', '12800000099');
  await press('获取验证码');
  expect(screen.getByText('手机号格式错误，请重新填写')).toBeOnTheScreen();
  await type('手机号', '13800000099');
  await press('获取验证码');
  await type('验证码', '123456');
  await press('立即绑定');
  expect(standin.world.accounts.find(({ account }) => account === 'shared')?.mobile).toBe(
    '13800000099',
  );
  expect(screen.getByLabelText('账号/手机号')).toHaveProp('value', '');
});
