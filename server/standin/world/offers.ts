import dayjs from 'dayjs';
import { day, phaseOf } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import { type Placed, place } from './placing';
import { productOf } from './products';
import { stageOf } from './progress';
import { makerPrice, toCents } from './trade';

/** An offer of the maker for some time: single pieces of a grade, or several products as a set. */
export interface Offer {
  id: number;
  code: string;
  name: string;
  type: 'level' | 'combined';
  orgAndGroup: string;
  from: string;
  until: string;
  lines: OfferLine[];
  /** The most sets that each dealer can have. */
  sets?: number;
}

interface OfferLine {
  id: number;
  productId: number;
  price: number;
  /** The most pieces that each dealer can have, or the pieces in one set. */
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

/** For each family a running offer, a future one and a past one. */
const times = [
  [-3, 30],
  [7, 40],
  [-60, -10],
] as const;

const kinds = {
  level: { name: '等级机特惠', code: 'TH', off: 0.15, agreed: [20, 12, 6], batch: 'H' },
  combined: { name: '焕新套购', code: 'TG', off: 0.08, agreed: [1, 2, 1], batch: 'A' },
};

remember('offers', world =>
  [201, 203, 204, 205].flatMap(groupId =>
    (['level', 'combined'] as const).flatMap(type =>
      times.map(([from, to], nth): Offer => {
        const { name, code, off, agreed, batch } = kinds[type];
        const family = world.products.filter(one => one.group.id === groupId && !one.unpriced);
        const goods = family.slice(nth * 3, nth * 3 + 3);
        const id = world.nextId();
        return {
          id,
          code: `${code}${id}`,
          name: `${goods[0]?.group.name}${name}`,
          type,
          orgAndGroup: `${goods[0]?.org.id}-${groupId}`,
          from: day(dayjs().add(from, 'day')),
          until: day(dayjs().add(to, 'day')),
          lines: goods.map((product, at) => ({
            id: world.nextId(),
            productId: product.id,
            batch,
            agreed: agreed[at] ?? 1,
            price: toCents(makerPrice(product) * (1 - off)),
          })),
          ...(type === 'combined' && { sets: 50 }),
        };
      }),
    ),
  ),
);

/** How many a dealer has ordered under a line, without cancelled ones. */
export const takenOf = (world: World, offer: Offer, line: OfferLine, customerId: number) =>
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

/** Orders under an offer: at its prices, in full sets, and within its limits. */
export function placeUnder(world: World, offer: Offer, placed: Omit<Placed, 'type'>) {
  if (phaseOf(offer) !== 'running') refuse('活动未开始或已结束');
  const lineOf = (productId: number) =>
    offer.lines.find(line => line.productId === productId) ?? refuse('该商品不在活动中');
  const counts = placed.lines.map(({ productId, quantity }) => {
    const line = lineOf(productId);
    const most = offer.sets ? offer.sets * line.agreed : line.agreed;
    if (takenOf(world, offer, line, placed.customerId ?? 0) + quantity > most)
      refuse(`【${productOf(world, productId).model}】超出活动可购买数量`);
    return quantity / line.agreed;
  });
  const inSets = counts.length === offer.lines.length && new Set(counts).size === 1;
  if (offer.sets && !(inSets && Number.isInteger(counts[0]))) refuse('套购商品须整套购买');
  return place(
    world,
    { ...placed, type: offer.type, offerId: offer.id },
    { agreed: ({ productId }) => lineOf(productId).price },
  );
}
