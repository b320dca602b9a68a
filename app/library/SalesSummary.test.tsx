import { screen } from '@testing-library/react-native';
import { openScreen } from '../../test/openScreen';
import { SalesSummary } from './SalesSummary';

test('SalesSummary: shows "--" and a retry when its report is refused', async () => {
  const { standin } = await openScreen(SalesSummary, {
    before: ({ faults }) => faults.add({ on: 'homepageSalesReport', refuse: '报表维护中' }),
  });
  expect(await screen.findByText(/^较上月 [\d.]+%$/)).toBeOnTheScreen();
  expect(screen.getAllByText('--').length).toBeGreaterThan(0);
  expect(screen.getByLabelText('报表维护中，重试')).toBeOnTheScreen();
  expect(screen.queryByText('报表维护中')).not.toBeOnTheScreen();
  expect(standin.sent('frontChannel')).toHaveLength(1);
});
