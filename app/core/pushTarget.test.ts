import { AppStorage } from './AppStorage';
import { NavigationService } from './NavigationService';
import { openParkedPush } from './pushTarget';

test.each([
  [
    { type: 'T', oneId: '101007', twoName: '巡检', type2: '3' },
    ['NotificationList', { isRead: false, code: '101007', title: '巡检', type: '' }],
  ],
  [{ id: 1 }, undefined],
  ['', undefined],
])('openParkedPush: opens the stored notification %j once', async (payload, expected) => {
  const open = jest.spyOn(NavigationService, 'open').mockImplementation(() => {});
  await AppStorage.setStore('navigateObj', payload);
  await openParkedPush();
  expect(open.mock.calls[0]).toEqual(expected);
  expect(await AppStorage.getStore('navigateObj')).toEqual({});
  open.mockRestore();
});
