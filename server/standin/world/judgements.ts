/*
 * Keeps the dealers' ratings of their orders in `world.judgements`, at most one for each order.
 * The seeding rates two signed orders from the maker, and `rateOrder` puts each later rating in
 * front of them.
 */
import { timeIn } from '../dates';
import { refuse } from '../kit';
import { addToWorld, type World } from './';
import { type Order, purchasesOf } from './orders';
import { hasReached } from './progress';

/**
 * `rateOrder` unpacks the levels by position, so a change of order here must be made there too.
 */
const aspects = ['productLevel', 'serviceLevel', 'logisticsLevel', 'deliveryLevel'] as const;

/** A dealer's rating of an order from the maker. */
type OrderRating = Record<(typeof aspects)[number], number> & {
  orderId: number;
  evaluationDate: string;
  evaluationContent: string;
};

declare module './' {
  interface World {
    judgements: OrderRating[];
  }
}

/** The first dealer has rated two of its orders. */
addToWorld('judgements', world =>
  purchasesOf(world, 501)
    .filter(order => !order.sellerId && hasReached(world, order, 'signed'))
    .slice(1, 3)
    .map(({ id }, index) => ({
      orderId: id,
      evaluationDate: timeIn(world, -24 * (index + 1)),
      productLevel: 5,
      serviceLevel: 4,
      logisticsLevel: 2 + index,
      deliveryLevel: 5,
      evaluationContent: index ? '' : '包装完好，司机提前打了电话。',
    })),
);

/** Rates an order, which is possible once. */
export function rateOrder(
  world: World,
  { id }: Order,
  rating: Partial<Record<keyof OrderRating, unknown>>,
) {
  // Seeded ratings count as well, so those two orders are refused.
  if (world.judgements.some(({ orderId }) => orderId === id)) refuse('订单已评价');
  // A level that is missing or not a number becomes 0, and "4" becomes 4.
  const [productLevel, serviceLevel, logisticsLevel, deliveryLevel] = aspects.map(
    aspect => Number(rating[aspect]) || 0,
  ) as [number, number, number, number];
  world.judgements.unshift({
    orderId: id,
    productLevel,
    serviceLevel,
    logisticsLevel,
    deliveryLevel,
    evaluationDate: timeIn(world),
    evaluationContent: `${rating.evaluationContent ?? ''}`,
  });
}
