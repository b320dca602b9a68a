import { ordersToShip } from '../../../../server/standin/world/sales';
import { backend, signIn } from '../../../../test/backend';
import { check } from '../../../components/screen/check';
import {
  availableStockCheck,
  type GradePortion,
  type IssuedSaleLine,
  loadOutbound,
  outboundFault,
} from './outbound';

const portion = (
  quantity: number,
  available: number,
  changes: Partial<GradePortion> = {},
): GradePortion => ({
  quantity,
  available,
  warehouse: { key: 'A', name: 'A库' },
  ...changes,
});

test.each<[string, GradePortion[], (number | '')?, string?]>([
  ['refuses an empty warehouse', [portion(0, 0)], undefined, 'BCD可出库数量为0'],
  [
    'refuses more than is available',
    [portion(4, 3), portion(1, 3)],
    undefined,
    'BCD出库数量不能大于可用库存',
  ],
  [
    'refuses a missing warehouse',
    [portion(1, 3, { warehouse: undefined })],
    undefined,
    'BCD没有选择入货仓库',
  ],
  [
    'reports the last of several faults',
    [portion(4, 3), portion(0, 3)],
    undefined,
    'BCD的出库数量不能为0',
  ],
  [
    'refuses more than the maximum of the line',
    [portion(2, 3), portion(2, 3)],
    3,
    'BCD退货数量最多为3',
  ],
  ['accepts the maximum of the line in two portions', [portion(2, 3), portion(1, 3)], 3, undefined],
  ['accepts a line that was shipped before', [], 0, undefined],
  ['accepts any quantity if the maximum is an empty text', [portion(2, 3)], '', undefined],
])('outboundFault: %s', (_, portions, returnQty, message) => {
  expect(outboundFault({ item: { model: 'BCD', returnQty }, portions } as IssuedSaleLine)).toBe(
    message,
  );
});

test('availableStockCheck: loads available quantities that are still missing', async () => {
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
  const outbound = await loadOutbound({ obj: { id: order?.id ?? 0 } });
  await expect(check(outbound, [availableStockCheck])).rejects.toThrow('库存服务繁忙');
  const { lines } = await check(outbound, [availableStockCheck]);
  expect(lines[0]?.portions).toEqual([
    expect.objectContaining({ available: expect.any(Number), quantity: order?.lines[0]?.quantity }),
  ]);
});
