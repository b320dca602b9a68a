import { screen } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import { session } from '../../core/store';
import AccountManagement from './AccountManagement';
import ChangePassword from './ChangePassword';
import OperatingUser from './OperatingUser';

const back = jest.spyOn(NavigationService, 'goBack').mockImplementation(() => {});
const open = jest.spyOn(NavigationService, 'open').mockImplementation(() => {});
beforeEach(() => jest.clearAllMocks());

const clerk = {
  accountType: '用户账号',
  accountId: 9002,
  account: 'demo01',
  userName: '刘洋',
  userPhone: '13800000002',
  email: 'demo01@example.com',
};

describe('AccountManagement', () => {
  test('resets passwords, and shows the reason if that failed', async () => {
    const { standin } = await openScreen(AccountManagement);
    await screen.findByText('demo01');
    await press('重置密码');
    expect(screen.getByText(/^密码重置成功！/)).toBeOnTheScreen();
    await press('知道了');
    for (const account of standin.world.accounts) account.mobile = '';
    await press('重置密码');
    expect(screen.getByText('该账号未预留手机号')).toBeOnTheScreen();
  });

  test('lets clerks only edit accounts and change passwords', async () => {
    await openScreen(AccountManagement, { account: 'demo01' });
    await screen.findByText('demo01');
    for (const action of ['新增用户账号', '重置密码', '失效'])
      expect(screen.queryByRole('button', { name: action })).not.toBeOnTheScreen();
    expect(screen.getAllByText('修改密码').length).toBe(screen.getAllByText('编辑').length);
  });

  test("can't edit marketing managers' accounts, and refers to the PC version", async () => {
    await openScreen(AccountManagement, {
      before: ({ world }) => {
        for (const { rights } of world.accounts) rights.works = ['14181287853'];
      },
    });
    await screen.findByText('demo01');
    await press('编辑');
    expect(screen.getByText(/请到PC端操作$/)).toBeOnTheScreen();
    expect(open).not.toHaveBeenCalled();
  });
});

describe('OperatingUser', () => {
  test('saves all rights at once', async () => {
    const { standin } = await openScreen(OperatingUser, {
      // A colleague has changed the email address since the list was loaded.
      params: { ...clerk, email: 'before@example.com' },
      before: ({ faults }) => faults.add({ on: 'accountList', alter: ['numbers'] }),
    });
    await screen.findByText('采购员');
    await type('手机', '1380000000');
    await press('提交');
    expect(screen.getByText('请填写11位的手机号码')).toBeOnTheScreen();
    await type('手机', '13800000009');
    await press('提交');
    expect(standin.sent('saveCustBasePermissionList')[0]?.fields).toMatchObject({
      userName: '刘洋',
      phone: '13800000009',
      email: 'demo01@example.com',
      custAccountId: 9002,
      operateType: 'edit',
      roleIds: [601],
      wareHouseIds: ['700101'],
      shopIds: [],
    });
    expect(back).toHaveBeenCalledTimes(1);
  });

  test("also changes the signed-in user's own data in the session", async () => {
    await openScreen(OperatingUser, { account: 'demo01', params: clerk });
    await type('手机', '13800000009');
    await type('邮箱', 'liu@example.com ');
    await press('提交');
    expect(session().account).toMatchObject({
      account: 'demo01',
      mobile: '13800000009',
      email: 'liu@example.com',
    });
  });

  test("uses the account's data from the list if they can't be loaded again", async () => {
    await openScreen(OperatingUser, {
      params: clerk,
      before: ({ faults }) => faults.add({ on: 'accountList', refuse: '系统繁忙' }),
    });
    expect(await screen.findByDisplayValue('13800000002')).toBeOnTheScreen();
  });

  test("can't be saved when the rights couldn't be loaded", async () => {
    const fault = { on: 'getCustBasePermissionData', refuse: '权限读取失败', times: 1 };
    await openScreen(OperatingUser, {
      params: { ...clerk, accountType: '管理账号' },
      before: ({ faults }) => faults.add(fault),
    });
    expect(await screen.findByText('权限读取失败')).toBeOnTheScreen();
    expect(screen.queryByText('提交')).not.toBeOnTheScreen();
    await press('点击重试');
    expect(await screen.findByText('老板')).toBeOnTheScreen();
  });
});

test('ChangePassword: checks the old password before it saves the new one', async () => {
  const { standin } = await openScreen(ChangePassword, {
    params: { account: 'demo01', accountId: 9002 },
  });
  const fill = async (oldPassword: string, password: string, repeated = password) => {
    await type('请输入旧密码', oldPassword);
    await type('请输入新密码', password);
    await type('请确认新密码', repeated);
    await press('提交');
  };
  await fill('Lanyue@2024', 'Haifeng#1', 'Haifeng#2');
  expect(screen.getByText('您输入的两次密码不一致')).toBeOnTheScreen();
  await fill('Lanyue@2024', 'short');
  expect(screen.getByText('密码至少8位，不能超过20位')).toBeOnTheScreen();
  expect(standin.sent('isPassword')).toHaveLength(0);
  await fill('wrong', 'Haifeng#1');
  expect(screen.getByText('原密码不匹配')).toBeOnTheScreen();
  expect(standin.sent('editEnterpriseUser')).toHaveLength(0);
  await fill('Lanyue@2024', 'Haifeng#+1');
  expect(standin.world.accounts.find(({ id }) => id === 9002)?.password).toBe('Haifeng#+1');
  expect(back).toHaveBeenCalledTimes(1);

  standin.faults.add({ on: 'isPassword', refuse: '请稍后再试' });
  await fill('Lanyue@2024', 'Haifeng#2');
  expect(screen.getByText('请稍后再试')).toBeOnTheScreen();
});
