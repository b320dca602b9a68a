import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { openScreen } from '../../test/openScreen';
import { Provider } from '../core/kit/Provider';
import { ProcurementGoodsGrid } from './ProcurementGoodsGrid';
import { ProcurementHeader } from './ProcurementHeader';

test('ProcurementHeader: reports the position of the selected category', () => {
  const setListFilter = jest.fn();
  render(<ProcurementHeader setListFilter={setListFilter} />, { wrapper: Provider });
  const chips = screen.getAllByRole('radio');
  for (const position of [3, 6]) fireEvent.press(chips[position] as (typeof chips)[0]);
  fireEvent.press(screen.getByText('专区采购'));
  expect(setListFilter.mock.calls).toEqual([
    [0, -1],
    [3, -1],
    [6, -1],
  ]);
});

test('ProcurementGoodsGrid: loads its products when the page asks for them', async () => {
  const getData = jest.fn(async () => ({ list: [{ goodsName: '冰箱', price: 1999 }], total: 1 }));
  const grid = createRef<{ reload: () => Promise<void> }>();
  await openScreen(() => <ProcurementGoodsGrid ref={grid} getData={getData} />);
  expect(getData).not.toHaveBeenCalled();
  await act(async () => grid.current?.reload());
  expect(screen.getByText('冰箱')).toBeOnTheScreen();
  expect(screen.getByText('￥1999')).toBeOnTheScreen();
});
