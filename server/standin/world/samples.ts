import { time } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import type { Customer } from './accounts';
import { settle } from './messages';
import type { Order } from './orders';
import { type Placed, place } from './placing';
import { channelOf, type Product, productOf } from './products';
import { stageOf } from './progress';
import { agentPrice, makerPrice, toCents } from './trade';

/** A store gets one of each model for its display, a tenth cheaper. */
export const samplePrice = (customer: Customer, product: Product) =>
  toCents((channelOf(customer, product) === 'N' ? makerPrice(product) : agentPrice(product)) * 0.9);

/** Whether the store has the model already, by another order than this one, and hasn't removed it. */
export const isShown = (
  world: World,
  storeId: number | undefined,
  productId: number,
  asked?: Order,
) =>
  world.orders.some(
    order =>
      order !== asked &&
      order.type === 'sample' &&
      order.storeId === storeId &&
      !order.done.cancelled &&
      !order.done.rejected &&
      order.lines.some(line => line.productId === productId),
  );

/** Orders models for a store's display; an agent orders them for its distributor. */
export function placeSamples(
  world: World,
  customer: Customer,
  productIds: unknown[],
  placed: Omit<Placed, 'lines' | 'type'>,
  asked?: Order,
): Order {
  if (asked && stageOf(world, asked) !== 'placed') refuse('该样机订单已处理，请勿重复采购');
  const lines = productIds.map(id => {
    const product = productOf(world, id);
    if (isShown(world, placed.storeId, product.id, asked))
      refuse(`【${product.model}】该门店已出样`);
    return { productId: product.id, quantity: 1, price: samplePrice(customer, product) };
  });
  const agreed = ({ productId }: { productId: number }) =>
    samplePrice(customer, productOf(world, productId));
  const order = place(world, { ...placed, type: 'sample', lines }, { agreed });
  if (asked) {
    // The maker sends them to the distributor directly: they don't leave the agent's stock.
    Object.assign(asked.done, { approved: time(world), shipped: time(world) });
    settle(world, 'salesOrderMessage', asked.id);
  }
  return order;
}
