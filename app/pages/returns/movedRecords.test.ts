import type { StockRow } from '../../api/records/stock';
import type { StockPortion } from '../../ComponentLibrary';
import { movedRecords, records } from './movedRecords';
import { returnLine } from './returnEntry';

const fridge = { productCode: '30001', model: 'BCD-258', materialCode: 'M30001', bprice: 19.99 };
const line = (...portions: StockPortion[]) =>
  returnLine(fridge, { counts: [], remaining: 9, portions });
const warehouse = { key: 'A', name: '一号仓库' };
const stock = { model: 'BCD-258WL', wmrWarehouse: 'B', invStatusId: '10' } as StockRow;

const lines = [
  line({ warehouse, quantity: 7, damaged: 1 }, { quantity: 0 }),
  line({ warehouse, quantity: 0, damaged: 2 }),
];
const linesFromStock = [line({ stock, quantity: 2 })];

test.each<[string, unknown[], object[]]>([
  [
    'contains damaged pieces of received goods, also in the amount',
    movedRecords(lines, records.received),
    [
      { borderedQty: 7, ordinaryQty: 7, imperfectQty: 1, amount: 8 * 19.99, warehouseId: 'A' },
      { borderedQty: 0, ordinaryQty: 0, imperfectQty: 2 },
    ],
  ],
  [
    'has an empty warehouse if an agent has none',
    movedRecords([line({ quantity: 1 })], records.receivedByAgent),
    [{ ordinaryQty: 1, imperfectQty: 0, warehouseId: '' }],
  ],
  [
    'contains empty portions of purchases',
    movedRecords([line({ warehouse, quantity: 0 })], records.returnedPurchase, { empty: true }),
    [{ borderedQty: 0, amount: 0, warehouseId: 'A' }],
  ],
  [
    'contains the product and warehouse of picked stock',
    [
      ...movedRecords(linesFromStock, records.returnedPurchase),
      ...movedRecords(linesFromStock, records.shippedReturn),
    ],
    [
      { model: 'BCD-258WL', borderedQty: 2, amount: 2 * 19.99, warehouseId: 'B' },
      { model: 'BCD-258WL', outboundQty: 2, warehouseId: 'B', invStatusId: '10' },
    ],
  ],
])('movedRecords: %s', (_, records, expected) => {
  expect(records).toHaveLength(expected.length);
  expect(records).toMatchObject(expected);
});
