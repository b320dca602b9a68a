import * as Notifications from 'expo-notifications';
import { push } from './push';

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove() {} })),
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
}));

const click = (identifier: string) =>
  ({
    notification: { request: { identifier, content: { data: { payload: identifier } } } },
  }) as unknown as Notifications.NotificationResponse;

test('the click that started the app is told, and once', () => {
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(click('first'));
  const clicked = jest.fn();
  push.onClicked(clicked);
  const [listener] = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock
    .calls[0] as [(response: Notifications.NotificationResponse) => void];
  listener(click('first'));
  listener(click('second'));
  expect(clicked.mock.calls).toEqual([[{ payload: 'first' }], [{ payload: 'second' }]]);
});
