import { screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import RetailordersNew2 from './RetailordersNew2';

test('a few pieces have no tour of their own', async () => {
  await openScreen(RetailordersNew2);
  await screen.findByText('工程');
  await press('工程');
  await press('直送工地');
  await screen.findByText('满6件才能选择直送工地');
  expect(screen.getByRole('radio', { name: '直送工地', checked: false })).toBeTruthy();
});

test.each([
  ['before others are asked for', ['自提', '工程']],
  ['meanwhile', ['工程', '自提']],
])('a way that is chosen %s stands as long as it is offered', async (_, presses) => {
  const { standin } = await openScreen(RetailordersNew2);
  await screen.findByText('自提', {}, { timeout: 5000 });
  standin.faults.add({ on: 'GetDeliveryMethod', delay: 300 });
  for (const name of presses) await press(name);
  await screen.findByText('直送工地');
  expect(screen.getByRole('radio', { name: '自提', checked: true })).toBeTruthy();
});
