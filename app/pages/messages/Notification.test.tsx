import { screen, waitFor } from '@testing-library/react-native';
import { accountNamed } from '../../../server/standin/world/accounts';
import { messagesOf } from '../../../server/standin/world/messages';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { setUserInfo } from '../../core/store';
import Notification from './Notification';

const clearLabel = '清除未读';

test('Notification: marks the selected groups as read, and updates the numbers', async () => {
  const { standin } = await openScreen(Notification);
  await screen.findByText('订单通知');
  const unread = () =>
    messagesOf(standin.world, accountNamed(standin.world, 'demo')).notices.filter(
      ({ done }) => !done,
    );
  // The group with the newest notice is first.
  const groups = [...new Set(unread().map(({ group }) => group))];

  await press(clearLabel);
  await press(clearLabel);
  expect(screen.getByText('请至少勾选一条通知')).toBeTruthy();
  expect(standin.sent('batchRead')).toHaveLength(0);

  await press('选择第2项');
  await press('选择第1项');
  await press(clearLabel);
  expect(standin.sent('batchRead')[0]?.fields).toMatchObject({
    priceMessageIds: [],
    type: groups.slice(0, 2).join(','),
  });
  await waitFor(() => expect(!!screen.queryByText('订单通知')).toBe(false));
  expect(screen.queryByText('全选')).not.toBeOnTheScreen();
  const unreadCount = `${unread().length}`;
  expect(screen.getByText(unreadCount)).toBeTruthy();

  await press('已读');
  await screen.findByText('订单通知');
  expect(screen.getByText(unreadCount)).toBeTruthy();
  expect(screen.queryByText(clearLabel)).not.toBeOnTheScreen();
});

test('Notification: requests nothing for users without a role at a dealer', async () => {
  const { standin } = await openScreen(Notification, {
    before: () => setUserInfo({ zyPartInfo: [], fxPartInfo: [] }),
  });
  expect(screen.getByText('暂无权限哦~')).toBeTruthy();
  expect(standin.sent('notice/page')).toHaveLength(0);
});
