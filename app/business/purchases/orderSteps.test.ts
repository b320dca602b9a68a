import type { Step } from '../../components/screen/StepBar';
import { agentSteps, isReviewed, makerSteps } from './orderSteps';

const stepsAfter = (statuses: string, hasReview?: boolean) =>
  makerSteps({ statusInfos: statuses.split(' ').map(status => ({ status })) }, hasReview);

/** "[下单]=订单评审-物流接单": completed steps are in brackets, "=" is a completed connection. */
const asText = (steps: Step[]) =>
  steps
    .map(
      ({ title, done, lineDone }, index) =>
        (index ? (lineDone ? '=' : '-') : '') + (done ? `[${title}]` : title),
    )
    .join('');

test.each([
  ['', '[下单]-订单评审-物流接单-调度配车-发运出库-客户签收'],
  ['UNHEARD_OF', '[下单]-订单评审-物流接单-调度配车-发运出库-客户签收'],
  // The latest status counts.
  ['DELIVERY_OUT LOGISTICS_TAKE_ORDER', '[下单]=[订单评审]=[物流接单]-调度配车-发运出库-客户签收'],
  ['CANCEL DELIVERY_OUT', '[下单]=取消'],
])('makerSteps: after "%s": %s', (statuses, steps) => {
  expect(asText(stepsAfter(statuses))).toBe(steps);
});

test('makerSteps: completes the connection past a hidden review once the review is over', () => {
  expect(asText(stepsAfter('', false))).toBe('[下单]-物流接单-调度配车-发运出库-客户签收');
  expect(asText(stepsAfter('ALREADYPLANPRODUCT', false))).toBe(
    '[下单]=物流接单-调度配车-发运出库-客户签收',
  );
});

test.each([
  ['submitted', '', '[下单]=[订单评审]-物流接单-调度配车-发运出库-客户签收'],
  ['confirmed', '', '[下单]=[评审完成]-物流接单-调度配车-发运出库-客户签收'],
  ['operated', '', '[下单]=[订单评审]=[物流接单]=[调度配车]=[发运出库]=[客户签收]'],
  // The latest status of the logistics counts, not the order's own.
  [
    'confirmed',
    'CREATE_SUCCESS CONFIRM_SHIPMENT',
    '[下单]=[订单评审]=[物流接单]=[调度配车]-发运出库-客户签收',
  ],
  ['freeze', 'ORDER_ONROAD', '[下单]=取消'],
])('agentSteps: with status "%s" and logistics "%s": %s', (status, seen, steps) => {
  const omsOrderStatusItem = seen
    .split(' ')
    .flatMap(orderStatus => (orderStatus ? [{ orderStatus }] : []));
  expect(asText(agentSteps({ status, omsOrderStatusItem }))).toBe(steps);
});

test.each([
  ['submitted', false],
  ['examined', true],
  ['part_shipped', true],
  ['operated', true],
  ['freeze', true],
  ['a state that nobody knows', false],
])('isReviewed: %s returns %s', (status, reviewed) => {
  expect(isReviewed({ status })).toBe(reviewed);
});
