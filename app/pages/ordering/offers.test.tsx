import { screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import type { Standin } from '../../../server/standin';
import type { Offer } from '../../../server/standin/world/offers';
import { unusedAmount } from '../../../server/standin/world/rebates';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import ArbitrageOrder from './ArbitrageOrder';
import PreferentialOrder from './PreferentialOrder';

const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
beforeEach(() => replace.mockClear());

/** Opens the order form for a running offer. */
async function open(
  Screen: ComponentType,
  kind: Offer['type'],
  paramsOf: (offer: Offer) => object,
) {
  const params = {};
  const before = ({ world, faults }: Standin) => {
    faults.add({ on: 'querySalesShopInfoList', refuse: '系统繁忙', times: 1 });
    const offer = world.offers.find(candidate => candidate.type === kind);
    if (offer) Object.assign(params, paramsOf(offer));
  };
  const { standin } = await openScreen(Screen, { params, before });
  await screen.findByText('提交订单');
  return standin;
}

async function order() {
  await press('提交订单');
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
  await waitFor(() => expect(replace).toHaveBeenCalled());
}

test('ArbitrageOrder: orders each product in the quantity that the sets contain', async () => {
  const standin = await open(ArbitrageOrder, 'combined', ({ id, lines }) => ({
    id,
    buyQty: '3',
    productList: lines.map(line => ({ id: line.id, qty: line.agreed })),
  }));
  expect(screen.getByText('x6')).toBeOnTheScreen();
  await press('收货人');
  await press(/^值班室/);
  const offer = standin.world.offers.find(({ type: kind }) => kind === 'combined');
  const rebate = unusedAmount(standin.world, 501, `${offer?.orgAndGroup}`);
  await order();
  const [placedOrder] = standin.world.orders;
  expect(placedOrder?.lines.map(({ quantity }) => quantity)).toEqual([3, 6, 3]);
  expect(standin.sent('packageActivity/saveOrder')[0]?.fields).toMatchObject({
    num: '3',
    orderRebate: 'Y',
    rebateValue: `${rebate}`,
    customerLabel: '',
    town: '',
    contact: '值班室',
    mobile: '13900000009',
  });
  expect(replace.mock.calls[0]).toMatchObject([
    'OrderSuccess',
    { data: placedOrder?.code, buttonTitle: '返回套购', gobackNavigation: 'ArbitrageList' },
  ]);
});

test('PreferentialOrder: sends selected products to an end user, with a fee for each line', async () => {
  const standin = await open(PreferentialOrder, 'level', ({ lines }) => ({
    ids: lines
      .slice(1)
      .map(({ id }) => id)
      .join(','),
    productList: lines.slice(1).map(({ id }) => ({ id, qty: 2 })),
  }));
  await press('直配到用户');
  // The end user's record arrives after "提交订单" was pressed.
  standin.faults.add({ on: 'shopPotentialUser/page', delay: 1000 });
  await type('智能地址识别', '林晓 13900001111 山东省青岛市崂山区中韩街道云岭路18号');
  await press('识别');
  await press('否');
  // The form opens without the stores, which are loaded when the user selects one.
  await press('销量所属门店');
  await press('海岚电器香港中路店');
  await waitFor(() => expect(screen.getAllByText(/服务费：￥\d/)).toHaveLength(2));
  await order();
  const [placedOrder] = standin.world.orders;
  const sent = standin.sent('preferential/saveProduct')[0]?.fields;
  expect(sent).toMatchObject({ contacts: '林晓', potentialLabel: '换新', isCountrySubsidy: '0' });
  expect(sent?.plList).toMatchObject([{ count: 2 }, { count: 2 }]);
  const fee = standin.sent('findMoneyBuyBegin').at(-1)?.fields.orderServiceFeeItemDtoList;
  expect(fee[1].salesOrderItemId).toBe(sent?.plList[1].id);
  expect(replace.mock.calls[0]).toMatchObject([
    'MultiplePay',
    {
      orderCode: placedOrder?.code,
      feeCode: placedOrder?.feeCode,
      navigateRoute: 'PreferentialList',
    },
  ]);
});
