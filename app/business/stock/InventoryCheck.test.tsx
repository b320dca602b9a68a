import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { freeze } from '../../../server/standin/world/counts';
import { moveStock } from '../../../server/standin/world/stock';
import { press, scrollDown } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { AppStorage } from '../../core/AppStorage';
import { sleep } from '../../core/CommonUtils';
import { InventoryCheck } from './InventoryCheck';
import { withoutSubmitted } from './useCounts';

const productId = 30002;
const storageKey = 'inventoryCount V8001001';
const codes = Array.from({ length: 300 }, (_, index) => ({
  barCode: `${productId}${1000 + index}`,
}));

/** Adds 301 machines that must be counted. The phone has already saved the codes of 300 of them. */
function prepareCount({ world }: Standin) {
  const product = { productId, wmrWarehouse: '700101', invStatusId: '10' };
  moveStock(world, 501, [{ ...product, quantity: 301 }], {
    transactionType: '采购入库',
    stvNum: '',
  });
  const line = world.stock.find(
    row => row.productId === productId && row.customerId === 501 && row.totalBig >= 301,
  );
  if (!line) throw new Error('They did not come in');
  world.counts = [];
  const count = freeze(world, line, 301);
  AppStorage.setStore(storageKey, { [count.id]: codes });
  return { count, line };
}

async function enter(code: string) {
  fireEvent.changeText(await screen.findByPlaceholderText('请输入'), code);
  await press('确定');
}

test('InventoryCheck: keeps 300 codes after a restart, a filter and a refusal, and submits them once', async () => {
  let prepared: ReturnType<typeof prepareCount> | undefined;
  const { standin } = await openScreen(InventoryCheck, {
    before: backEnd => {
      prepared = prepareCount(backEnd);
    },
  });
  await screen.findByText('，已盘300件待提交');
  await press('手动录入');
  await enter(`${productId}1299 `);
  await screen.findByText(`条码${productId}1299已被盘点，请输入未盘点产品条码`);
  await enter(`${productId}9999`);
  await screen.findByText('，已盘301件待提交');

  await press('冻结状态');
  fireEvent.press(await screen.findByRole('radio', { name: '冻结' }));
  await waitFor(() =>
    expect(standin.sent('findInventoryCount').at(-1)?.fields.terms.status).toBe('1'),
  );
  standin.faults.add({ on: 'wmrUnFreeze', times: 1, refuse: '盘点单已锁定' });
  await press('提交解冻');
  await screen.findByText('盘点单已锁定');
  await screen.findByText('，已盘301件待提交');
  // The gateway expects every term in each request, also if it is empty.
  for (const { fields } of standin.sent('findInventoryCount'))
    expect(Object.keys(fields.terms)).toHaveLength(6);

  // The answer is lost, but the reloaded list shows that everything was released.
  standin.faults.add({ on: 'wmrUnFreeze', times: 1, lost: 'answer', instead: 502 });
  await press('提交解冻');
  await press('知道了');
  await waitFor(() => expect(!!screen.queryByText(/待提交/)).toBe(false));
  expect(prepared?.line.frozen).toBe(0);
  expect(prepared?.count.codes).toHaveLength(301);
  await press('提交解冻');
  await screen.findByText('请先扫码盘点');
  expect(standin.sent('wmrUnFreeze')).toHaveLength(2);
});

test('withoutSubmitted: drops codes that others have submitted meanwhile', () => {
  const [first = { barCode: '' }, second = { barCode: '' }] = codes;
  const lines = [
    { id: 1, status: '1', item: [{ ...first, id: 7 }] },
    { id: 2, status: 2 },
    { id: 4, status: '1' },
  ];
  const counts = { 1: [first, second], 2: [first], 3: [first] };
  expect(withoutSubmitted(counts, lines)).toEqual({ 1: [second], 2: [] });
});

test('InventoryCheck: keeps scanned codes if one answer contains an empty list', async () => {
  let counts: Standin['world']['counts'] = [];
  const { standin } = await openScreen(InventoryCheck, {
    before: backEnd => {
      prepareCount(backEnd);
      counts = backEnd.world.counts;
      backEnd.world.counts = [];
    },
  });
  await screen.findByText('暂无订单哦~');
  await press('提交解冻');
  await screen.findByText('请先扫码盘点');
  expect(standin.sent('wmrUnFreeze')).toHaveLength(0);

  standin.world.counts = counts;
  await press('冻结状态');
  fireEvent.press(await screen.findByRole('radio', { name: '冻结' }));
  await screen.findByText('，已盘300件待提交');
});

test('InventoryCheck: submits all codes, although a page of the former list arrives after a filter', async () => {
  const { standin } = await openScreen(InventoryCheck, {
    before(backEnd) {
      const { count } = prepareCount(backEnd);
      const { world } = backEnd;
      for (let lines = 1; lines < 11; lines++) world.counts.push({ ...count, id: world.nextId() });
    },
  });
  await screen.findByText('，已盘300件待提交');
  standin.faults.add({ on: 'findInventoryCount', times: 1, delay: 1000 });
  scrollDown();
  await press('冻结状态');
  fireEvent.press(await screen.findByRole('radio', { name: '已解冻' }));
  await act(() => sleep(1500));
  await press('提交解冻');
  await screen.findByText('所有已盘点型号库存解冻成功');
  expect(standin.sent('wmrUnFreeze')[0]?.fields.item).toMatchObject([{ barCodes: codes }]);
});
