import { type Context, dms, type Fields, main, refuse } from '../kit';
import { customerOf, dealerByCode } from '../world/accounts';
import { isDirect } from '../world/delivery';
import type { CartLine, Order } from '../world/orders';
import { checkClaim, claimedPrice } from '../world/participations';
import { placeOrder, totalOf } from '../world/placeOrder';
import { checkRetailPrice, toCents } from '../world/prices';
import { productOf } from '../world/products';
import { placeProjectOrder, projectOf } from '../world/projects';
import { supplySale } from '../world/retail';
import { type BilledLine, bill, billedLine, linesOf } from './cart';
import { checkDelivery, termsOf } from './terms';

/** Places an order with the maker. Refuses it if it differs from the last confirmation that was shown. */
export function submit(
  context: Context,
  lines: BilledLine[],
  cartLines: CartLine[],
  billedLines = lines,
) {
  const { world, account, fields } = context;
  const confirmation = world.settled.get(account.customerId);
  if (confirmation?.bill !== bill(billedLines))
    refuse('商品价格、数量或政策已变化，请返回购物车重新下单');
  const terms = termsOf(context, fields);

  const prices: Fields[] = JSON.parse(fields.orderCartList || '[]');
  const retailPrice = (line: BilledLine) =>
    prices.find(({ cartId }) => `${cartId}` === `${line.id}`)?.retailPrice;
  if (isDirect(terms.deliveryCode) && prices.length)
    for (const line of lines) checkRetailPrice(productOf(world, line.productId), retailPrice(line));

  const online = fields.payType === 'QR';
  if (online && lines.some(({ orgCode }) => orgCode !== '118A')) refuse('该商品不支持在线支付');
  const order = placeOrder(
    world,
    {
      ...terms,
      ...(Number(fields.purchaseType) === 2 && { type: 'routine' as const }),
      orgAndGroup: fields.orgAndGroup,
      lines: lines.map(line => ({
        productId: line.productId,
        quantity: line.quantity,
        price: line.price,
        policyId: line.policyId,
        retailPrice: Number(retailPrice(line)) || undefined,
      })),
      ...(online && { paidOnline: false }),
    },
    { cartLines },
  );
  world.settled.delete(account.customerId);
  const answer = { b2bOrderCode: order.code, serviceFeeCode: order.feeCode, orderId: order.id };
  return online
    ? { ...answer, weCharUrl: `${context.origin}/kdvapi/cashier/${order.code}` }
    : answer;
}

const activityIn = (purchase: Fields): Order['activity'] => {
  const { activityName, activityNum, userActivityCode, discountType, discountTypeName } = purchase;
  return { activityName, activityNum, userActivityCode, discountType, discountTypeName };
};

/** Places an order with an agent. Refuses it if a price differs from the one that was shown. */
function submitToAgent({ world, account, fields }: Context) {
  const { purchaseOrder: purchase } = fields;
  const items: Fields[] = purchase?.purchaseOrderItem ?? [];
  if (!items.length) refuse('请选择商品');
  const cartLines = items
    .filter(({ cartId }) => cartId)
    .flatMap(({ cartId }) => linesOf({ world, account }, cartId));
  const lines = items.map(item => {
    const product = productOf(world, item.productCode);
    const cartLine = cartLines.find(({ id }) => `${id}` === `${item.cartId}`);
    const [price, quantity] = [Number(item.price), Number(item.orderedQty)];
    if (cartLine && cartLine.quantity !== quantity)
      refuse(`【${product.model}】数量与购物车不一致，请重新下单`);
    if (toCents(Number(item.amount)) !== toCents(price * quantity))
      refuse(`【${product.model}】金额计算有误`);
    return {
      productId: product.id,
      quantity,
      price,
      retailPrice: Number(item.salePrice) || undefined,
    };
  });
  if (toCents(Number(purchase.totalAmount)) !== totalOf(lines)) refuse('订单总金额有误');
  const town = { town: purchase.townId, address: purchase.address, store: purchase.storeCode };
  checkDelivery(purchase.deliveryMode, {
    contact: purchase.contact,
    phone: purchase.contactInfo,
    ...town,
  });
  if (isDirect(purchase.deliveryMode))
    for (const { productId, retailPrice } of lines)
      checkRetailPrice(productOf(world, productId), retailPrice);
  const { parentKdvCode } = customerOf(world, account);
  const agent = dealerByCode(world, parentKdvCode) ?? refuse('请选择供应商');
  const request = {
    customerId: account.customerId,
    sellerId: agent.id,
    orgAndGroup: `${purchase.orgCode}`,
    lines,
    deliveryCode: purchase.deliveryMode,
    contact: purchase.contact,
    phone: purchase.contactInfo,
    address: purchase.address,
    remark: purchase.message ?? '',
    town: purchase.townId,
    storeId: Number(purchase.storeCode) || undefined,
    ...(purchase.userActivityCode && { activity: activityIn(purchase) }),
  };
  if (purchase.userActivityCode)
    checkClaim(world, account.customerId, purchase.userActivityCode, lines);
  const place = () =>
    purchase.engineeringCode
      ? placeProjectOrder(
          world,
          projectOf(world, account.customerId, purchase.engineeringCode),
          request,
        )
      : placeOrder(world, request, {
          cartLines,
          ...(purchase.userActivityCode && {
            agreedPrice: claimedPrice(world, customerOf(world, account), purchase.userActivityCode),
          }),
        });
  const saleId = purchase.saleOrderId ?? purchase.skuOrderId;
  const order = saleId
    ? supplySale(world, account.customerId, ({ id }) => `${id}` === `${saleId}`, place)
    : place();
  return { msg: order.code, deliveryOrderNum: order.feeCode };
}

export const versionsOf = (fields: Fields) => `${fields.versions ?? ''}`.split(',');

export const orderFamily = [
  ...main({
    'POST /cart/saveOrder.nd': context => {
      const { world, account, fields } = context;
      const cartLines = linesOf(context, fields.orderCartIds);
      const versions = versionsOf(fields);
      const lines = cartLines.map((line, index) =>
        billedLine(world, customerOf(world, account), line, versions[index] || undefined),
      );
      return submit(context, lines, cartLines);
    },
    'POST /dmsPurchaseOrder/submit.nd': submitToAgent,
  }),
  ...dms({
    submitBatchPurchaseOrder: submitToAgent,
    submitBatchPurchaseOrder2c: submitToAgent,
  }),
];
