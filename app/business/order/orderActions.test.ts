import type { EvaluationProduct } from '../../api/records/evaluations';
import { NavigationService } from '../../core/NavigationService';
import { evaluationActions } from './orderActions';

test('evaluationActions: a product on two lines is evaluated once', () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const lines = [7, 8, 7].map(productId => ({ productId, evaluation: 1 }));
  const actions = evaluationActions(
    () => lines,
    ({ productId }) => ({ productId, orderNo: 'B1', imageUrl: '', model: '' }),
  );
  for (const { run } of actions) run?.({});
  const lists = navigate.mock.calls.map(
    ([, params = {}]) => params.productList as EvaluationProduct[],
  );
  const productIds = lists.map(list => list.map(({ productId }) => productId));
  expect(productIds).toEqual([
    [7, 8],
    [7, 8],
  ]);
});
