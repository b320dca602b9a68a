import { timeIn } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { type Order, purchasesOf } from './orders';
import { hasReached } from './progress';

interface Media {
  imgUrls: string[];
  videoUrls: string[];
}

interface Opinion {
  remark: string;
  remarkUrlEntity: Media;
}

/** An addition that the author made later. */
interface FollowUp extends Opinion {
  createdDateStr: string;
}

/** An evaluation from a request. Missing ratings of drafts are empty texts. */
export interface Sent extends Opinion {
  /** 1: of a product, 2: of an order's delivery. */
  type: 1 | 2;
  productId?: number | string;
  scoreProduct?: number | '';
  scorePrice?: number | '';
  scoreProfit?: number | '';
  scoreDelivery?: number | string;
  scorePackaging?: number | string;
  scoreService?: number | string;
}

export interface Evaluation extends Sent {
  id: number;
  orderNo: string;
  creator: string;
  createdDateStr: string;
  /** Has at most one item. */
  custAppendEvaluateDtoList: FollowUp[];
  /** A draft, which only its author can see and change. */
  draft: boolean;
}

/** All evaluations of an order, including drafts. */
export const evaluationsOf = (world: World, { code }: Order) =>
  world.evaluations.filter(({ orderNo }) => orderNo === code);

/** Flags for order lists: whether an order can be evaluated, was evaluated, or can get a follow-up. */
export function evaluationFlags(world: World, order: Order) {
  const publishedEvaluations = evaluationsOf(world, order).filter(({ draft }) => !draft);
  const isOpen = !publishedEvaluations.length && hasReached(world, order, 'signed');
  const isSilent = publishedEvaluations.every(({ custAppendEvaluateDtoList: [later] }) => !later);
  return {
    evaluation: isOpen ? 1 : 0,
    evaluated: publishedEvaluations.length ? 1 : 0,
    appendEvaluation: publishedEvaluations.length && isSilent ? 1 : 0,
  };
}

/** Words that are hidden from other dealers. */
const rudeWords = /垃圾|骗子/g;
export const isRude = (text: string) => text.search(rudeWords) >= 0;
const censor = <Said extends Opinion>(opinion: Said): Said => ({
  ...opinion,
  remark: opinion.remark.replace(rudeWords, '**'),
});

/** Publishes the evaluation of an order that has arrived, or saves it as a draft. It is published only once. */
export function evaluate(
  world: World,
  order: Order,
  creator: string,
  records: Sent[],
  draft = false,
) {
  if (!evaluationFlags(world, order).evaluation) refuse('订单尚未签收或已评价');
  const otherEvaluations = world.evaluations.filter(({ orderNo }) => orderNo !== order.code);
  const evaluations = records.map(record => ({
    ...(draft ? record : censor(record)),
    id: world.nextId(),
    orderNo: order.code,
    creator,
    draft,
    createdDateStr: timeIn(world),
    custAppendEvaluateDtoList: [],
  }));
  world.evaluations = [...evaluations, ...otherEvaluations];
}

/** Adds a follow-up to the published evaluations of an order's products. This is possible once. */
export function addFollowUp(
  world: World,
  order: Order,
  followUps: (Opinion & Pick<Sent, 'productId'>)[],
) {
  if (!evaluationFlags(world, order).appendEvaluation) refuse('订单尚未评价或已追评');
  for (const { productId, remark, remarkUrlEntity } of followUps)
    evaluationsOf(world, order)
      .find(evaluation => evaluation.type === 1 && `${evaluation.productId}` === `${productId}`)
      ?.custAppendEvaluateDtoList.push(
        censor({ remark, remarkUrlEntity, createdDateStr: timeIn(world) }),
      );
}

/** The dealer has evaluated two orders, and added a follow-up to one. */
export function seedEvaluations(world: World, dealer: number) {
  const signedOrders = purchasesOf(world, dealer).filter(
    order => evaluationFlags(world, order).evaluation,
  );
  const none = { imgUrls: [], videoUrls: [] };
  for (const order of signedOrders.slice(1, 3))
    evaluate(world, order, 'demo', [
      ...order.lines.map(({ productId }) => ({
        type: 1 as const,
        productId,
        scoreProduct: 9,
        scorePrice: 7,
        scoreProfit: 8,
        remark: '走量的型号，顾客认可。',
        remarkUrlEntity: none,
      })),
      {
        type: 2,
        scoreDelivery: 5,
        scorePackaging: 4,
        scoreService: 5,
        remark: '送货及时，包装有一处磕碰。',
        remarkUrlEntity: none,
      },
    ]);
  const [, , before] = signedOrders;
  if (before)
    addFollowUp(
      world,
      before,
      before.lines.map(({ productId }) => ({
        productId,
        remark: '卖了一个月，没有退换。',
        remarkUrlEntity: none,
      })),
    );
}
