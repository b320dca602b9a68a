import { waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/openScreen';
import { useDuties } from './useDuties';

test.each(['demo', 'grid'])('%s is offered newer versions of the app', async account => {
  const Page = () => {
    useDuties();
    return null;
  };
  const { standin } = await openScreen(Page, { account });
  await waitFor(() => expect(standin.sent('appVersion')).toHaveLength(1));
});
