import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import type { World } from '../../../../server/standin/world';
import { turnover } from '../../../../server/standin/world/figures';
import { press } from '../../../../test/gestures';
import { openScreen } from '../../../../test/openScreen';
import * as dates from '../../../components/dayOf';
import { setUserInfo } from '../../../core/store';
import { HomeFigures } from './HomeFigures';

/** A dealer's retail sales in the month of the given day, in ten thousand yuan. */
function retailSales(world: World, dealer: number, day = dayjs()) {
  const month = day.format('YYYY-MM');
  return turnover(world, dealer, { from: month, to: month }).retail.amount / 10_000;
}

// Reports end with yesterday. Only a store's own figures include today.
const yesterday = dayjs().subtract(1, 'day');

test.each<[string, string, string, (world: World) => string]>([
  [
    'demo',
    'findComprehensiveEvaluation',
    '销售总额(万元)',
    world => retailSales(world, 501, yesterday).toFixed(0),
  ],
  ['store', 'findPurchaseReport', '零售额(万元)', world => retailSales(world, 505).toFixed(1)],
])(
  'HomeFigures: for %s, figures that failed are shown as "--" and can be loaded again',
  async (account, on, label, figure) => {
    const { standin } = await openScreen(HomeFigures, {
      account,
      before: ({ faults }) => faults.add({ on, refuse: '系统繁忙', times: 1 }),
    });
    const retryButtons = await screen.findAllByLabelText('系统繁忙，重试');
    expect(screen.getByText(label)).toBeOnTheScreen();
    expect(screen.queryAllByText(/^0(\.0)?%?$/)).toHaveLength(0);
    fireEvent.press(retryButtons[0] as never);
    expect((await screen.findAllByText(figure(standin.world))).length).toBeGreaterThan(0);
    await waitFor(() => expect(screen.queryAllByText('--')).toHaveLength(0));
  },
);

test('HomeFigures: loads the figures of dealer and store again on a new day', async () => {
  const today = jest.spyOn(dates, 'today');
  const { standin } = await openScreen(HomeFigures);
  await press('专卖店');
  await waitFor(() => expect(standin.sent('exclusive/findDelivery')).toHaveLength(1));
  today.mockReturnValue('2099-01-01');
  act(() => setUserInfo({ cartNum: 1 }));
  await waitFor(() => expect(standin.sent('exclusive/findDelivery')).toHaveLength(2));
  await press('经营指标');
  await waitFor(() => expect(standin.sent('findComprehensiveEvaluation')).toHaveLength(2));
  today.mockRestore();
});
