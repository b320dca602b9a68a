import * as Notifications from 'expo-notifications';
import { push } from './push';

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove() {} })),
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  setNotificationHandler: jest.fn(),
}));

const click = (
  identifier: string,
  source: object = { content: { data: { payload: identifier } } },
) =>
  ({
    notification: { request: { identifier, content: { data: null }, ...source } },
  }) as unknown as Notifications.NotificationResponse;

test('push.onClicked: reports each click once, including the one that started the app', () => {
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(click('first'));
  const clicked = jest.fn();
  push.onClicked(clicked);
  const [listener] = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock
    .calls[0] as [(response: Notifications.NotificationResponse) => void];
  listener(click('first'));
  listener(click('second'));
  listener(click('third', { trigger: { type: 'push', payload: { aps: {}, payload: 'third' } } }));
  const expected = ['first', 'second', 'third'].map(payload => [{ payload }]);
  expect(clicked.mock.calls).toEqual(expected);
});
