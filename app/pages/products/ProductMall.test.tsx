import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { setUserInfo } from '../../core/store';
import ProductMall from './ProductMall';

const wait = (time: number) => act(() => new Promise(done => setTimeout(done, time)));

test('ProductMall: sorts the products by price', async () => {
  const { standin } = await openScreen(ProductMall);
  expect(await screen.findByText('KFR-50GW/LY1')).toBeTruthy();
  const requests = () => standin.sent('product/search').map(({ fields }) => fields);
  expect(requests()).toEqual([
    expect.objectContaining({ sortField: 'scoreOverall', sortType: 'desc', tabRangeType: 'all' }),
  ]);
  // A tap right after new rows appear is ignored, because it was meant for the old ones.
  fireEvent.press(screen.getByText('价格'));
  expect(requests()).toHaveLength(1);
  await wait(600);
  fireEvent.press(screen.getByText('价格'));
  await waitFor(() => expect(requests()).toHaveLength(2));
  expect(requests()[1]).toMatchObject({ sortField: 'price', sortType: 'asc' });
});

test('ProductMall: shows the number of pieces in the cart', async () => {
  await openScreen(ProductMall);
  expect(await screen.findByLabelText(/购物车，[1-9]\d*件/)).toBeTruthy();
});

test('ProductMall: loads no products for users who may not buy', async () => {
  const { standin } = await openScreen(ProductMall, {
    before: () => setUserInfo({ account: { account: 'demo', loginSystem: '7' } }),
  });
  expect(await screen.findByText('您暂无此权限')).toBeTruthy();
  expect(standin.sent('product/search')).toHaveLength(0);
});
