import type { StockRow } from '../../api/records/stock';
import { takeStock } from './stock';

const stock = (changes: Partial<StockRow> = {}): StockRow => ({
  productCode: 1,
  model: 'BCD-258',
  wmrWarehouse: 'A',
  invStatusId: '10',
  invStatusName: '正品',
  ...changes,
});
const line = (changes?: Partial<StockRow>, quantity = 1) => ({ stock: stock(changes), quantity });
const damaged = { invStatusId: '30', invStatusName: '残次品' };
const [fridge, washer] = [line(), line({ productCode: 2 }, 3)];
const lines = [fridge, washer];

test.each([
  [
    'adds a piece to a line with the same stock',
    line(),
    undefined,
    [{ ...fridge, quantity: 2 }, washer],
  ],
  [
    'moves the pieces of a line to one with the same stock',
    line({}, 3),
    washer,
    [{ ...fridge, quantity: 4 }],
  ],
  [
    'adds a line for another warehouse',
    line({ ...damaged, wmrWarehouse: 'B' }),
    undefined,
    [...lines, line({ ...damaged, wmrWarehouse: 'B' })],
  ],
  [
    'adds a line for another owner',
    line({ ownerNumber: 'V2' }),
    undefined,
    [...lines, line({ ownerNumber: 'V2' })],
  ],
  [
    'replaces a line in its place',
    line({ productCode: 3 }),
    fridge,
    [line({ productCode: 3 }), washer],
  ],
  ['lets a line change its own grade', line(damaged), fridge, [line(damaged), washer]],
])('takeStock: %s', (_, taken, instead, after) => {
  expect(takeStock(lines, taken, instead)).toEqual(after);
});

test.each([{ ordered: {} }, { codes: [{}] }])(
  'takeStock: keeps lines apart that have their own coupons: %j',
  coupons => {
    const taken = { ...line(), ...coupons };
    expect(takeStock([taken], taken)).toEqual([taken, taken]);
  },
);

test.each([
  [line(damaged), '相同产品质量等级和补差类型必须保持一致，请重新选择'],
  [line({ invStatusType: 1 }), '相同产品质量等级和补差类型必须保持一致，请重新选择'],
  [line({ productCode: '' }), '产品编码不能为空！'],
])('takeStock: refuses %j', (taken, reason) => {
  expect(() => takeStock(lines, taken)).toThrow(reason);
});
