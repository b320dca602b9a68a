import { act, screen, waitFor } from '@testing-library/react-native';
import { signIn } from '../../../test/backend';
import { openScreen } from '../../../test/openScreen';
import { setUserInfo } from '../../core/store';
import { MessageCenter } from './MessageCenter';

test('MessageCenter: loads the messages again when the same user signs in again', async () => {
  const { standin } = await openScreen(MessageCenter);
  await waitFor(() => expect(screen.queryByLabelText('加载中')).not.toBeOnTheScreen());
  act(() => setUserInfo({ ssoLoginToken: '' }));
  expect(screen.getByText('请登录查看消息！')).toBeOnTheScreen();
  await act(() => signIn(standin));
  await waitFor(() => expect(standin.sent('delegateList')).toHaveLength(2));
});
