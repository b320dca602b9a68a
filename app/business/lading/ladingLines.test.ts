import type { MakerOrder } from '../../api/records/orders';
import { itemIds, makerLines } from './ladingLines';
import { unconfirmedOrders } from './unconfirmedOrders';

test("makerLines, itemIds: omit lines that are signed for, or aren't in the warehouse yet", () => {
  const line = (productName: string, erpQty: number, ...statuses: string[]) => ({
    productName,
    erpQty,
    qty: 3,
    sapOrderList: statuses.map((ladingStatus, index) => ({
      sapOrderCode: `${productName}${index}`,
      ladingStatus,
    })),
  });
  const items = [line('a', 2, '0', '1', '0'), line('b', 0, '0'), line('c', 1, '2')];
  const orders = [{ matklName: '冰箱', shareWarehouseName: '崂山仓', items }];
  const common = { spartName: '冰箱', productName: 'a', number: 3, warehouse: '崂山仓' };
  expect(makerLines(orders as unknown as MakerOrder[])).toEqual([
    { ...common, orderCode: 'a0' },
    { ...common, orderCode: 'a2' },
  ]);

  const staItems = [{ itemId: 1 }, { itemId: 2, ladingStatus: '2' }];
  expect(itemIds('D', [{ staItems }])).toEqual([{ itemId: 1 }]);
  expect(itemIds('S', [{ staItems }])).toEqual([]);
});

test('unconfirmedOrders: names each order without a confirmed line once', () => {
  const order = (orderCode: string, ...items: object[]) => ({ orderCode, items });
  const orders = [
    order('B1', { erpQty: 0 }, { erpQty: '2' }),
    order('B2', { erpQty: 0 }),
    order('B3', {}),
    order('B2', {}),
  ];
  expect(unconfirmedOrders(orders as unknown as MakerOrder[])).toMatch(/^B2、B3订单流程未到/);
});
