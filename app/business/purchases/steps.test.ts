import type { Step } from '../../components/screen/StepBar';
import { agentSteps, isReviewed, makerSteps } from './steps';

const stepsAfter = (statuses: string, reviewed?: boolean) =>
  makerSteps({ statusInfos: statuses.split(' ').map(status => ({ status })) }, reviewed);

/** "下单-订单评审=物流接单": reached steps in brackets, "=" for a way that is behind. */
const drawn = (steps: Step[]) =>
  steps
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
  expect(drawn(stepsAfter(statuses))).toBe(steps);
});

test('the way past a review that is not shown is behind once it is over', () => {
  expect(drawn(stepsAfter('', false))).toBe('[下单]-物流接单-调度配车-发运出库-客户签收');
  expect(drawn(stepsAfter('ALREADYPLANPRODUCT', false))).toBe(
    '[下单]=物流接单-调度配车-发运出库-客户签收',
  );
});

test.each([
  ['submitted', '', '[下单]=[订单评审]-物流接单-调度配车-发运出库-客户签收'],
  ['confirmed', '', '[下单]=[评审完成]-物流接单-调度配车-发运出库-客户签收'],
  ['operated', '', '[下单]=[订单评审]=[物流接单]=[调度配车]=[发运出库]=[客户签收]'],
  // What the logistics say last counts, whatever the order's own state.
  [
    'confirmed',
    'CREATE_SUCCESS CONFIRM_SHIPMENT',
    '[下单]=[订单评审]=[物流接单]=[调度配车]-发运出库-客户签收',
  ],
  ['freeze', 'ORDER_ONROAD', '[下单]=取消'],
])('an order with an agent that is "%s" and seen "%s" has come to %s', (status, seen, steps) => {
  const omsOrderStatusItem = seen.split(' ').flatMap(one => (one ? [{ orderStatus: one }] : []));
  expect(drawn(agentSteps({ status, omsOrderStatusItem }))).toBe(steps);
});

test.each([
  ['submitted', false],
  ['examined', true],
  ['part_shipped', true],
  ['operated', true],
  ['freeze', true],
  ['a state that nobody knows', false],
])('an order that is %s has been decided on: %s', (status, reviewed) => {
  expect(isReviewed({ status })).toBe(reviewed);
});
