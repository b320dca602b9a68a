import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { openScreen } from '../../../test/openScreen';
import { ListScreen } from './ListScreen';
import { numberRange, type Terms, text } from './list/criteria';

const load = jest.fn(async (_: Terms) => ({ list: ['第一行'], totalPage: 1 }));

const Stocks = () => (
  <ListScreen<string>
    drawer={[text('型号', 'model'), numberRange('库龄', 'from', 'to')]}
    checks={[[({ from, to }) => Number(from) > Number(to), '请输入正确的库龄']]}
    resetsAtOnce
    load={load}
    row={row => <Text>{row}</Text>}
    empty="暂无数据"
  />
);

test('a drawer with answers that can’t be asked with stays open and tells why', async () => {
  await openScreen(Stocks);
  await screen.findByText('第一行');
  const type = (label: string, value: string) =>
    fireEvent.changeText(screen.getByLabelText(label), value);

  fireEvent.press(screen.getByText('筛选'));
  type('库龄，最小', '90');
  type('库龄，最大', '30');
  fireEvent.press(screen.getByText('确定'));
  await screen.findByText('请输入正确的库龄');
  expect(load).toHaveBeenCalledTimes(1);

  type('库龄，最大', '120');
  // Two taps within a tenth of a second would be one.
  await act(() => new Promise(done => setTimeout(done, 120)));
  fireEvent.press(screen.getByText('确定'));
  await waitFor(() =>
    expect(load).toHaveBeenLastCalledWith({ model: '', from: '90', to: '120' }, 1),
  );

  fireEvent.press(screen.getByText('筛选'));
  fireEvent.press(screen.getByText('重置'));
  await waitFor(() => expect(load).toHaveBeenLastCalledWith({ model: '', from: '', to: '' }, 1));
  expect(screen.getByText('重置')).toBeTruthy();
});
