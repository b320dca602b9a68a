import type { StockRow } from '../../../api/records/stock';
import { type ApprovalLine, approvalFault, approvalQuestion } from './approval';

const line = (
  model: string,
  orderedQuantity: number,
  ...portions: [number, Partial<StockRow>?][]
) =>
  ({
    item: { model, backnowledgedQty: orderedQuantity },
    portions: portions.map(([quantity, changes]) => ({
      quantity,
      stock: { productCode: 1, model, wmrWarehouse: 'A', invStatusId: '10', bigQty: 3, ...changes },
    })),
  }) as ApprovalLine;

test.each([
  ['refuses more than is available', [line('A', 5, [4])], '出库数量不能大于可用数量'],
  ['refuses a missing warehouse', [line('A', 5, [1, { wmrWarehouse: '' }])], '仓库不能为空'],
  ['refuses a missing grade', [line('A', 5, [1, { invStatusId: '' }])], '库存状态不能为空'],
  ['refuses more than was ordered', [line('A', 5, [3], [3])], '明细中出库数量不可超过下单数量'],
  [
    'refuses a mix of stock with and without a selected owner',
    [line('A', 5, [1, { isChooseOwnerNumber: 1 }], [1])],
    '请选择指定货主库存或者不选择指定货主，勿混合选择',
  ],
  ['refuses an approval without any goods', [line('A', 5, [0]), line('B', 1)], '合计出库数要大于0'],
  ['accepts a part of the order', [line('A', 5, [3], [1]), line('B', 1)], undefined],
])('approvalFault: %s', (_, lines, message) => {
  expect(approvalFault(lines)).toBe(message);
});

test('approvalQuestion: names products that are only partly sent, or not at all', () => {
  const completeLine = line('A', 2, [2]);
  expect(approvalQuestion([completeLine])).toBe('确认是否同意？');
  expect(approvalQuestion([completeLine, line('B', 5, [3]), line('C', 1, [0]), line('D', 1)])).toBe(
    '您当前选择的B、C、D出库数量小于分销商下单数量,未满足的部分将作废,是否确认审核通过',
  );
});
