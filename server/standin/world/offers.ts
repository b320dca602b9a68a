import dayjs from 'dayjs';
import { day, phaseOf } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import { type NewOrder, placeOrder } from './placeOrder';
import { makerPrice, toCents } from './prices';
import { productOf } from './products';
import { stageOf } from './progress';

/** A temporary offer of the maker: products of a lower grade ("level"), or several products as a set. */
export interface Offer {
  id: number;
  code: string;
  name: string;
  type: 'level' | 'combined';
  orgAndGroup: string;
  from: string;
  until: string;
  lines: OfferLine[];
  /** The maximum number of sets for each dealer. */
  sets?: number;
}

interface OfferLine {
  id: number;
  productId: number;
  price: number;
  /** The maximum number of pieces for each dealer, or the number of pieces in one set. */
  agreed: number;
  /** The grade of the goods. */
  batch: string;
}

declare module './' {
  interface World {
    offers: Offer[];
  }
}
declare module './orders' {
  interface Order {
    offerId?: number;
  }
}

/** First and last day of each family's offers, from today: a current, a future and a past one. */
const times = [
  [-3, 30],
  [7, 40],
  [-60, -10],
] as const;

const kinds = {
  level: { name: '等级机特惠', code: 'TH', off: 0.15, agreed: [20, 12, 6], batch: 'H' },
  combined: { name: '焕新套购', code: 'TG', off: 0.08, agreed: [1, 2, 1], batch: 'A' },
};

addToWorld('offers', world =>
  [201, 203, 204, 205].flatMap(groupId =>
    (['level', 'combined'] as const).flatMap(type =>
      times.map(([from, to], index): Offer => {
        const { name, code, off, agreed, batch } = kinds[type];
        const family = world.products.filter(
          product => product.group.id === groupId && !product.unpriced,
        );
        const goods = family.slice(index * 3, index * 3 + 3);
        const id = world.nextId();
        return {
          id,
          code: `${code}${id}`,
          name: `${goods[0]?.group.name}${name}`,
          type,
          orgAndGroup: `${goods[0]?.org.id}-${groupId}`,
          from: day(dayjs().add(from, 'day')),
          until: day(dayjs().add(to, 'day')),
          lines: goods.map((product, index) => ({
            id: world.nextId(),
            productId: product.id,
            batch,
            agreed: agreed[index] ?? 1,
            price: toCents(makerPrice(product) * (1 - off)),
          })),
          ...(type === 'combined' && { sets: 50 }),
        };
      }),
    ),
  ),
);

/** The number of pieces that a dealer has ordered under an offer, without cancelled ones. */
export const orderedUnder = (world: World, offer: Offer, line: OfferLine, customerId: number) =>
  world.orders
    .filter(
      order =>
        order.offerId === offer.id &&
        order.customerId === customerId &&
        !['rejected', 'cancelled'].includes(stageOf(world, order)),
    )
    .flatMap(({ lines }) => lines)
    .filter(({ productId }) => productId === line.productId)
    .reduce((sum, { quantity, cancelled }) => sum + quantity - cancelled, 0);

/** Places an order under an offer, at its prices. Refuses incomplete sets and too many pieces. */
export function placeOfferOrder(world: World, offer: Offer, newOrder: Omit<NewOrder, 'type'>) {
  if (phaseOf(offer) !== 'running') refuse('活动未开始或已结束');
  const lineOf = (productId: number) =>
    offer.lines.find(line => line.productId === productId) ?? refuse('该商品不在活动中');
  const setCounts = newOrder.lines.map(({ productId, quantity }) => {
    const line = lineOf(productId);
    const limit = offer.sets ? offer.sets * line.agreed : line.agreed;
    if (orderedUnder(world, offer, line, newOrder.customerId ?? 0) + quantity > limit)
      refuse(`【${productOf(world, productId).model}】超出活动可购买数量`);
    return quantity / line.agreed;
  });
  const inSets = setCounts.length === offer.lines.length && new Set(setCounts).size === 1;
  if (offer.sets && !(inSets && Number.isInteger(setCounts[0]))) refuse('套购商品须整套购买');
  return placeOrder(
    world,
    { ...newOrder, type: offer.type, offerId: offer.id },
    { agreedPrice: ({ productId }) => lineOf(productId).price },
  );
}
