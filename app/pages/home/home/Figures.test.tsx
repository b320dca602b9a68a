import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../../test/openScreen';
import { Figures } from './Figures';

test.each([
  ['demo', 'findComprehensiveEvaluation', '销售总额(万元)', /^1?\d{3}$/],
  ['store', 'findPurchaseReport', '零售额(万元)', '46.8'],
])(
  'the figures of %s that did not come are no zeros, and can be asked for again',
  async (account, on, label, figure) => {
    await openScreen(Figures, {
      account,
      before: ({ faults }) => faults.add({ on, refuse: '系统繁忙', times: 1 }),
    });
    const again = await screen.findAllByLabelText('系统繁忙，重试');
    expect(screen.getByText(label)).toBeOnTheScreen();
    expect(screen.queryAllByText(/^0(\.0)?%?$/)).toHaveLength(0);
    fireEvent.press(again[0] as never);
    expect((await screen.findAllByText(figure)).length).toBeGreaterThan(0);
    await waitFor(() => expect(screen.queryAllByText('--')).toHaveLength(0));
  },
);
