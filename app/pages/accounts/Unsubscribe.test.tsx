import { screen } from '@testing-library/react-native';
import { press, pressAt, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { session } from '../../core/store';
import Unsubscribe from './Unsubscribe';

const replace = jest.spyOn(NavigationService, 'replace').mockImplementation(() => {});

test('Unsubscribe: checks each of the five steps', async () => {
  const { standin } = await openScreen(Unsubscribe);
  await press('申请注销');
  expect(screen.getByText('请阅读并同意注销须知')).toBeOnTheScreen();
  await press('《注销须知》');
  await press('已阅读并同意');
  await press('申请注销');
  await press('下一步');
  expect(screen.getByText('短信验证码不能为空')).toBeOnTheScreen();
  await press('获取验证码');
  expect(screen.getByText('申请注销短信验证码已发送至138****0001')).toBeOnTheScreen();
  await type('请输入短信验证码', '000000');
  await press('下一步');
  expect(screen.getByText('您输入的验证码有误！')).toBeOnTheScreen();
  await type('请输入短信验证码', '123456');
  await press('下一步');
  await type('注销原因', 'x');
  // The buttons of all steps are in the same place.
  await pressAt(10, '提交');
  await pressAt(10, '确定');
  expect(standin.sent('applyCancelAccountNew')).toEqual([]);
  await pressAt(200, '确定');
  expect(standin.sent('applyCancelAccountNew')[0]?.fields.reason).toBe('这个账号不想用了,x');
  expect(replace).toHaveBeenCalledWith('Login');
  expect(session().ssoLoginToken).not.toBe('');
});
