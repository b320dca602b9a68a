import type { StockRow } from '../../../api/records/stock';
import { approvalFault, questionOf, type Served } from './approval';

const line = (model: string, ordered: number, ...taken: [number, Partial<StockRow>?][]) =>
  ({
    of: { model, backnowledgedQty: ordered },
    portions: taken.map(([quantity, changes]) => ({
      quantity,
      stock: { productCode: 1, model, wmrWarehouse: 'A', invStatusId: '10', bigQty: 3, ...changes },
    })),
  }) as Served;

test.each([
  ['more than there is', [line('A', 5, [4])], '出库数量不能大于可用数量'],
  ['nowhere to take it from', [line('A', 5, [1, { wmrWarehouse: '' }])], '仓库不能为空'],
  ['no grade', [line('A', 5, [1, { invStatusId: '' }])], '库存状态不能为空'],
  ['more than was ordered', [line('A', 5, [3], [3])], '明细中出库数量不可超过下单数量'],
  [
    "one owner's goods beside everybody's",
    [line('A', 5, [1, { isChooseOwnerNumber: 1 }], [1])],
    '请选择指定货主库存或者不选择指定货主，勿混合选择',
  ],
  ['nothing to send', [line('A', 5, [0]), line('B', 1)], '合计出库数要大于0'],
  ['a part of it', [line('A', 5, [3], [1]), line('B', 1)], undefined],
])('%s', (_, lines, refusal) => {
  expect(approvalFault(lines)).toBe(refusal);
});

test('what is served in part, or forgotten, is named before the rest is given up', () => {
  const full = line('A', 2, [2]);
  expect(questionOf([full])).toBe('确认是否同意？');
  expect(questionOf([full, line('B', 5, [3]), line('C', 1, [0]), line('D', 1)])).toBe(
    '您当前选择的B、C、D出库数量小于分销商下单数量,未满足的部分将作废,是否确认审核通过',
  );
});
