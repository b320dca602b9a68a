import { screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { AppStorage } from '../../core/AppStorage';
import { NavigationService } from '../../core/NavigationService';
import { savedPassword } from '../../core/savedPassword';
import { session, setUserInfo } from '../../core/store';
import Setting from './Setting';

const replace = jest.spyOn(NavigationService, 'replace').mockImplementation(() => {});
const removePassword = jest.spyOn(savedPassword, 'remove').mockResolvedValue();
beforeEach(() => jest.clearAllMocks());

test("Setting: signs out even if the back end doesn't answer, and keeps only the dealer's code", async () => {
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
  expect(removePassword).toHaveBeenCalled();
  expect(replace).toHaveBeenCalledWith('Login');
});

test("Setting: can't sign out when nobody is signed in", async () => {
  await openScreen(Setting, { before: () => setUserInfo({ ssoLoginToken: '' }) });
  await press('退出登录');
  expect(screen.getByText('请先登录')).toBeOnTheScreen();
});
