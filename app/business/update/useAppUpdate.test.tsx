import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import '../../api';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { session, setUserInfo } from '../../core/store';
import { device } from '../../platform/device';
import { updates } from '../../platform/updates';
import { useAppUpdate } from './useAppUpdate';

jest.mock('../../platform/updates', () => ({
  updates: { check: jest.fn(), install: jest.fn(), restart: jest.fn(), label: '12' },
}));
const { check, install, restart } = jest.mocked(updates);

function Page() {
  const app = useAppUpdate();
  return (
    <Button onPress={() => app.check({ byUser: true })}>
      <Text>检测更新</Text>
    </Button>
  );
}

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(device, { appVersion: '1.2', buildNumber: '7' });
  install.mockResolvedValue();
});

const published = (version: string, appurl = 'https://store.test') =>
  openScreen(Page, {
    before: standin => {
      setUserInfo({ appversion: '' });
      Object.assign(standin.world.newestApp, { version, appurl });
    },
  });

test('useAppUpdate: names the version in requests, and sends older apps to the store', async () => {
  await published('1.2.3.4');
  expect(session().appversion).toBe('v1.2(build 7, res 12)');
  await press('检测更新');
  expect(screen.getByText('更棒体验就在V1.2.3.4：')).toBeOnTheScreen();
  expect(check).not.toHaveBeenCalled();
  await act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByText('发现新版本')).not.toBeOnTheScreen();
});

test.each`
  waiting                                 | shown                             | button        | restarts
  ${undefined}                            | ${'已是最新版本'}                 | ${undefined}  | ${0}
  ${{ description: '修复问题 ' }}         | ${undefined}                      | ${undefined}  | ${0}
  ${{ description: '修复问题' }}          | ${'修复问题'}                     | ${'立即更新'} | ${1}
  ${{ description: '' }}                  | ${'有新版本了，是否更新？'}       | ${'稍后'}     | ${0}
  ${{ description: '', mandatory: true }} | ${'本应用已发布最新版本，请更新'} | ${'更新'}     | ${1}
`(
  'useAppUpdate: for the update $waiting, shows $shown and restarts $restarts times',
  async ({ waiting, shown, button, restarts }) => {
    // "1.2.3" doesn't count as newer than "1.2".
    await published('1.2.3');
    check.mockResolvedValue(waiting);
    await press('检测更新');
    if (shown) expect(screen.getByText(shown)).toBeOnTheScreen();
    if (button) await press(button);
    await act(async () => {});
    expect(restart).toHaveBeenCalledTimes(restarts);
    expect(install).toHaveBeenCalledTimes(waiting && button !== '稍后' ? 1 : 0);
  },
);

test("useAppUpdate: doesn't restart while the user fills in a form", async () => {
  const { navigation } = await published('1.2');
  check.mockResolvedValue({ description: '修复问题' });
  let endInstall = () => {};
  install.mockReturnValue(
    new Promise(resolve => {
      endInstall = resolve;
    }),
  );
  await press('检测更新');
  await press('立即更新');
  await act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByText(/更新中/)).not.toBeOnTheScreen();
  await act(async () => navigation.dispatch(StackActions.push('screen')));
  await act(async () => endInstall());
  expect(restart).not.toHaveBeenCalled();
});
