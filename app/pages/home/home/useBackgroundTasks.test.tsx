import { act, waitFor } from '@testing-library/react-native';
import { signIn } from '../../../../test/backend';
import { openScreen } from '../../../../test/openScreen';
import { NavigationService } from '../../../core/NavigationService';
import { onPushClicked } from '../../../core/pushTarget';
import { setUserInfo } from '../../../core/store';
import { useBackgroundTasks } from './useBackgroundTasks';

const Page = () => {
  useBackgroundTasks();
  return null;
};

test.each(['demo', 'grid'])(
  'useBackgroundTasks: looks for new versions of the app for %s',
  async account => {
    const { standin } = await openScreen(Page, { account });
    await waitFor(() => expect(standin.sent('appVersion')).toHaveLength(1));
  },
);

test('useBackgroundTasks: opens a clicked notification once the user has signed in', async () => {
  const open = jest.spyOn(NavigationService, 'open').mockReturnValue(undefined);
  const { standin } = await openScreen(Page, {
    before: () => setUserInfo({ ssoLoginToken: '' }),
  });
  await act(() => onPushClicked('{"type":"T"}'));
  expect(open).not.toHaveBeenCalled();
  await act(() => signIn(standin));
  await waitFor(() => expect(open).toHaveBeenCalledWith('NotificationList', expect.anything()));
});
