import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { setUserInfo } from '../../core/store';
import ProductMall from './ProductMall';

const rest = (time: number) => act(() => new Promise(done => setTimeout(done, time)));

test('products stand at once, and are sorted and narrowed by the bars above them', async () => {
  const { standin } = await openScreen(ProductMall);
  expect(await screen.findByText('KFR-50GW/LY1')).toBeTruthy();
  const asked = () => standin.sent('product/search').map(({ fields }) => fields);
  expect(asked()).toEqual([
    expect.objectContaining({ sortField: 'scoreOverall', sortType: 'desc', tabRangeType: 'all' }),
  ]);
  // A tap that comes with the new rows was meant for the old ones.
  fireEvent.press(screen.getByText('价格'));
  expect(asked()).toHaveLength(1);
  await rest(600);
  fireEvent.press(screen.getByText('价格'));
  await waitFor(() => expect(asked()).toHaveLength(2));
  expect(asked()[1]).toMatchObject({ sortField: 'price', sortType: 'asc' });
});

test('the cart counts what is in it, also when the day starts here', async () => {
  await openScreen(ProductMall);
  expect(await screen.findByLabelText(/购物车，[1-9]\d*件/)).toBeTruthy();
});

test('who may not buy is told so, and asks for nothing', async () => {
  const { standin } = await openScreen(ProductMall, {
    before: () => setUserInfo({ account: { account: 'demo', loginSystem: '7' } }),
  });
  expect(await screen.findByText('您暂无此权限')).toBeTruthy();
  expect(standin.sent('product/search')).toHaveLength(0);
});
