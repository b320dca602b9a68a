import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import SharedReturnList from './SharedReturnList';

const list = 'unifyWarehouseReturnList';

test('SharedReturnList: shows the same filter in the bar and the drawer, and requests filtered rows', async () => {
  const { standin } = await openScreen(SharedReturnList);
  const lastRequest = () => standin.sent(list).at(-1)?.fields;
  const rows = await screen.findAllByText(/^TH/);
  const returnNumber = `${rows.at(-1)?.props.children}`;
  expect(rows.length).toBeGreaterThan(1);
  expect(lastRequest()).toEqual({ loginType: 'CS', pageNo: '1' });

  await press('状态');
  fireEvent.press(await screen.findByRole('radio', { name: '待入库' }));
  await waitFor(() => expect(lastRequest()).toMatchObject({ pageNo: '1', status: '20' }));

  await press('筛选');
  fireEvent.press(await screen.findByRole('radio', { name: '待入库', checked: true }));
  fireEvent.changeText(screen.getByPlaceholderText('请输入退货单号'), returnNumber);
  await press('确定');
  await waitFor(() =>
    expect(lastRequest()).toMatchObject({ status: '', returnOrderCode: returnNumber }),
  );
  expect(within(screen.getByTestId('rows')).getAllByText(/^TH/)).toHaveLength(1);
  expect(standin.sent(list)).toHaveLength(3);
});
