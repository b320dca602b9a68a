import type { MakerOrder, MakerOrderLine } from '../../api/records/orders';
import { NavigationService } from '../../core/NavigationService';
import { purchaseActions } from './makerOrderActions';
import { makerLineCounts } from './makerOrderCounts';

const line = (more: Partial<MakerOrderLine>): MakerOrderLine => ({
  productId: 1,
  billPrice: 100,
  qty: 10,
  ...more,
});
const order = (more: Partial<MakerOrder>) => ({ items: [], ...more }) as unknown as MakerOrder;

const emergencyOrder = order({ orderTypeName: '应急订单' });
const routineOrder = (orderStatusCode: string) =>
  order({ orderTypeName: '常规订单', orderStatusCode });
const combinationOrder = order({ orderTypeName: '常规订单', productGroupFlag: 'Y' });

test.each<[string, MakerOrder, Partial<MakerOrderLine>, string]>([
  ['waiting for approval', emergencyOrder, { erpQty: 4, cancelQty: 1 }, '待审核5 已取消1'],
  ['all signed for', emergencyOrder, { erpQty: 10, outboundQty: 10, signQty: 10 }, '已签收10'],
  [
    'refused and lost',
    emergencyOrder,
    { erpQty: 10, rejectQuantity: 1, lostQuantity: 2 },
    '已拒收3',
  ],
  ['under review', routineOrder('HEADCHECK'), {}, '待评审10'],
  ['to be planned', routineOrder('UNCHKED'), { sapErpQty: 6, shQty: 1 }, '待排发货计划5'],
  ['rejected', routineOrder('REJECT'), {}, '已驳回10'],
  ['half shipped', routineOrder('PARTCHECKED'), { outboundQty: 4, signQty: 3 }, '已发货4 已签收3'],
  ['in a combination', combinationOrder, { sapErpQty: 7, outboundQty: 2 }, '已发货2 待审核3'],
])('makerLineCounts: %s', (_, makerOrder, pieces, expected) => {
  expect(
    makerLineCounts(line(pieces), makerOrder)
      .map(([label, count]) => `${label}${count}`)
      .join(' '),
  ).toBe(expected);
});

test.each([
  [{ orderStatusCode: 'UNPAYED' }, '查看物流 查看详情 取消订单'],
  [{ orderStatusCode: 'NOPAY' }, '查看详情 去支付'],
  [{ orderStatusCode: 'UNPAYSERVICEFEE', canCancel: 'Y' }, '查看详情 取消订单 去支付'],
  [{ orderStatusCode: 'PARTCHECKED', orgCode: '118A' }, '确认收货 查看物流 查看详情'],
  [{ orderStatusCode: 'PARTCHECKED', orgCode: '1001' }, '查看物流 查看详情'],
  [{ orderStatusCode: 'CHECKED', evaluated: 1 }, '查看物流 查看详情 我的评价'],
])('purchaseActions: an order with %j has the actions %s', (state, labels) => {
  const allowed = purchaseActions.filter(({ when }) => when?.(order(state)) ?? true);
  expect(allowed.map(({ label }) => label).join(' ')).toBe(labels);
});

test('purchaseActions: "去支付" pays all pieces that weren\'t cancelled', () => {
  const opened = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const unpaid = order({
    id: 7,
    orderCode: 'BHO7',
    orderStatusCode: 'NOPAY',
    items: [line({ qty: 3, cancelQty: 1 }), line({ billPrice: 50.5, qty: 1 })],
  });
  purchaseActions.findLast(({ label }) => label === '去支付')?.run?.(unpaid);
  expect(opened).toHaveBeenCalledWith(
    'NoLinePay',
    expect.objectContaining({ price: 250.5, orderCode: 'BHO7', orderId: 7 }),
  );
});
