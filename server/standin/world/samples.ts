import { timeIn } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import type { Customer } from './accounts';
import { markDone } from './messages';
import type { Order } from './orders';
import { type NewOrder, placeOrder } from './placeOrder';
import { agentPrice, makerPrice, toCents } from './prices';
import { channelOf, type Product, productOf } from './products';
import { stageOf } from './progress';

/** The price of a model for a store's display: 10 % off. */
export const samplePrice = (customer: Customer, product: Product) =>
  toCents((channelOf(customer, product) === 'N' ? makerPrice(product) : agentPrice(product)) * 0.9);

/** Whether the store already has this model for display, through an order other than `replaced`. */
export const isShown = (
  world: World,
  storeId: number | undefined,
  productId: number,
  replaced?: Order,
) =>
  world.orders.some(
    order =>
      order !== replaced &&
      order.type === 'sample' &&
      order.storeId === storeId &&
      !order.done.cancelled &&
      !order.done.rejected &&
      order.lines.some(line => line.productId === productId),
  );

/** Orders models for a store's display. For a distributor, its agent orders them and replaces the first order. */
export function placeSamples(
  world: World,
  customer: Customer,
  productIds: unknown[],
  newOrder: Omit<NewOrder, 'lines' | 'type'>,
  replaced?: Order,
): Order {
  if (replaced && stageOf(world, replaced) !== 'placed') refuse('该样机订单已处理，请勿重复采购');
  const lines = productIds.map(id => {
    const product = productOf(world, id);
    if (isShown(world, newOrder.storeId, product.id, replaced))
      refuse(`【${product.model}】该门店已出样`);
    return { productId: product.id, quantity: 1, price: samplePrice(customer, product) };
  });
  const agreedPrice = ({ productId }: { productId: number }) =>
    samplePrice(customer, productOf(world, productId));
  const order = placeOrder(world, { ...newOrder, type: 'sample', lines }, { agreedPrice });
  if (replaced) {
    // The maker sends them to the distributor directly, so the agent's stock doesn't change.
    Object.assign(replaced.done, { approved: timeIn(world), shipped: timeIn(world) });
    markDone(world, 'salesOrderMessage', replaced.id);
  }
  return order;
}
