import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { ordersWithReservedMoney } from '../../../server/standin/world/money';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { setUserInfo } from '../../core/store';
import AccountBalance from './AccountBalance';

/** Opens the choice of merchants. The merchant's name is also shown above the rows. */
const openMerchants = (merchantName: string) =>
  act(async () => void fireEvent.press(screen.getAllByText(merchantName)[0] as never));

const rows = () => screen.queryAllByText(/-(冰箱|冷柜|洗衣机)$/).length;

test('AccountBalance: lets main merchants see the balances of other merchants', async () => {
  const { standin } = await openScreen(AccountBalance, { account: 'agent' });
  const latestFields = () => standin.sent('getMoneyList').at(-1)?.fields;
  const families = { matklCodes: ['BX', 'LG'], showZero: false, pageNo: 1 };
  await waitFor(() => expect(rows()).toBe(2));
  expect(latestFields()).toMatchObject({
    customerCode: '888002001',
    orgIds: ['1101'],
    ...families,
  });
  expect(standin.sent('getMoneyList')).toHaveLength(1);
  expect(standin.sent('balanceInit')).toHaveLength(2);

  await press('澜岳冰箱销售公司');
  await press('全部');
  await waitFor(() =>
    expect(latestFields()?.orgIds).toEqual(['1101', '1102', '1103', '1104', '1105']),
  );
  await waitFor(() => expect(rows()).toBe(3));

  // For another merchant the first organisation is chosen, and the previous figures disappear.
  standin.faults.add({ on: 'getMoneyList', delay: 300 });
  await openMerchants('888002001-山东宏远家电代理有限公司');
  await press('888001001-青岛海岚电器有限公司');
  expect(screen.getByText('澜岳洗衣机销售公司-洗衣机')).not.toBeVisible();
  await waitFor(() => expect(rows()).toBe(2));
  expect(latestFields()).toMatchObject({
    customerCode: '888001001',
    orgIds: ['1101'],
    ...families,
  });
  // The orders that reserve money are only known for the user's own merchant.
  expect(screen.queryByText('预占用金额明细')).not.toBeOnTheScreen();

  await press('澜岳冰箱销售公司');
  await press('全部');
  await waitFor(() => expect(latestFields()?.orgIds).toHaveLength(5));
});

test('AccountBalance: loads the merchants again after a refusal', async () => {
  const before = ({ faults }: Standin) =>
    faults.add({ on: 'getCustInfoByParentMdmCode', refuse: '系统繁忙', times: 1 });
  await openScreen(AccountBalance, { account: 'agent', before });
  await waitFor(() => expect(rows()).toBe(2));
  await openMerchants('888002001-山东宏远家电代理有限公司');
  await screen.findByText('888001001-青岛海岚电器有限公司');
});

test('AccountBalance: lists the orders that reserve money page by page', async () => {
  const { standin } = await openScreen(AccountBalance);
  const [order] = ordersWithReservedMoney(standin.world, 501, '1101-201');
  await waitFor(() => expect(rows()).toBe(2));
  fireEvent.press(screen.getAllByText('预占用金额明细')[0] as never);
  await screen.findByText(order?.code ?? '');
  expect(standin.sent('queryWaitBalance').map(({ fields }) => fields)).toEqual([
    { orgCode: 'LY10', matklCode: 'BX', pageNo: '1', pageSize: '10', loginType: 'CS' },
  ]);
});

test('AccountBalance: requests nothing for users without a role at a dealer', async () => {
  const before = () => setUserInfo({ zyPartInfo: [], fxPartInfo: [] });
  const { standin } = await openScreen(AccountBalance, { before });
  await screen.findByText('暂无权限哦~');
  expect(screen.getByText('余额')).toBeTruthy();
  expect(standin.sent('balance')).toHaveLength(0);
});
