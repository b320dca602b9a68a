import { screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import RepairReport from './RepairReport';

test('RepairReport: opens without the brand if it can’t be loaded', async () => {
  await openScreen(RepairReport, {
    params: { type: 'submit', productName: 'BD-203LY1', store: { id: 700101 } },
    before: ({ faults }) => faults.add({ on: 'queryBrand', lost: 'request', instead: 502 }),
  });
  await screen.findByText('提交');
});
