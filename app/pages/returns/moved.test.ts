import type { StockRow } from '../../api/records/stock';
import type { StockPortion } from '../../ComponentLibrary';
import { returnLine } from './goodsBack';
import { movedRecords, records } from './moved';

const fridge = { productCode: '30001', model: 'BCD-258', materialCode: 'M30001', bprice: 19.99 };
const line = (...portions: StockPortion[]) => returnLine(fridge, { counts: [], rest: 9, portions });
const warehouse = { key: 'A', name: '一号仓库' };
const stock = { model: 'BCD-258WL', wmrWarehouse: 'B', invStatusId: '10' } as StockRow;

const lines = [
  line({ warehouse, quantity: 7, damaged: 1 }, { quantity: 0 }),
  line({ warehouse, quantity: 0, damaged: 2 }),
];
const picked = [line({ stock, quantity: 2 })];

test.each<[string, unknown[], object[]]>([
  [
    'what is received has its damaged pieces and all in its amount',
    movedRecords(lines, records.received),
    [
      { borderedQty: 7, ordinaryQty: 7, imperfectQty: 1, amount: 8 * 19.99, warehouseId: 'A' },
      { borderedQty: 0, ordinaryQty: 0, imperfectQty: 2 },
    ],
  ],
  [
    'an agent without a warehouse of its own names none',
    movedRecords([line({ quantity: 1 })], records.takenIn),
    [{ ordinaryQty: 1, imperfectQty: 0, warehouseId: '' }],
  ],
  [
    'lines of a purchase of which nothing goes back are told, too',
    movedRecords([line({ warehouse, quantity: 0 })], records.returned, { empty: true }),
    [{ borderedQty: 0, amount: 0, warehouseId: 'A' }],
  ],
  [
    'from the stock goes what was picked there',
    [...movedRecords(picked, records.returned), ...movedRecords(picked, records.shipped)],
    [
      { model: 'BCD-258WL', borderedQty: 2, amount: 2 * 19.99, warehouseId: 'B' },
      { model: 'BCD-258WL', outboundQty: 2, warehouseId: 'B', invStatusId: '10' },
    ],
  ],
])('%s', (_, sent, expected) => {
  expect(sent).toHaveLength(expected.length);
  expect(sent).toMatchObject(expected);
});
