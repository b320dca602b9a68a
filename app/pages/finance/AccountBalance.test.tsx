import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { ordersWithReservedMoney } from '../../../server/standin/world/money';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { setUserInfo } from '../../core/store';
import AccountBalance from './AccountBalance';

/** The account's merchant stands above the rows, too, where there is room for its whole name. */
const openMerchants = (own: string) =>
  act(async () => void fireEvent.press(screen.getAllByText(own)[0] as never));

const rows = () => screen.queryAllByText(/-(冰箱|冷柜|洗衣机)$/).length;

test('a main merchant looks into one account after the other, each under its own name', async () => {
  const { standin } = await openScreen(AccountBalance, { account: 'agent' });
  const asked = () => standin.sent('getMoneyList').at(-1)?.fields;
  const families = { matklCodes: ['BX', 'LG'], showZero: false, pageNo: 1 };
  await waitFor(() => expect(rows()).toBe(2));
  expect(asked()).toMatchObject({ customerCode: '888002001', orgIds: ['1101'], ...families });
  expect(standin.sent('getMoneyList')).toHaveLength(1);
  expect(standin.sent('balanceInit')).toHaveLength(2);

  await press('澜岳冰箱销售公司');
  await press('全部');
  await waitFor(() => expect(asked()?.orgIds).toEqual(['1101', '1102', '1103', '1104', '1105']));
  await waitFor(() => expect(rows()).toBe(3));

  // Another merchant begins with its first organisation, and no figure of the former one is left.
  standin.faults.add({ on: 'getMoneyList', delay: 300 });
  await openMerchants('888002001-山东宏远家电代理有限公司');
  await press('888001001-青岛海岚电器有限公司');
  expect(screen.getByText('澜岳洗衣机销售公司-洗衣机')).not.toBeVisible();
  await waitFor(() => expect(rows()).toBe(2));
  expect(asked()).toMatchObject({ customerCode: '888001001', orgIds: ['1101'], ...families });
  // Nobody can tell which orders hold its money.
  expect(screen.queryByText('预占用金额明细')).toBeNull();
});

test('merchants that were refused hold nobody up, and can be asked for again', async () => {
  const before = ({ faults }: Standin) =>
    faults.add({ on: 'getCustInfoByParentMdmCode', refuse: '系统繁忙', times: 1 });
  await openScreen(AccountBalance, { account: 'agent', before });
  await waitFor(() => expect(rows()).toBe(2));
  await openMerchants('888002001-山东宏远家电代理有限公司');
  await screen.findByText('888001001-青岛海岚电器有限公司');
});

test('the orders that hold money are listed page by page', async () => {
  const { standin } = await openScreen(AccountBalance);
  const [order] = ordersWithReservedMoney(standin.world, 501, '1101-201');
  await waitFor(() => expect(rows()).toBe(2));
  fireEvent.press(screen.getAllByText('预占用金额明细')[0] as never);
  await screen.findByText(order?.code ?? '');
  expect(standin.sent('queryWaitBalance').map(({ fields }) => fields)).toEqual([
    { orgCode: 'LY10', matklCode: 'BX', pageNo: '1', pageSize: '10', loginType: 'CS' },
  ]);
});

test('whoever trades with nobody is told so, below a header that leads back', async () => {
  const before = () => setUserInfo({ zyPartInfo: [], fxPartInfo: [] });
  const { standin } = await openScreen(AccountBalance, { before });
  await screen.findByText('暂无权限哦~');
  expect(screen.getByText('余额')).toBeTruthy();
  expect(standin.sent('balance')).toHaveLength(0);
});
