import { waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/openScreen';
import { useBackgroundTasks } from './useBackgroundTasks';

test.each(['demo', 'grid'])(
  'useBackgroundTasks: looks for new versions of the app for %s',
  async account => {
    const Page = () => {
      useBackgroundTasks();
      return null;
    };
    const { standin } = await openScreen(Page, { account });
    await waitFor(() => expect(standin.sent('appVersion')).toHaveLength(1));
  },
);
