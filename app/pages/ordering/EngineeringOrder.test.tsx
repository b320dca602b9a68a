import { screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import EngineeringOrder from './EngineeringOrder';

const replace = jest.spyOn(NavigationService, 'replace').mockImplementation(() => {});
beforeEach(() => replace.mockClear());

/**
 * Opens a building site for which the dealer buys air conditioners, with a quantity for each
 * model. `fixed`: the quantities were selected on the previous page.
 */
async function open(
  counts: number[],
  account = 'demo',
  addFaults?: (faults: Standin['faults']) => void,
  fixed = false,
) {
  const params = { mainId: 0, shopSelected: '' };
  const { standin } = await openScreen(EngineeringOrder, {
    params,
    account,
    before: ({ world, faults }) => {
      addFaults?.(faults);
      const buyer = world.accounts.find(other => other.account === account)?.customerId;
      const site = world.projects.find(
        project => project.customerId === buyer && !project.sellerId,
      );
      // Some back ends add the time of day.
      if (site) site.until = `${site.until} 23:59:59`;
      const epInfoDetail = counts.map((count, index) => ({
        id: site?.lines[index]?.id,
        counts: count,
        minCounts: fixed ? count : 0,
      }));
      params.mainId = site?.id ?? 0;
      params.shopSelected = JSON.stringify([{ orgId: 1103, epInfoDetail }]);
    },
  });
  await screen.findByText('提交订单');
  return standin;
}

const enter = (quantity: number) => type('数量', `${quantity}`);

async function approve() {
  await press('提交订单');
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
  await waitFor(() => expect(replace).toHaveBeenCalled());
}

const methodGoneMessage = '“直送工地”已不可选，请重新选择配送方式';

test('EngineeringOrder: loads delivery methods for the quantity, and keeps what was entered', async () => {
  const standin = await open([5]);
  const quantities = () => standin.sent('findDeliverList').map(({ fields }) => fields.productNum);
  await press('直送工地');
  await type('联系人', '王工');
  await enter(6);
  expect(quantities()).toEqual(['5']);
  await enter(4);
  expect(await screen.findByText(methodGoneMessage)).toBeOnTheScreen();
  expect(screen.getByLabelText('联系人').props.value).toBe('王工');
  await enter(7);
  await waitFor(() => expect(!!screen.queryByText(methodGoneMessage)).toBe(false));
  expect(screen.getByText('直送工地')).toBeOnTheScreen();
  expect(quantities()).toEqual(['5', '4', '7']);
});

test('EngineeringOrder: loads delivery methods again before sending if they were refused', async () => {
  const standin = await open([5]);
  await press('直送工地');
  standin.faults.add({ on: 'findDeliverList', refuse: '系统繁忙', times: 1 });
  await enter(4);
  expect(await screen.findByText('系统繁忙')).toBeOnTheScreen();
  await press('提交订单');
  expect(await screen.findByText(methodGoneMessage)).toBeOnTheScreen();
});

test("EngineeringOrder: lets dealers remove products that can't be ordered, and uses the agreed prices", async () => {
  const standin = await open([2, 0, 0, 1], 'demo', undefined, true);
  await press('提交订单');
  expect(await screen.findByText(/^商品 KFR-\S+未维护采购范围 ，请联系分公司/)).toBeOnTheScreen();
  await press('减少');
  await approve();
  const [order] = standin.world.orders;
  const site = standin.world.projects[0];
  expect(order).toMatchObject({
    projectId: site?.id,
    lines: [{ quantity: 2, price: site?.lines[0]?.price }],
  });
  expect(replace).toHaveBeenCalledWith(
    'OrderSuccess',
    expect.objectContaining({ data: order?.code, gobackNavigation: 'EngineeringList' }),
  );
});

test('EngineeringOrder: allows an invoice if it is unknown whether one is needed', async () => {
  const standin = await open([1], 'demo', faults =>
    faults.add({ on: 'checkIsOneProject', refuse: '系统繁忙' }),
  );
  expect(screen.getByText('开票信息')).toBeOnTheScreen();
  await approve();
  expect(standin.sent('saveEngineerOrder')[0]?.fields).not.toHaveProperty('invoiceTitle');
});

test('EngineeringOrder: requires remark and invoice from customers who pay per building site', async () => {
  const standin = await open([1], 'agent');
  await press('提交订单');
  expect(await screen.findByText(/^订单备注必填/)).toBeOnTheScreen();
  await type('订单备注', '0123456789');
  await press('提交订单');
  expect(await screen.findByText('请填写开票信息')).toBeOnTheScreen();
  await press('填写');
  await press('企业');
  await type('发票抬头', '青岛城建集团');
  await type('企业税号', '91370200');
  await press('个人');
  await press('确定');
  await approve();
  expect(standin.sent('saveEngineerOrder')[0]?.fields).toMatchObject({
    invoiceTitleType: '202107230003',
    invoiceTitle: '青岛城建集团',
    invoiceTax: '',
    purchaseCode: '0123456789',
    endDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
  });
});
