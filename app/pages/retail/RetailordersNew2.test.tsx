import { screen } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import RetailordersNew2 from './RetailordersNew2';

test('RetailordersNew2: refuses direct delivery to a site for fewer than six pieces', async () => {
  await openScreen(RetailordersNew2);
  await screen.findByText('工程');
  await press('工程');
  await press('直送工地');
  await screen.findByText('满6件才能选择直送工地');
  expect(screen.getByRole('radio', { name: '直送工地', checked: false })).toBeTruthy();
});

test.each([
  ['before the methods are loaded again', ['自提', '工程']],
  ['while the methods are loaded again', ['工程', '自提']],
])('RetailordersNew2: keeps a delivery method that is selected %s', async (_, presses) => {
  const { standin } = await openScreen(RetailordersNew2);
  await screen.findByText('自提', {}, { timeout: 5000 });
  standin.faults.add({ on: 'GetDeliveryMethod', delay: 300 });
  for (const name of presses) await press(name);
  await screen.findByText('直送工地');
  expect(screen.getByRole('radio', { name: '自提', checked: true })).toBeTruthy();
});

test('RetailordersNew2: offers to load the delivery methods again only after a failure', async () => {
  const { standin } = await openScreen(RetailordersNew2, {
    before: ({ faults }) => faults.add({ on: 'GetDeliveryMethod', delay: 500, times: 1 }),
  });
  await screen.findByText('配送方式');
  expect(screen.queryByText(/点击重试/)).not.toBeOnTheScreen();
  await screen.findByText('自提');
  standin.faults.add({ on: 'GetDeliveryMethod', lost: 'request', times: 1 });
  await press('工程');
  await press(/点击重试/);
  await screen.findByText('直送工地');
});

test("RetailordersNew2: replaces a community's address by that of a known customer", async () => {
  await openScreen(RetailordersNew2, {
    params: { isCommunity: true, id: 8101, shopCode: '700101' },
  });
  await screen.findByDisplayValue('香港东路88号');
  await type('联系方式', '13900001111');
  await screen.findByDisplayValue('云岭路18号3号楼1单元601');
  await type('联系方式', '13900009999');
  await screen.findByDisplayValue('香港东路88号');
});

test('RetailordersNew2: a saved sale gets its own customer back after another phone number', async () => {
  const sale = { storeCode: '700101', phone: '13900001111', customerName: '林晓', gender: '1' };
  await openScreen(RetailordersNew2, {
    params: { type: 'Retailorders', id: 1 },
    before: ({ world }) => world.drafts.push({ id: 1, customerId: 501, created: '', sale }),
  });
  await type('联系方式', '13900001116');
  await screen.findByRole('radio', { name: '女士', checked: true });
  await type('联系方式', '13900001111');
  await screen.findByRole('radio', { name: '先生', checked: true });
});

test('RetailordersNew2: keeps the delivery to a site while a higher quantity is typed', async () => {
  await openScreen(RetailordersNew2, {
    params: { type: 'Retailorders', id: 1 },
    before({ world }) {
      const salesOrderItem = [{ productCode: world.products[0]?.id, borderedQty: 6, bprice: 2999 }];
      const sale = { retailType: 'engineering', deliveryMode: '07', salesOrderItem };
      world.drafts.push({ id: 1, customerId: 501, created: '', sale });
    },
  });
  const findSiteDelivery = (checked: boolean) =>
    screen.findByRole('radio', { name: '直送工地', checked });
  await findSiteDelivery(true);
  await type('销售数量', '1');
  await findSiteDelivery(false);
  await type('销售数量', '12');
  await findSiteDelivery(true);
});
