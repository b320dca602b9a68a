import { makerSteps } from './steps';

const stepsAfter = (statuses: string, reviewed?: boolean) =>
  makerSteps({ statusInfos: statuses.split(' ').map(status => ({ status })) }, reviewed);

/** "下单-订单评审=物流接单": reached steps in brackets, "=" for a way that is behind. */
const drawn = (...of: Parameters<typeof stepsAfter>) =>
  stepsAfter(...of)
    .map(
      ({ title, done, passed }, at) =>
        (at ? (passed ? '=' : '-') : '') + (done ? `[${title}]` : title),
    )
    .join('');

test.each([
  ['', '[下单]-订单评审-物流接单-调度配车-发运出库-客户签收'],
  ['UNHEARD_OF', '[下单]-订单评审-物流接单-调度配车-发运出库-客户签收'],
  // The last one told counts.
  ['DELIVERY_OUT LOGISTICS_TAKE_ORDER', '[下单]=[订单评审]=[物流接单]-调度配车-发运出库-客户签收'],
  ['CANCEL DELIVERY_OUT', '[下单]=取消'],
])('after "%s" an order has come to %s', (statuses, steps) => {
  expect(drawn(statuses)).toBe(steps);
});

test('the way past a review that is not shown is behind once it is over', () => {
  expect(drawn('', false)).toBe('[下单]-物流接单-调度配车-发运出库-客户签收');
  expect(drawn('ALREADYPLANPRODUCT', false)).toBe('[下单]=物流接单-调度配车-发运出库-客户签收');
});
