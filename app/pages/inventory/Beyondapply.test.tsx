import { act, fireEvent, screen } from '@testing-library/react-native';
import { createStandin } from '../../../server/standin';
import type { Account } from '../../../server/standin/world/accounts';
import { agedStock, offerStock } from '../../../server/standin/world/sharing';
import type { Stock } from '../../../server/standin/world/stock';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import type { OverAgeStock } from '../../api/records/agedStock';
import Beyondapply from './Beyondapply';

test('Beyondapply: offers all available pieces for sharing, and can be sent again after a refusal', async () => {
  const [first, second, third] = agedStock(createStandin().world, 501).filter(
    ({ avbshareqty, overduedays }) => avbshareqty > 1 && overduedays,
  );
  if (!first || !second || !third) throw new Error('Nothing is old enough');
  const { standin } = await openScreen(Beyondapply, {
    params: { data: [first, second, third] },
    before: ({ faults }) => faults.add({ on: 'submitApply', times: 1, refuse: '审批人未维护' }),
  });
  await screen.findAllByText('本次申请共享');
  expect(standin.sent('applyShare')[0]?.fields).toMatchObject({
    ids: [first, second, third].map(({ wmrId }) => wmrId).join(','),
  });
  await press('删除');
  await press('提交');
  await screen.findByText('审批人未维护');
  await press('知道了');
  await press('提交');
  const [firstRequest, secondRequest] = standin
    .sent('submitApply')
    .map(({ fields }) => fields.applys);
  expect(secondRequest).toBe(firstRequest);
  expect(secondRequest).toBe(
    [first, second].map(({ wmrId, avbshareqty }) => `${wmrId},${avbshareqty},3ytjl`).join(''),
  );
  expect(standin.world.sharings[0]?.items).toHaveLength(2);
});

test("Beyondapply: doesn't offer pieces that are already in another application", async () => {
  const [stock] = agedStock(createStandin().world, 501).filter(
    ({ avbshareqty }) => avbshareqty > 1,
  );
  if (!stock) throw new Error('Nothing is old enough');
  const { wmrId, avbshareqty } = stock;
  const { standin } = await openScreen(Beyondapply, {
    params: { data: [stock] },
    before: ({ world }) =>
      offerStock(world, world.accounts[0] as Account, [{ stockId: wmrId, quantity: avbshareqty }]),
  });
  const quantity = await screen.findByLabelText('本次申请共享');
  await act(async () => fireEvent(quantity, 'blur'));
  await press('提交');
  expect(standin.sent('submitApply')[0]?.fields.applys).toBe(`${wmrId},0,3ytjl`);
});

test('Beyondapply: can share a whole warehouse, although servers refuse long addresses', async () => {
  const params: { data: OverAgeStock[] } = { data: [] };
  const { standin } = await openScreen(Beyondapply, {
    params,
    before({ world }) {
      const [oldest] = agedStock(world, 501);
      const line = world.stock.find(({ id }) => id === oldest?.wmrId) as Stock;
      for (let count = 0; count < 50; count++) world.stock.push({ ...line, id: world.nextId() });
      params.data = agedStock(world, 501).slice(0, 50);
    },
  });
  await press('提交');
  expect(standin.world.sharings[0]?.items).toHaveLength(50);
  for (const { fields } of standin.sent('applyShare'))
    expect(encodeURI(Object.values(fields).join()).length).toBeLessThan(8000);
});
