import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import { session, setUserInfo } from '../../core/store';
import Cart from './Cart';

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
beforeEach(() => navigate.mockClear());

type Standin = Awaited<ReturnType<typeof openScreen>>['standin'];

/** Leaves three air conditioners in the cart. One of their policies covers five pieces. */
function keepOneLine({ world }: Standin) {
  world.cart = world.cart.slice(0, 1).map(line => ({ ...line, productId: 30_004, quantity: 3 }));
}
const quantity = () => screen.findByLabelText('数量');
/** Lines can't be ordered before their prices are loaded. */
const waitForPrices = () => screen.findAllByText(/^提货价/);
async function open() {
  const { standin } = await openScreen(Cart, { before: keepOneLine });
  await waitForPrices();
  return standin;
}
const sent = (standin: Standin) =>
  standin.sent('updateQuantity').map(({ fields }) => Number(fields.quantity));

test('Cart: waits with an order until the latest quantity is saved', async () => {
  const standin = await open();
  standin.faults.add({ on: 'updateQuantity', delay: 200 });
  await press('全选');
  // All at once, so that the first one is still being saved when the last one is typed.
  for (const typed of ['4', '45', '5']) fireEvent.changeText(screen.getByLabelText('数量'), typed);
  await press('立即下单');
  expect(navigate).not.toHaveBeenCalled();
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(sent(standin)).toEqual([4, 5]);
  expect(navigate).toHaveBeenCalledWith(
    'Orderconfirmation',
    expect.objectContaining({ cartDTOs: [expect.objectContaining({ quantity: 5 })] }),
  );
});

test('Cart: restores the saved quantity after a refusal, and orders nothing', async () => {
  const standin = await open();
  standin.faults.add({ on: 'updateQuantity', delay: 200, refuse: '库存不足' });
  await press('全选');
  fireEvent.changeText(await quantity(), '9');
  await press('立即下单');
  expect(await screen.findByText('修改货物数量失败，请重试！')).toBeOnTheScreen();
  expect((await quantity()).props.value).toBe('3');
  expect(navigate).not.toHaveBeenCalled();
});

test('Cart: keeps a new quantity if the cart is loaded again before the quantity is saved', async () => {
  const { standin } = await openScreen(Cart, {
    before: ({ world }) => {
      world.cart = world.cart.slice(0, 2).map((line, index) => ({ ...line, quantity: 3 + index }));
    },
  });
  const quantities = () => screen.getAllByLabelText('数量').map(({ props }) => props.value);
  await screen.findAllByLabelText('数量');
  standin.faults.add({ on: 'updateQuantity', delay: 400 }, { on: 'getPrices', delay: 500 });
  fireEvent.changeText(screen.getByDisplayValue('3'), '5');
  await press('删除');
  await press('确定');
  await waitFor(() => expect(quantities()).toHaveLength(1));
  expect(quantities()).toEqual(['5']);
});

test("Cart: removes a policy that doesn't cover the quantity", async () => {
  await open();
  await press('政策选择');
  await press(/^老品清库直扣/);
  expect(await screen.findByText(/^政策选择：老品清库直扣/)).toBeOnTheScreen();
  fireEvent.changeText(await quantity(), '6');
  expect(await screen.findByText('超出政策可购买数量')).toBeOnTheScreen();
  expect(await screen.findByText('政策选择')).toBeOnTheScreen();
  await press('全选');
  await press('立即下单');
  const [[, params]] = navigate.mock.calls as [[string, { cartDTOs: object[] }]];
  expect(params.cartDTOs).toEqual([expect.objectContaining({ quantity: 6, zhenceid: undefined })]);
});

test('Cart: shows lines before their prices, and keeps a policy selected meanwhile', async () => {
  const { standin } = await openScreen(Cart, {
    before: standinBefore => {
      keepOneLine(standinBefore);
      standinBefore.faults.add({ on: 'getPrices', delay: 1500 });
    },
  });
  await press('政策选择');
  await press(/^老品清库直扣/);
  expect(await screen.findByText(/^政策选择：老品清库直扣/)).toBeOnTheScreen();
  expect(screen.queryByText(/^提货价/)).not.toBeOnTheScreen();
  expect(screen.getByLabelText('全选')).toBeDisabled();
  await waitForPrices();
  await press('全选');
  await press('立即下单');
  const [[, params]] = navigate.mock.calls as [[string, { cartDTOs: object[] }]];
  expect(params.cartDTOs).toEqual([expect.objectContaining({ quantity: 3, zhenceid: 300_042 })]);
  expect(standin.sent('getPrices')).toHaveLength(1);
});

test('Cart: can be ordered before its rebates are loaded', async () => {
  const { standin } = await openScreen(Cart, {
    before: ({ world, faults }) => {
      const rebated = world.products.find(({ modelId }) => modelId % 3 === 1)?.id ?? 0;
      const line = { customerId: 501, productId: rebated, quantity: 1 };
      world.cart = Array.from({ length: 12 }, (_, index) => ({ ...line, id: index + 1 }));
      faults.add({ on: 'ReturnPolicy', delay: 4000 });
    },
  });
  await waitForPrices();
  await press('全选');
  await press('立即下单');
  expect(navigate).toHaveBeenCalled();
  expect(screen.queryByText('返利')).not.toBeOnTheScreen();
  expect(standin.sent('ReturnPolicy').length).toBeLessThan(5);
  expect(await screen.findAllByText(/^最高可享台返/)).toBeTruthy();
});

test('Cart: keeps its filter when the goods were removed elsewhere', async () => {
  const { standin } = await openScreen(Cart, {
    before: ({ faults }) => faults.add({ on: 'showCartList', delay: 300 }),
  });
  await waitFor(() => expect(standin.sent('showCartList')).not.toHaveLength(0));
  standin.world.cart = [];
  expect(await screen.findByText(/^您的购物车空空如也/)).toBeOnTheScreen();
  expect(screen.getByText('全部')).toBeOnTheScreen();
});

test('Cart: is only shown with permission', async () => {
  let menu = session().controlMenu;
  const { standin } = await openScreen(Cart, {
    before() {
      menu = session().controlMenu;
      setUserInfo({ controlMenu: { list: [{ id: 1, sourceName: '采购中心' }] } });
    },
  });
  expect(await screen.findByText('您暂无此权限')).toBeOnTheScreen();
  expect(standin.sent('cartParam')).toHaveLength(0);
  // After a sign-in the menu arrives later than the session.
  await act(async () => setUserInfo({ controlMenu: menu }));
  await screen.findAllByLabelText('数量');
});

test('Cart: shows all groups again after its session has ended', async () => {
  await openScreen(Cart);
  await waitForPrices();
  const { ssoLoginToken } = session();
  await act(async () => setUserInfo({ ssoLoginToken: '' }));
  await act(async () => setUserInfo({ ssoLoginToken }));
  await waitForPrices();
  expect(screen.getByText('全部')).toBeOnTheScreen();
});
