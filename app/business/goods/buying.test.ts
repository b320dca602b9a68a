import { backend, signIn } from '../../../test/backend';
import { Toast } from '../../core/kit';
import { NavigationService } from '../../core/NavigationService';
import { addToCart, buyNow, type ProductToBuy } from './buying';

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
const success = jest.spyOn(Toast, 'success').mockImplementation(() => 0);
jest.spyOn(Toast, 'fail').mockImplementation(() => 0);
// Clears only the recorded calls; the replacements above stay in force for the whole file.
beforeEach(() => jest.clearAllMocks());

const washer: ProductToBuy = { productId: 30_002, orgId: 1102, isFenXiao: 'N', purchaseType: 3 };
const television: ProductToBuy = {
  productId: 30_007,
  orgId: 1104,
  isFenXiao: 'Y',
  orgName: '山东宏远家电代理有限公司',
  agentKdvCode: 'V8002001',
  standardPrice: 2765,
  retailPrice: 3319,
};

test('buyNow: orders from an agent at the current price, not at the one in the list', async () => {
  await signIn(backend());
  // The list's price of 1999 is deliberately outdated: the order must carry 2765.
  await buyNow({ ...television, standardPrice: 1999 }, 3);
  expect(navigate).toHaveBeenCalledWith('FxOrderconfirmation', {
    classname: television.orgName,
    agentKdvCode: 'V8002001',
    kdvCode: 'V8001001',
    orgAndGroup: '1104-205',
    cartDTOs: [
      expect.objectContaining({
        quantity: 3,
        prices: { standardPrice: 2765, retailPrice: 3319 },
        zhenceid: '',
      }),
    ],
  });
});

// The last column counts requests. The back end would refuse in both cases, but purchase type 0 is
// stopped before anything is sent.
test.each([
  ['by the app', { ...washer, purchaseType: 0 }, '该商品未维护线下采购类型，请联系分公司！', 0],
  ['by the back end', washer, '超出可购买数量', 1],
])('buyNow: shows a refusal %s, and opens nothing', async (_, product, message, requests) => {
  const standin = backend();
  await signIn(standin);
  standin.faults.add({ on: 'addToCartAddBuy', refuse: '超出可购买数量' });
  await expect(buyNow(product, 1)).rejects.toThrow(message);
  expect(standin.sent('addToCartAddBuy')).toHaveLength(requests);
  expect(navigate).not.toHaveBeenCalled();
});

test('addToCart: asks the user to check the cart if the result is unknown', async () => {
  const standin = backend();
  await signIn(standin);
  // Loses a single answer, so the second addToCart below gets through.
  standin.faults.add({ on: 'addToCartNew', lost: 'answer', times: 1 });
  await expect(addToCart(washer, 2)).rejects.toThrow('请先到购物车确认');
  expect(success).not.toHaveBeenCalled();
  // The purchase succeeds even if the cart's count can't be loaded.
  standin.faults.add({ on: 'getCartNum', lost: 'request', instead: 500 });
  await addToCart(television, 2);
  expect(success).toHaveBeenCalledWith('添加成功');
});
