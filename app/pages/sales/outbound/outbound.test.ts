import { ordersToShip } from '../../../../server/standin/world/sales';
import { backend, signIn } from '../../../../test/backend';
import { check } from '../../../components/screen/check';
import { type GradePortion, type IssuedLine, inStock, outboundFault, outboundOf } from './outbound';

const from = (
  quantity: number,
  available: number,
  changes: Partial<GradePortion> = {},
): GradePortion => ({
  quantity,
  available,
  warehouse: { key: 'A', name: 'A库' },
  ...changes,
});

test.each<[string, GradePortion[], number?, string?]>([
  ['an empty warehouse', [from(0, 0)], undefined, 'BCD可出库数量为0'],
  ['more than lies there', [from(4, 3), from(1, 3)], undefined, 'BCD出库数量不能大于可用库存'],
  ['no warehouse', [from(1, 3, { warehouse: undefined })], undefined, 'BCD没有选择入货仓库'],
  [
    'no pieces, told after another fault',
    [from(4, 3), from(0, 3)],
    undefined,
    'BCD的出库数量不能为0',
  ],
  ['more than may leave', [from(2, 3), from(2, 3)], 3, 'BCD退货数量最多为3'],
  ['as many as may leave, from two places', [from(2, 3), from(1, 3)], 3, undefined],
  ['a product that has left already', [], 0, undefined],
])('%s', (_, portions, returnQty, refusal) => {
  expect(outboundFault({ of: { model: 'BCD', returnQty }, portions } as IssuedLine)).toBe(refusal);
});

test('a stock that could not be counted is counted again, and is not empty', async () => {
  const standin = backend();
  await signIn(standin, 'agent');
  const order = ordersToShip(standin.world, 502).find(
    ({ done, customerId }) => done.approved && !customerId,
  );
  standin.faults.add({
    on: 'getInvQty',
    refuse: '库存服务繁忙',
    times: (order?.lines.length ?? 0) + 1,
  });
  const outbound = await outboundOf({ obj: { id: order?.id ?? 0 } });
  await expect(check(outbound, [inStock])).rejects.toThrow('库存服务繁忙');
  const { lines } = await check(outbound, [inStock]);
  expect(lines[0]?.portions).toEqual([
    expect.objectContaining({ available: expect.any(Number), quantity: order?.lines[0]?.quantity }),
  ]);
});
