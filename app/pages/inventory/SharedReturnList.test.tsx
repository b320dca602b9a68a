import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import SharedReturnList from './SharedReturnList';

const list = 'unifyWarehouseReturnList';

test('the bar and the drawer show one choice, and the list is asked for what they say', async () => {
  const { standin } = await openScreen(SharedReturnList);
  const asked = () => standin.sent(list).at(-1)?.fields;
  const rows = await screen.findAllByText(/^TH/);
  const number = `${rows.at(-1)?.props.children}`;
  expect(rows.length).toBeGreaterThan(1);
  expect(asked()).toEqual({ loginType: 'CS', pageNo: '1' });

  await press('状态');
  fireEvent.press(await screen.findByRole('radio', { name: '待入库' }));
  await waitFor(() => expect(asked()).toMatchObject({ pageNo: '1', status: '20' }));

  await press('筛选');
  fireEvent.press(await screen.findByRole('radio', { name: '待入库', checked: true }));
  fireEvent.changeText(screen.getByPlaceholderText('请输入退货单号'), number);
  await press('确定');
  await waitFor(() => expect(asked()).toMatchObject({ status: '', returnOrderCode: number }));
  expect(within(screen.getByTestId('rows')).getAllByText(/^TH/)).toHaveLength(1);
  expect(standin.sent(list)).toHaveLength(3);
});
