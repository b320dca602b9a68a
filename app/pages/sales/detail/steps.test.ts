import { saleSteps } from './steps';

const allTitles = ['下单', '订单评审', '物流接单', '调度配车', '发运出库', '客户签收'];

test.each([
  ['confirmed', [], '20', ['下单', '评审完成', ...allTitles.slice(2)], 2],
  ['finished', [], '20', allTitles, 6],
  ['freeze', [], '20', ['下单', '取消'], 1],
  ['freeze', ['CONFIRM_SHIPMENT', 'CREATE_SUCCESS'], '20', allTitles, 3],
  ['finished', [], '70', ['下单', '客户签收'], 2],
  ['freeze', [], '70', ['下单', '取消'], 1],
  ['submitted', [], undefined, ['下单', ''], 1],
])(
  'saleSteps: status %s, shipment %j, warehouse type %s',
  (status, shipment, type, titles, doneCount) => {
    const steps = saleSteps({
      status,
      omsOrderStatusItem: shipment.map(orderStatus => ({ orderStatus })),
      salesOrderItem: [{ wmrOutWarehouseType: type }],
    });
    expect(steps.map(({ title }) => title)).toEqual(titles);
    expect(steps.filter(({ done }) => done)).toHaveLength(doneCount);
  },
);
