import { refuse } from '../kit';
import { remember, type World } from './';
import type { Order, OrderLine } from './orders';
import { place } from './placing';
import type { Product } from './products';
import { hasReached } from './progress';
import { makerPrice } from './trade';

/** A power of attorney to pick up a dealer's goods at a warehouse. */
interface Lading {
  id: string;
  customerId: number;
  /** The lines of orders that it covers. */
  lines: number[];
  carrier: string;
}

declare module './' {
  interface World {
    ladings: Lading[];
    /** The dealers whose powers of attorney the signing service signs by itself. */
    signsItself: Set<number>;
  }
}

const pickUp = '01';

remember('signsItself', () => new Set<number>());

/** Every dealer that buys from the maker has goods to pick up. */
remember('ladings', world => {
  const [{ org, group } = refuse('没有商品')] = world.products;
  const isOffered = (product: Product) => product.group === group && !product.unpriced;
  const goods = world.products.filter(isOffered).slice(0, 2);
  world.ahead = -5;
  for (const { id: customerId, legalPerson: contact, kdvCode, buysFrom } of world.customers) {
    if (!buysFrom.includes('maker')) continue;
    const lines = goods.map((product, at) => ({
      productId: product.id,
      quantity: at + 1,
      price: makerPrice(product),
    }));
    place(world, {
      customerId,
      contact,
      lines,
      deliveryCode: pickUp,
      remark: '',
      orgAndGroup: `${org.id}-${group.id}`,
      phone: '13800000001',
      address: kdvCode,
    });
  }
  world.ahead = 0;
  world.orders.sort((one, other) => other.created.localeCompare(one.created));
  return [];
});

const number = (line: OrderLine) => `80${line.id}`;

/** The documents of a line at the maker's warehouse, until the goods are picked up. */
export function documentsOf(world: World, order: Order, line: OrderLine) {
  if (order.deliveryCode !== pickUp || !hasReached(world, order, 'approved')) return [];
  const lading = world.ladings.find(({ lines }) => lines.includes(line.id));
  return [{ sapOrderCode: number(line), ladingStatus: lading ? '2' : '0', link: lading?.id ?? '' }];
}

/** Signs for lines, by their own numbers or by those of their documents; each line only once. */
export function sign(world: World, customerId: number, numbers: unknown[], carrier: string) {
  const lines = numbers.map(one => Number(`${one}`.replace(/^80/, '')));
  if (!lines.length) refuse('没有可签署的订单');
  if (!carrier) refuse('请填写提货人信息');
  if (world.ladings.some(known => known.lines.some(line => lines.includes(line))))
    refuse('所选订单已签署委托书');
  const id = `WT${world.nextId()}`;
  world.ladings.push({ id, customerId, lines, carrier });
  return id;
}
