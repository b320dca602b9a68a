import { refuse } from '../kit';
import type { World } from './';
import type { Customer } from './accounts';
import type { Order } from './orders';
import { type Placed, place } from './placing';
import { channelOf, type Product, productOf } from './products';
import { agentPrice, makerPrice, toCents } from './trade';

/** A store shows one of each model, for a tenth less. */
export const samplePrice = (customer: Customer, product: Product) =>
  toCents((channelOf(customer, product) === 'N' ? makerPrice(product) : agentPrice(product)) * 0.9);

/** Has the store ordered the model already, and not given it up? */
export const isShown = (world: World, storeId: number | undefined, productId: number) =>
  world.orders.some(
    ({ type, storeId: id, done, lines }) =>
      type === 'sample' &&
      id === storeId &&
      !done.cancelled &&
      lines.some(line => line.productId === productId),
  );

/** Orders models for a store's display. */
export function placeSamples(
  world: World,
  customer: Customer,
  productIds: unknown[],
  placed: Omit<Placed, 'lines' | 'type'>,
): Order {
  const lines = productIds.map(id => {
    const product = productOf(world, id);
    if (isShown(world, placed.storeId, product.id)) refuse(`【${product.model}】该门店已出样`);
    return { productId: product.id, quantity: 1, price: samplePrice(customer, product) };
  });
  const agreed = ({ productId }: { productId: number }) =>
    samplePrice(customer, productOf(world, productId));
  return place(world, { ...placed, type: 'sample', lines }, { agreed });
}
