import { waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import FxDirectOrderList from './FxDirectOrderList';

test('FxDirectOrderList: filters by the day of the review', async () => {
  const { standin } = await openScreen(FxDirectOrderList, { account: 'agent' });
  await press('筛选');
  await press('审核日期，开始日期');
  await press('15');
  await press('确定');
  await waitFor(() =>
    expect(standin.sent('POST /order/list').at(-1)?.fields.sapBeginDate).toMatch(/-15$/),
  );
});
