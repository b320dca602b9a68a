import { backend, signIn } from '../../../../test/backend';
import { AppStorage } from '../../../core/AppStorage';
import * as PlatformFlags from '../../../core/PlatformFlags';
import { session, setUserInfo } from '../../../core/store';
import { refreshMenus, savePolicy } from './backgroundTasks';

describe('refreshMenus', () => {
  const oldMenu = { list: [{ id: 1, sourceName: '以前的' }] };

  test('changes nothing if one of its requests fails', async () => {
    const standin = backend();
    await signIn(standin);
    setUserInfo({ controlMenu: oldMenu });
    standin.faults.add({ on: 'getFrontMsg', refuse: '系统繁忙', times: 1 });
    await expect(refreshMenus()).rejects.toThrow();
    expect(session().controlMenu).toBe(oldMenu);
    await refreshMenus();
    expect(session().controlMenu).toMatchObject({
      list: expect.arrayContaining([expect.objectContaining({ sourceName: '采购中心' })]),
    });
  });

  test('ignores answers that arrive after the user has signed out', async () => {
    const standin = backend();
    await signIn(standin);
    const refreshed = refreshMenus();
    setUserInfo({ ssoLoginToken: '', controlMenu: '' });
    await refreshed.catch(() => {});
    expect(session().controlMenu).toBe('');
  });
});

test.each([
  ['asks again after an accepted policy has changed', '1', 'old', ['0', '2024-01']],
  ['keeps an accepted policy without a key', '1', '', ['1', '']],
  ['only saves the key if no policy was accepted', '0', 'old', ['0', '2024-01']],
])('savePolicy on iOS: %s', async (_, storedConsent, knownKey, expected) => {
  jest.replaceProperty(PlatformFlags, 'isIOS', true);
  backend();
  await AppStorage.setStore('isXyPopShow', storedConsent);
  await AppStorage.setStore('xyPopKey', knownKey);
  await savePolicy();
  const stored = await Promise.all(['isXyPopShow', 'xyPopKey'].map(AppStorage.getStore));
  expect(stored).toEqual(expected);
  expect(await AppStorage.getStore('xyPopSroreHtml')).toContain('隐私政策');
  jest.restoreAllMocks();
});
