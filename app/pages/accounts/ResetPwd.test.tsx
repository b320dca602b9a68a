import { screen } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import ResetPwd from './ResetPwd';

const open = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});

const merchant = {
  custLoginName: 'demo',
  custFullName: '青岛海岚电器有限公司',
  custLegalPerson: '周海',
};

test('ResetPwd: shows why the back end refused a password', async () => {
  const { standin } = await openScreen(ResetPwd, { params: { ...merchant, type: 'unAble' } });
  const fill = async (password: string, repeated = password) => {
    await type('请输入新密码', password);
    await type('请输入确认密码', repeated);
    await press('提交');
  };
  await fill('');
  expect(screen.getByText('请输入密码')).toBeOnTheScreen();
  await fill('12345678', '123456789');
  expect(screen.getByText('两次密码不一致')).toBeOnTheScreen();
  await fill('1234567');
  expect(screen.getByText('密码至少8位，不能超过20位')).toBeOnTheScreen();
  expect(standin.sent('modifyByQuestion')).toHaveLength(0);

  // The code of the answer means success, but its status is a refusal.
  await fill('12345678');
  expect(screen.getByText(/^密码需同时包含.*类型$/)).toBeOnTheScreen();
  expect(open).not.toHaveBeenCalled();
  await fill('Haifeng#2025');
  expect(standin.world.accounts[0]?.password).toBe('Haifeng#2025');
  expect(open).toHaveBeenCalledWith('Login');
});

test('ResetPwd: asks the user to try the new password when the answer is lost', async () => {
  const { standin } = await openScreen(ResetPwd, { params: { ...merchant, type: 'unAble' } });
  standin.faults.add({ on: 'modifyByQuestion', lost: 'answer' });
  await type('请输入新密码', 'Haifeng#2025');
  await type('请输入确认密码', 'Haifeng#2025');
  await press('提交');
  expect(screen.getByText(/请用新密码登录试试/)).toBeOnTheScreen();
  expect(screen.queryByText('请求超时')).not.toBeOnTheScreen();
  await press('知道了');
  expect(open).toHaveBeenLastCalledWith('Login');
});
