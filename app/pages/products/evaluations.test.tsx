import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import Favorites from './Favorites';
import GoodsEvaluation from './GoodsEvaluation';
import GoodsEvaluationList from './GoodsEvaluationList';

test("GoodsEvaluationList: can show only bad evaluations, even if the counts can't be loaded", async () => {
  const { standin } = await openScreen(GoodsEvaluationList, {
    params: { productId: 30_004 },
    before: ({ faults }) => faults.add({ on: 'countDetail', refuse: '统计服务繁忙' }),
  });
  expect(await screen.findByText('统计服务繁忙')).toBeTruthy();
  expect(await screen.findByText('外观大气，顾客很喜欢。')).toBeTruthy();
  fireEvent.press(screen.getByText('差评'));
  await waitFor(() => expect(!!screen.queryByText('外观大气，顾客很喜欢。')).toBe(false));
  // The whole list is compared, so an extra request fails too: one load without a filter, then one
  // with 'false' after the press.
  const requests = standin.sent('pageList').map(({ fields }) => fields);
  expect(requests).toEqual([
    expect.objectContaining({ evaluateTypeList: '', isFavorableComment: '' }),
    expect.objectContaining({ evaluateTypeList: '', isFavorableComment: 'false' }),
  ]);
});

test('Favorites: loads prices from the maker and from agents', async () => {
  const { standin } = await openScreen(Favorites);
  expect(await screen.findByText('KFR-26GW/LY1')).toBeTruthy();
  await waitFor(() => expect(screen.getAllByText(/^¥/).length).toBeGreaterThan(3));
  // Each source is asked once, although more than three prices are shown.
  expect(standin.sent('getPrices')).toHaveLength(1);
  expect(standin.sent('fxPrice')).toHaveLength(1);
});

test("GoodsEvaluation: never overwrites a draft that couldn't be loaded", async () => {
  const { standin } = await openScreen(GoodsEvaluation, {
    params: { productList: [{ orderNo: 'BHO1', productId: 30_004 }] },
    before: ({ faults }) => faults.add({ on: 'listByorderNo', refuse: '评价服务繁忙' }),
  });
  expect(await screen.findByText('评价服务繁忙')).toBeTruthy();
  expect(screen.queryByText('提交')).not.toBeOnTheScreen();
  // Leaving is tested as well, because a save on the way out would replace the draft that was
  // never read.
  fireEvent.press(screen.getByLabelText('返回'));
  expect(standin.sent('batchAdd')).toHaveLength(0);
});
