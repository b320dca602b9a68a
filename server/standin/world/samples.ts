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

/** A store shows one of each model, for a tenth less. */
export const samplePrice = (customer: Customer, product: Product) =>
  toCents((channelOf(customer, product) === 'N' ? makerPrice(product) : agentPrice(product)) * 0.9);

/** Has the store ordered the model already, with another order than this one, and not given it up? */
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

/** Orders models for a store's display; an agent does it for the distributor who has asked it to. */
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
    // The maker brings them to the distributor: from the agent's stock nothing leaves.
    Object.assign(asked.done, { approved: time(world), shipped: time(world) });
    settle(world, 'salesOrderMessage', asked.id);
  }
  return order;
}
