import { backend, signIn } from '../../../../test/backend';
import { AppStorage } from '../../../core/AppStorage';
import { NavigationService } from '../../../core/NavigationService';
import * as PlatformFlags from '../../../core/PlatformFlags';
import { openParkedPush } from '../../../core/pushTarget';
import { session, setUserInfo } from '../../../core/store';
import { keepPolicy, refreshMenus } from './duties';

describe('the menus', () => {
  const before = { list: [{ id: 1, sourceName: '以前的' }] };

  test('are replaced together, or stay as they were', async () => {
    const standin = backend();
    await signIn(standin);
    setUserInfo({ controlMenu: before });
    standin.faults.add({ on: 'getFrontMsg', refuse: '系统繁忙', times: 1 });
    await expect(refreshMenus()).rejects.toThrow();
    expect(session().controlMenu).toBe(before);
    await refreshMenus();
    expect(session().controlMenu).toMatchObject({
      list: expect.arrayContaining([expect.objectContaining({ sourceName: '采购中心' })]),
    });
  });

  test('that arrive after a sign-out give nobody any rights', async () => {
    const standin = backend();
    await signIn(standin);
    const refreshed = refreshMenus();
    setUserInfo({ ssoLoginToken: '', controlMenu: '' });
    await refreshed.catch(() => {});
    expect(session().controlMenu).toBe('');
  });
});

test.each([
  ['an accepted policy that has changed is asked about anew', '1', 'old', ['0', '2024-01']],
  ['an accepted policy without a key stays accepted', '1', '', ['1', '']],
  ['a policy that nobody has accepted is only noted', '0', 'old', ['0', '2024-01']],
])('on iOS %s', async (_, accepted, known, kept) => {
  jest.replaceProperty(PlatformFlags, 'isIOS', true);
  backend();
  await AppStorage.setStore('isXyPopShow', accepted);
  await AppStorage.setStore('xyPopKey', known);
  await keepPolicy();
  const stored = await Promise.all(['isXyPopShow', 'xyPopKey'].map(AppStorage.getStore));
  expect(stored).toEqual(kept);
  expect(await AppStorage.getStore('xyPopSroreHtml')).toContain('隐私政策');
  jest.restoreAllMocks();
});

test.each([
  [
    { type: 'T', oneId: '101007', twoName: '巡检', type2: '3' },
    ['NotificationList', { isRead: false, code: '101007', title: '巡检', type: '' }],
  ],
  [{ id: 1 }, undefined],
  ['', undefined],
])('a notification that waited, %j, opens once', async (payload, opened) => {
  const open = jest.spyOn(NavigationService, 'open').mockImplementation(() => {});
  setUserInfo({ firstNotification: true });
  await AppStorage.setStore('navigateObj', payload);
  await openParkedPush();
  expect(open.mock.calls[0]).toEqual(opened);
  expect(session().firstNotification).toBe(false);
  expect(await AppStorage.getStore('navigateObj')).toEqual({});
  open.mockRestore();
});
