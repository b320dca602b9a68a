import { time } from '../dates';
import { refuse } from '../kit';
import { remember, type World } from './';
import { type Order, purchasesOf } from './orders';
import { hasReached } from './progress';

const aspects = ['productLevel', 'serviceLevel', 'logisticsLevel', 'deliveryLevel'] as const;

/** A dealer's rating of a whole order from the maker. */
type Judgement = Record<(typeof aspects)[number], number> & {
  orderId: number;
  evaluationDate: string;
  evaluationContent: string;
};

declare module './' {
  interface World {
    judgements: Judgement[];
  }
}

/** The first dealer has rated two of its orders. */
remember('judgements', world =>
  purchasesOf(world, 501)
    .filter(order => !order.sellerId && hasReached(world, order, 'signed'))
    .slice(1, 3)
    .map(({ id }, at) => ({
      orderId: id,
      evaluationDate: time(world, -24 * (at + 1)),
      productLevel: 5,
      serviceLevel: 4,
      logisticsLevel: 2 + at,
      deliveryLevel: 5,
      evaluationContent: at ? '' : '包装完好，司机提前打了电话。',
    })),
);

/** An order can be rated once. */
export function judge(
  world: World,
  { id }: Order,
  said: Partial<Record<keyof Judgement, unknown>>,
) {
  if (world.judgements.some(({ orderId }) => orderId === id)) refuse('订单已评价');
  const [productLevel, serviceLevel, logisticsLevel, deliveryLevel] = aspects.map(
    aspect => Number(said[aspect]) || 0,
  ) as [number, number, number, number];
  world.judgements.unshift({
    orderId: id,
    productLevel,
    serviceLevel,
    logisticsLevel,
    deliveryLevel,
    evaluationDate: time(world),
    evaluationContent: `${said.evaluationContent ?? ''}`,
  });
}
