import dayjs from 'dayjs';
import { daysAgo, stamp } from '../dates';
import type { World } from './';
import type { CartLine, Order } from './orders';
import { channelOf, type Product } from './products';
import { agentPrice, deliveryFee, isDirect, makerPrice, toCents } from './trade';

/** What priced lines cost together. */
export const totalOf = (lines: { price: number; quantity: number }[]) =>
  toCents(lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0));

const find = (world: World, productId: number) =>
  world.products.find(({ id }) => id === productId) as Product;

/** Opens a fee document for the delivery to an end user's door. */
function chargeDelivery(world: World, order: Order) {
  const items = order.lines.map(({ productId, quantity }) => ({
    productId,
    quantity,
    fee: deliveryFee(find(world, productId), quantity),
  }));
  const amount = toCents(items.reduce((sum, { fee }) => sum + fee, 0));
  if (!isDirect(order.deliveryCode) || !amount) return '';
  const code = `FWF${world.nextId()}`;
  world.fees.unshift({
    code,
    customerId: order.customerId,
    orderCode: order.code,
    orderId: order.id,
    items,
    amount,
    created: order.created,
    expires: stamp(dayjs().add(2, 'hour')),
  });
  return code;
}

type Placed = Omit<Order, 'id' | 'code' | 'total' | 'created' | 'status' | 'feeCode'>;

/** The order exists from here on; its cart lines, stock and policies are used up. */
export function place(world: World, placed: Placed, used: CartLine[] = [], at = dayjs()): Order {
  const id = world.nextId();
  const order: Order = {
    ...placed,
    id,
    code: `${placed.supplier === 'maker' ? 'BHO' : 'QDCG'}${at.format('YYMMDD')}${id}`,
    total: totalOf(placed.lines),
    created: stamp(at),
    status: 'placed',
    feeCode: '',
  };
  order.feeCode = chargeDelivery(world, order);
  world.orders.unshift(order);
  world.cart = world.cart.filter(line => !used.includes(line));
  for (const { productId, quantity, policyId } of order.lines) {
    const product = find(world, productId);
    product.stock = Math.max(0, product.stock - quantity);
    const policy = product.policies.find(known => `${known.id}` === policyId);
    if (!policy) continue;
    policy.canQuantity -= quantity;
    policy.remain += quantity;
  }
  return order;
}

/** The first dealer has been buying for a while: a filled cart, past orders, fees to pay. */
export function seedTrade(world: World) {
  const [customer] = world.customers;
  if (!customer) return;
  const product = (groupId: number, nth = 0) =>
    world.products.filter(({ group, freeShipping }) => group.id === groupId && !freeShipping)[nth];
  const cart = [product(201), product(201, 1), product(203), product(205), product(204, 1)];
  for (const wanted of cart)
    if (wanted)
      world.cart.push({
        id: world.nextId(),
        customerId: customer.id,
        productId: wanted.id,
        quantity: 1 + (wanted.id % 3),
      });

  const past = [
    { of: product(201, 3), quantity: 6, days: 24, deliveryCode: '02' },
    { of: product(205, 2), quantity: 2, days: 9, deliveryCode: '02' },
    { of: product(203, 2), quantity: 1, days: 0, deliveryCode: '04' },
    { of: product(201, 5), quantity: 2, days: 0, deliveryCode: '04' },
  ];
  for (const { of: bought, quantity, days, deliveryCode } of past) {
    if (!bought) continue;
    const direct = channelOf(customer, bought) === 'N';
    const price = direct ? makerPrice(bought) : agentPrice(bought);
    place(
      world,
      {
        customerId: customer.id,
        supplier: direct ? 'maker' : customer.parentKdvCode,
        orgAndGroup: `${bought.org.id}-${bought.group.id}`,
        lines: [{ id: world.nextId(), productId: bought.id, quantity, price }],
        deliveryCode,
        contact: customer.legalPerson,
        phone: '13800000001',
        address: '山东省青岛市崂山区中韩街道科苑纬一路1号A库',
        remark: '',
      },
      [],
      daysAgo(days, 7),
    );
  }
}
