import dayjs from 'dayjs';
import type { ActivityLine } from '../../api/records/activities';
import { activityOrderPage } from '../../business/order/activity';
import { timeLeft } from '../../business/payment/TimeLeft';
import { areFeesPaid, choiceOf } from './payment';

test.each([
  ['2024-03-01 13:05:00', '01:05'],
  ['2024-03-01 12:00:30', '00:00'],
  ['2024-03-02 13:05:00', '1天01:05'],
  ['2024-03-01 11:59:59', ''],
  [undefined, ''],
])('timeLeft: until %s returns "%s"', (expiryDate, expected) => {
  expect(timeLeft(expiryDate, dayjs('2024-03-01 12:00:00'))).toBe(expected);
});

test('choiceOf: deselects an empty balance', () => {
  const invoiceTypes = [
    { key: 7, name: '' },
    { key: '15691143853', name: '' },
  ];
  const payment = { amount: 9, balance: 1, invoiceTypes };
  expect(choiceOf(payment, { method: 'balance', invoiceType: 7 })).toEqual({
    method: 'balance',
    invoiceType: 7,
  });
  expect(choiceOf({ ...payment, balance: 0 }, { method: 'balance' })).toEqual({
    method: undefined,
    invoiceType: '15691143853',
  });
  expect(choiceOf({ ...payment, balance: undefined }, { method: 'balance' }).method).toBe(
    'balance',
  );
  const types = invoiceTypes.slice(0, 1);
  expect(choiceOf({ ...payment, invoiceTypes: types }, {}).invoiceType).toBeUndefined();
});

test("areFeesPaid: refuses documents that can't be paid together", () => {
  const documents = (...statuses: (number | string)[]) =>
    statuses.map((status, index) => ({ feeCode: `F${index}`, status, statusName: `<${status}>` }));
  expect(
    [[2], ['2', 9], [1, '1'], []].map(statuses => areFeesPaid(documents(...statuses))),
  ).toEqual([...[true, true], ...[false, false]]);
  expect(areFeesPaid([{ feeCode: 'F1' }])).toBe(false);
  expect(() => areFeesPaid(documents(1, 4))).toThrow('服务费单F1<4>，无法继续支付');
  expect(() => areFeesPaid(documents(1, 2))).toThrow('服务费单F1<2>，无法继续支付');
});

test('activityOrderPage: returns the order page of the maker or of an agent', () => {
  const line = (id: number, changes: Partial<ActivityLine> = {}) =>
    ({ id, buyQty: 3, billPrice: 19.99, fwOrgId: 101, matklId: 201, ...changes }) as ActivityLine;
  const activityList = [line(7, { fwOrgName: '青岛', activityId: 60 }), line(8, { buyQty: 1 })];
  const dealer = { kdvCode: 'K1', code: 'HD1' };
  expect(activityOrderPage({ activityList, isFenXiao: 'N' }, dealer)).toEqual({
    route: 'MySnapUpOrder',
    params: { userActId: '7,8' },
  });
  const agents = { activityList, isFenXiao: 'Y', agentName: 'A9-宏远' };
  expect(activityOrderPage(agents, dealer)).toMatchObject({
    route: 'FxOrder',
    params: {
      classname: '宏远-青岛',
      orgAndGroup: '101-201',
      kdvCode: 'K1',
      userActivityCode: 'HD1',
      cartDTOs: [{ agentCode: 'A9', quantity: 3, amount: 59.97 }, { amount: 19.99 }],
    },
  });
});
