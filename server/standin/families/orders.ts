import { type Context, dms, type Fields, main, refuse } from '../kit';
import { customerOf, dealerByCode } from '../world/accounts';
import type { CartLine, Order } from '../world/orders';
import { checkClaim, claimedPrice } from '../world/participations';
import { placeOrder, totalOf } from '../world/placeOrder';
import { checkRetailPrice, isDirect, toCents } from '../world/prices';
import { productOf } from '../world/products';
import { placeProjectOrder, projectOf } from '../world/projects';
import { supplySale } from '../world/retail';
import { type BilledLine, bill, billedLine, linesOf } from './cart';
import { checkDelivery, termsOf } from './terms';

/** An order with the maker must match the confirmation that was shown last, or it is refused. */
export function submit(ask: Context, lines: BilledLine[], used: CartLine[], billed = lines) {
  const { world, account, fields } = ask;
  const shown = world.settled.get(account.customerId);
  if (shown?.bill !== bill(billed)) refuse('商品价格、数量或政策已变化，请返回购物车重新下单');
  const terms = termsOf(ask, fields);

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
    { used },
  );
  world.settled.delete(account.customerId);
  const answer = { b2bOrderCode: order.code, serviceFeeCode: order.feeCode, orderId: order.id };
  return online ? { ...answer, weCharUrl: `${ask.origin}/kdvapi/cashier/${order.code}` } : answer;
}

const activityIn = (sent: Fields): Order['activity'] => {
  const { activityName, activityNum, userActivityCode, discountType, discountTypeName } = sent;
  return { activityName, activityNum, userActivityCode, discountType, discountTypeName };
};

/** An order with an agent includes its prices; each must be the one that the dealer was shown. */
function submitToAgent({ world, account, fields }: Context) {
  const { purchaseOrder: sent } = fields;
  const items: Fields[] = sent?.purchaseOrderItem ?? [];
  if (!items.length) refuse('请选择商品');
  const used = items
    .filter(({ cartId }) => cartId)
    .flatMap(({ cartId }) => linesOf({ world, account }, cartId));
  const lines = items.map(item => {
    const product = productOf(world, item.productCode);
    const inCart = used.find(({ id }) => `${id}` === `${item.cartId}`);
    const [price, quantity] = [Number(item.price), Number(item.orderedQty)];
    if (inCart && inCart.quantity !== quantity)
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
  if (toCents(Number(sent.totalAmount)) !== totalOf(lines)) refuse('订单总金额有误');
  const town = { town: sent.townId, address: sent.address, store: sent.storeCode };
  checkDelivery(sent.deliveryMode, { contact: sent.contact, phone: sent.contactInfo, ...town });
  if (isDirect(sent.deliveryMode))
    for (const { productId, retailPrice } of lines)
      checkRetailPrice(productOf(world, productId), retailPrice);
  const { parentKdvCode } = customerOf(world, account);
  const agent = dealerByCode(world, parentKdvCode) ?? refuse('请选择供应商');
  const placed = {
    customerId: account.customerId,
    sellerId: agent.id,
    orgAndGroup: `${sent.orgCode}`,
    lines,
    deliveryCode: sent.deliveryMode,
    contact: sent.contact,
    phone: sent.contactInfo,
    address: sent.address,
    remark: sent.message ?? '',
    town: sent.townId,
    storeId: Number(sent.storeCode) || undefined,
    ...(sent.userActivityCode && { activity: activityIn(sent) }),
  };
  if (sent.userActivityCode) checkClaim(world, account.customerId, sent.userActivityCode, lines);
  const placeIt = () =>
    sent.engineeringCode
      ? placeProjectOrder(world, projectOf(world, account.customerId, sent.engineeringCode), placed)
      : placeOrder(world, placed, {
          used,
          ...(sent.userActivityCode && {
            agreed: claimedPrice(world, customerOf(world, account), sent.userActivityCode),
          }),
        });
  const served = sent.saleOrderId ?? sent.skuOrderId;
  const order = served
    ? supplySale(world, account.customerId, ({ id }) => `${id}` === `${served}`, placeIt)
    : placeIt();
  return { msg: order.code, deliveryOrderNum: order.feeCode };
}

export const versionsOf = (fields: Fields) => `${fields.versions ?? ''}`.split(',');

export const orderFamily = [
  ...main({
    'POST /cart/saveOrder.nd': ask => {
      const { world, account, fields } = ask;
      const used = linesOf(ask, fields.orderCartIds);
      const versions = versionsOf(fields);
      const lines = used.map((line, index) =>
        billedLine(world, customerOf(world, account), line, versions[index] || undefined),
      );
      return submit(ask, lines, used);
    },
    'POST /dmsPurchaseOrder/submit.nd': submitToAgent,
  }),
  ...dms({
    submitBatchPurchaseOrder: submitToAgent,
    submitBatchPurchaseOrder2c: submitToAgent,
  }),
];
