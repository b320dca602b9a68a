import { screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { AppStorage } from '../../core/AppStorage';
import { NavigationService } from '../../core/NavigationService';
import { savedPassword } from '../../core/savedPassword';
import { session, setUserInfo } from '../../core/store';
import Setting from './Setting';

const replace = jest.spyOn(NavigationService, 'replace').mockImplementation(() => {});
const forgotten = jest.spyOn(savedPassword, 'remove').mockResolvedValue();
beforeEach(() => jest.clearAllMocks());

test('signing out works without the back end, and takes all along but the dealer', async () => {
  await AppStorage.setStore('AnnualReportData', 'figures');
  const { standin } = await openScreen(Setting);
  standin.faults.add({ on: 'logout.nd', lost: 'request' });
  await press('退出登录');
  await press('取消');
  expect(session().ssoLoginToken).not.toBe('');
  await press('退出登录');
  await press('确定');
  expect(screen.getByText('退出成功')).toBeOnTheScreen();
  expect(session()).toMatchObject({
    ssoLoginToken: '',
    sessionid: '',
    controlMenu: '',
    shopMsid: '',
    LoginParam: {},
    account: undefined,
    kdvCode: 'V8001001',
  });
  expect(await AppStorage.getStore('AnnualReportData')).toBe('');
  expect(forgotten).toHaveBeenCalled();
  expect(replace).toHaveBeenCalledWith('Login');
});

test('nobody signed in: nothing to sign out of', async () => {
  await openScreen(Setting, { before: () => setUserInfo({ ssoLoginToken: '' }) });
  await press('退出登录');
  expect(screen.getByText('请先登录')).toBeOnTheScreen();
});
