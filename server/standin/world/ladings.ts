import { refuse } from '../kit';
import { addToWorld, type World } from './';
import type { Order, OrderLine } from './orders';
import { placeOrder } from './placeOrder';
import { makerPrice } from './prices';
import type { Product } from './products';
import { hasReached } from './progress';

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
    /** The ids of dealers whose powers of attorney are signed automatically. */
    signsItself: Set<number>;
  }
}

const pickUp = '01';

addToWorld('signsItself', () => new Set<number>());

/** Every dealer that buys from the maker has goods to pick up. */
addToWorld('ladings', world => {
  const [{ org, group } = refuse('没有商品')] = world.products;
  const isOffered = (product: Product) => product.group === group && !product.unpriced;
  const goods = world.products.filter(isOffered).slice(0, 2);
  world.ahead = -5;
  for (const { id: customerId, legalPerson: contact, kdvCode, buysFrom } of world.customers) {
    if (!buysFrom.includes('maker')) continue;
    const lines = goods.map((product, index) => ({
      productId: product.id,
      quantity: index + 1,
      price: makerPrice(product),
    }));
    placeOrder(world, {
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
  world.orders.sort((a, b) => b.created.localeCompare(a.created));
  return [];
});

const documentNumber = (line: OrderLine) => `80${line.id}`;

/** The documents of a line at the maker's warehouse, until the goods are picked up. */
export function ladingDocuments(world: World, order: Order, line: OrderLine) {
  if (order.deliveryCode !== pickUp || !hasReached(world, order, 'approved')) return [];
  const lading = world.ladings.find(({ lines }) => lines.includes(line.id));
  return [
    {
      sapOrderCode: documentNumber(line),
      ladingStatus: lading ? '2' : '0',
      link: lading?.id ?? '',
    },
  ];
}

/** Signs a power of attorney for order lines, given by their ids or document numbers. Each line is signed once. */
export function signLading(world: World, customerId: number, numbers: unknown[], carrier: string) {
  const lines = numbers.map(number => Number(`${number}`.replace(/^80/, '')));
  if (!lines.length) refuse('没有可签署的订单');
  if (!carrier) refuse('请填写提货人信息');
  if (world.ladings.some(lading => lading.lines.some(line => lines.includes(line))))
    refuse('所选订单已签署委托书');
  const id = `WT${world.nextId()}`;
  world.ladings.push({ id, customerId, lines, carrier });
  return id;
}
