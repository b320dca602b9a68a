import { act, screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import SpecialOrders from './SpecialOrders';

const replace = jest.spyOn(NavigationService, 'replace').mockReturnValue();
const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
beforeEach(() => jest.clearAllMocks());

type World = Standin['world'];

const level = ({ offers }: World) => offers.find(({ type }) => type === 'level')?.lines ?? [];

test.each([
  [
    'taogou',
    ({ offers }: World) => offers.filter(offer => offer.type === 'combined').slice(0, 1),
    // Three sets.
    [3, 6, 3],
  ],
  ['gongcheng', ({ projects }: World) => projects.slice(0, 1), [3, 3, 3]],
  ['tehui', (world: World) => level(world).slice(0, 2), [3, 3]],
])(
  'SpecialOrders: orders the quantities selected on the page of zone %s',
  async (zone, pick, pieces) => {
    const params = { type: zone, shopSelected: '' };
    const { standin } = await openScreen(SpecialOrders, {
      params,
      before({ world }) {
        const products = pick(world) as { price?: number }[];
        params.shopSelected = JSON.stringify(
          products.map(product => ({ ...product, billPrice: product.price })),
        );
      },
    });
    await screen.findByText('提交订单');
    await press(/^(选择套数|修改数量)$/);
    const [route, pageParams] = navigate.mock.calls[0] ?? [];
    expect(route).toBe('OrderGoodsList');
    const { shopSelected, handleShopSelected } = pageParams as {
      shopSelected: string;
      handleShopSelected: (goods: string, amount: number, count: number) => void;
    };
    // The last line of a site isn't available. The other lines cost their agreed price, not the
    // billed one.
    const goods = JSON.parse(shopSelected).map((product: object, index: number) => ({
      ...product,
      ...(zone === 'gongcheng' && { billPrice: 1e9 }),
      counts: index < 3 ? 3 : 0,
    }));
    act(() => handleShopSelected(JSON.stringify(goods), 0, 3));
    await press('提交订单');
    await type('请输入密码', 'Pay@2024');
    await press('立即支付');
    await waitFor(() => expect(replace).toHaveBeenCalled());
    const [order] = standin.world.orders;
    expect(order?.lines.map(({ quantity }) => quantity)).toEqual(pieces);
    // Goods for the dealer's own warehouse have no other receiver.
    const [{ fields } = { fields: {} as Record<string, string> }] = standin.sent('/save');
    expect(fields).not.toHaveProperty('fxShipToId');
    expect(fields.orderRebate).toBe(zone === 'tehui' ? undefined : 'Y');
    expect(screen.queryAllByText('使用返利')).toHaveLength(zone === 'tehui' ? 0 : 1);
    expect(fields.town).toBeTruthy();
    expect(replace).toHaveBeenCalledWith('CommitResult', { orderCode: order?.code });
  },
);

test('SpecialOrders: opens the payment of the delivery fee', async () => {
  const params = { type: 'tehui', shopSelected: '', onOrdered: jest.fn() };
  const { standin } = await openScreen(SpecialOrders, {
    params,
    before({ world }) {
      // The first product is delivered free of charge.
      const [, offered] = level(world);
      params.shopSelected = JSON.stringify([{ ...offered, billPrice: offered?.price, counts: 1 }]);
    },
  });
  await press('直配到用户');
  await type('详细地址', '云岭路18号');
  await type('联系人', '王芳');
  await type('联系方式', '13900000000');
  await press('提交订单');
  expect(params.onOrdered).not.toHaveBeenCalled();
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
  await waitFor(() => expect(replace).toHaveBeenCalled());
  const [{ feeCode, code: orderCode } = {}] = standin.world.orders;
  expect(replace).toHaveBeenCalledWith(
    'MultiplePay',
    expect.objectContaining({ feeCode, orderCode }),
  );
  expect(params.onOrdered).toHaveBeenCalledTimes(1);
});

test('SpecialOrders: requires a store, unless the dealer has none', async () => {
  const params = { type: 'tehui', shopSelected: '' };
  const { standin } = await openScreen(SpecialOrders, {
    params,
    before({ world, faults }) {
      const [offered] = level(world);
      params.shopSelected = JSON.stringify([{ ...offered, billPrice: offered?.price, counts: 1 }]);
      faults.add({ on: 'querySalesShopInfoList', refuse: '系统繁忙', times: 1 });
    },
  });
  await press('直配到用户');
  await type('详细地址', '云岭路18号');
  await type('联系人', '王芳');
  await type('联系方式', '13900000000');
  await press('提交订单');
  expect(await screen.findByText('请选择销量所属门店')).toBeOnTheScreen();
  standin.world.stores = [];
  await press('销量所属门店');
  expect(await screen.findByText('暂无可选的销量所属门店')).toBeOnTheScreen();
  await press('提交订单');
  await type('请输入密码', 'Pay@2024');
  await press('立即支付');
  // The maker decides whether the order needs a store.
  expect(standin.sent('saveProduct')).toHaveLength(1);
});
