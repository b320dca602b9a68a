import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import type { World } from '../../../../server/standin/world';
import { turnover } from '../../../../server/standin/world/figures';
import { openScreen } from '../../../../test/openScreen';
import { HomeFigures } from './HomeFigures';

/** What a dealer sold in the month of a day, in ten thousand yuan. */
function sold(world: World, dealer: number, of = dayjs()) {
  const month = of.format('YYYY-MM');
  return turnover(world, dealer, { from: month, to: month }).retail.amount / 10_000;
}

// The newest figures of the reports are yesterday's; a store knows its own at once.
const yesterday = dayjs().subtract(1, 'day');

test.each<[string, string, string, (world: World) => string]>([
  [
    'demo',
    'findComprehensiveEvaluation',
    '销售总额(万元)',
    world => sold(world, 501, yesterday).toFixed(0),
  ],
  ['store', 'findPurchaseReport', '零售额(万元)', world => sold(world, 505).toFixed(1)],
])(
  'the figures of %s that did not come are no zeros, and can be asked for again',
  async (account, on, label, figure) => {
    const { standin } = await openScreen(HomeFigures, {
      account,
      before: ({ faults }) => faults.add({ on, refuse: '系统繁忙', times: 1 }),
    });
    const again = await screen.findAllByLabelText('系统繁忙，重试');
    expect(screen.getByText(label)).toBeOnTheScreen();
    expect(screen.queryAllByText(/^0(\.0)?%?$/)).toHaveLength(0);
    fireEvent.press(again[0] as never);
    expect((await screen.findAllByText(figure(standin.world))).length).toBeGreaterThan(0);
    await waitFor(() => expect(screen.queryAllByText('--')).toHaveLength(0));
  },
);
