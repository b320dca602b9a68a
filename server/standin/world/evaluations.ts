import { time } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import type { Order } from './orders';
import { hasReached } from './progress';

/** What a dealer thinks of a product that it bought (1), or of how the order came (2). */
export interface Evaluation {
  id: number;
  type: 1 | 2;
  orderNo: string;
  productId: number;
  scoreProduct: number;
  scorePrice: number;
  scoreProfit: number;
  remark: string;
  remarkUrlEntity: { imgUrls: string[]; videoUrls: string[] };
  creator: string;
  createdDateStr: string;
  /** What was added later; it can be done once. */
  custAppendEvaluateDtoList: Pick<Evaluation, 'remark' | 'remarkUrlEntity' | 'createdDateStr'>[];
}

const of = (world: World, { code }: Order) =>
  world.evaluations.filter(({ orderNo }) => orderNo === code);

/** What every order list asks: can it be evaluated, was it, may something be added. */
export function evaluationFlags(world: World, order: Order) {
  const written = of(world, order);
  const isOpen = !written.length && hasReached(world, order, 'signed');
  const isSilent = written.every(({ custAppendEvaluateDtoList }) => !custAppendEvaluateDtoList[0]);
  return {
    evaluation: isOpen ? 1 : 0,
    evaluated: written.length ? 1 : 0,
    appendEvaluation: written.length && isSilent ? 1 : 0,
  };
}

/** Publishes what a dealer thinks of an order that it has: once. */
export function evaluate(
  world: World,
  order: Order,
  creator: string,
  records: Omit<
    Evaluation,
    'id' | 'orderNo' | 'creator' | 'createdDateStr' | 'custAppendEvaluateDtoList'
  >[],
) {
  if (!evaluationFlags(world, order).evaluation) refuse('订单尚未签收或已评价');
  for (const record of records)
    world.evaluations.unshift({
      ...record,
      id: world.nextId(),
      orderNo: order.code,
      creator,
      createdDateStr: time(world),
      custAppendEvaluateDtoList: [],
    });
}
