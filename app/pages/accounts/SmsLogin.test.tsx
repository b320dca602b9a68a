import { screen } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { session, setUserInfo } from '../../core/store';
import { device } from '../../platform/device';
import SmsLogin from './SmsLogin';

const fingerprint = jest.spyOn(device, 'fingerprint');
const back = jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});

test('SmsLogin: signs in with a code from a text message', async () => {
  fingerprint.mockResolvedValue('');
  const before = () => setUserInfo({ ssoLoginToken: '', account: undefined, sign: '' });
  const { standin } = await openScreen(SmsLogin, { before });
  await type('手机号', '13799999999');
  await press('用户名');
  expect(screen.getByText('该手机号没有可登录的账号')).toBeOnTheScreen();
  await type('手机号', '13800000002');
  await screen.findByText('刘洋（demo01）');
  await press('发送验证码');
  expect(standin.sent('getMsmByPhone')[0]?.fields).toEqual({
    account: 'demo01',
    phone: '13800000002',
    msgType: '2',
  });
  await type('短信验证码', '123456');
  await press('我已阅读并同意');
  await press('登录');
  expect(screen.getByText('缺少设备编号')).toBeOnTheScreen();

  fingerprint.mockResolvedValue('a phone of this kind');
  await press('登录');
  const [{ fields } = { fields: {} }] = standin.sent('appLogin.nd');
  expect(fields).toMatchObject({ userName: 'demo01', msgCode: '123456', msgType: '2' });
  expect(fields).not.toHaveProperty('password');
  expect(session()).toMatchObject({
    account: { account: 'demo01' },
    LoginParam: { userName: 'demo01', onlyBund: false },
    sign: expect.stringMatching(/^im-/),
    controlMenu: { list: expect.any(Array) },
  });
  expect(back).toHaveBeenCalledTimes(1);
});
