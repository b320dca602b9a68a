import { areFeesPaid, choiceOf } from './payment';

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
