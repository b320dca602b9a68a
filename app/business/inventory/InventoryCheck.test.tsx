/*
 * Runs the inventory check screen against a simulated back end whose stock and counts the tests
 * can change and inspect. `countMany` prepares a frozen count and stores scanned codes on the
 * device before the screen opens, as if the app had been restarted. The tests then follow those
 * codes through refusals, lost answers and incomplete lists: they must stay until they are
 * released, and must not be sent again afterwards.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { freeze } from '../../../server/standin/world/counts';
import { move } from '../../../server/standin/world/stock';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { AppStorage } from '../../core/AppStorage';
import { stillOpen } from './counted';
import { InventoryCheck } from './InventoryCheck';

const productId = 30002;
const kept = 'inventoryCount V8001001';
/**
 * The codes run from 300021000 to 300021299, so 300021299 is a duplicate below and 300029999 is
 * new.
 */
const codes = Array.from({ length: 300 }, (_, at) => ({ barCode: `${productId}${1000 + at}` }));

/** 301 new machines that must be counted; 300 of them were, when the phone went off. */
function countMany({ world }: Standin) {
  const place = { productId, wmrWarehouse: '700101', invStatusId: '10' };
  move(world, 501, [{ ...place, quantity: 301 }], { transactionType: '采购入库', stvNum: '' });
  const line = world.stock.find(
    one => one.productId === productId && one.customerId === 501 && one.totalBig >= 301,
  );
  if (!line) throw new Error('They did not come in');
  // Removes the other counts, so that the frozen one is the only one in the list.
  world.counts = [];
  const count = freeze(world, line, 301);
  // Codes are stored by the id of their count, so this has to follow `freeze`.
  AppStorage.setStore(kept, { [count.id]: codes });
  return { count, line };
}

async function enter(code: string) {
  fireEvent.changeText(await screen.findByPlaceholderText('请输入'), code);
  await press('确定');
}

test('300 counted machines outlive a restart, a filter and a refusal, and are released once', async () => {
  let begun: ReturnType<typeof countMany> | undefined;
  const { standin } = await openScreen(InventoryCheck, {
    before: back => {
      begun = countMany(back);
    },
  });
  await screen.findByText('，已盘300件待提交');
  await press('手动录入');
  await enter(`${productId}1299`);
  await screen.findByText(`条码${productId}1299已被盘点，请输入未盘点产品条码`);
  await enter(`${productId}9999`);
  await screen.findByText('，已盘301件待提交');

  await press('冻结状态');
  fireEvent.press(await screen.findByRole('radio', { name: '冻结' }));
  await waitFor(() =>
    expect(standin.sent('findInventoryCount').at(-1)?.fields.terms.status).toBe('1'),
  );
  // The refusal applies to one request only; all 301 codes must still be pending after it.
  standin.faults.add({ on: 'wmrUnFreeze', times: 1, refuse: '盘点单已锁定' });
  await press('提交解冻');
  await screen.findByText('盘点单已锁定');
  await screen.findByText('，已盘301件待提交');

  // The answer is lost: the list tells that everything was released.
  standin.faults.add({ on: 'wmrUnFreeze', times: 1, lost: 'answer', instead: 502 });
  await press('提交解冻');
  await press('知道了');
  await waitFor(() => expect(!!screen.queryByText(/待提交/)).toBe(false));
  expect(begun?.line.frozen).toBe(0);
  expect(begun?.count.codes).toHaveLength(301);
  await press('提交解冻');
  await screen.findByText('请先扫码盘点');
  // One request was refused and one lost its answer; the last press sent none, because no codes
  // were left.
  expect(standin.sent('wmrUnFreeze')).toHaveLength(2);
});

test('what others have counted meanwhile is not handed in again', () => {
  const [one = { barCode: '' }, other = { barCode: '' }] = codes;
  const lines = [
    { id: 1, status: '1', item: [{ ...one, id: 7 }] },
    { id: 2, status: 2 },
    { id: 4, status: '1' },
  ];
  // Count 1 keeps only the code that its line lacks, and count 2 is emptied because its status is
  // no longer 1. Count 3 is in no line and gets no list at all, not even an empty one.
  const counts = { 1: [one, other], 2: [one], 3: [one] };
  expect(stillOpen(counts, lines)).toEqual({ 1: [other], 2: [] });
});

test('a list that comes without its lines once costs nobody what was counted', async () => {
  let counts: Standin['world']['counts'] = [];
  const { standin } = await openScreen(InventoryCheck, {
    before: back => {
      countMany(back);
      counts = back.world.counts;
      // Assigns a new array instead of emptying the old one, which `counts` still refers to and
      // which is put back later.
      back.world.counts = [];
    },
  });
  await screen.findByText('暂无订单哦~');
  await press('提交解冻');
  await screen.findByText('请先扫码盘点');
  expect(standin.sent('wmrUnFreeze')).toHaveLength(0);

  standin.world.counts = counts;
  // Changing the filter loads the list again, now with its line, and the 300 stored codes
  // reappear.
  await press('冻结状态');
  fireEvent.press(await screen.findByRole('radio', { name: '冻结' }));
  await screen.findByText('，已盘300件待提交');
});
