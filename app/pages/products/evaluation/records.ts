import type {
  EvaluationProduct,
  EvaluationRecord,
  FollowUp,
} from '../../../api/records/evaluations';
import { dimensions, type ScoreKey, type ScoreLevel } from './dimensions';
import { attachmentsOf, type EvaluationAttachment, mediaOf } from './media';

/** What can be said of anything. */
export interface Remarked {
  remark: string;
  attachments: EvaluationAttachment[];
}

/** What is said of a product. */
export interface Added extends Remarked {
  product: EvaluationProduct;
}

export interface Opinion extends Added, Record<ScoreKey, ScoreLevel> {}

const stars = ['scoreDelivery', 'scorePackaging', 'scoreService'] as const;
export type Star = (typeof stars)[number];

/** What a dealer thinks of an order: how it came, and each of its products. */
export interface OrderEvaluation extends Remarked, Record<Star, ScoreLevel> {
  products: Opinion[];
}

/** Nothing yet, or what was kept. */
export const remarked = ({ remark = '', remarkUrlEntity }: FollowUp = {}): Remarked => ({
  remark,
  attachments: attachmentsOf(remarkUrlEntity),
});

export const sent = ({ remark, attachments }: Remarked): FollowUp => ({
  remark,
  remarkUrlEntity: mediaOf(attachments),
});

/** The worst level is kept like none at all: it is asked for once more. */
const scored = <Key extends ScoreKey | Star>(keys: readonly Key[], record?: EvaluationRecord) =>
  Object.fromEntries(keys.map(key => [key, Number(record?.[key]) || ''])) as Record<
    Key,
    ScoreLevel
  >;

const levels = dimensions.map(({ key }) => key);

/** Of a product (1), or of the delivery (2). */
export const isOf =
  (kind: EvaluationRecord['type']) =>
  ({ type }: EvaluationRecord) =>
    Number(type) === kind;

/** The form as it was left, or a new one. */
export function formOf(
  products: EvaluationProduct[],
  stored: EvaluationRecord[] = [],
): OrderEvaluation {
  const delivery = stored.find(isOf(2));
  const opinions = new Map(stored.filter(isOf(1)).map(record => [`${record.productId}`, record]));
  return {
    ...remarked(delivery),
    ...scored(stars, delivery),
    products: products.map(product => {
      const record = opinions.get(`${product.productId}`);
      return { product, ...remarked(record), ...scored(levels, record) };
    }),
  };
}

/** As it is sent: each product, then the delivery. Who publishes without stars was content. */
export function recordsOf(
  { products, ...delivery }: OrderEvaluation,
  draft: boolean,
): Partial<EvaluationRecord>[] {
  const { scoreDelivery, scorePackaging, scoreService } = delivery;
  const star = (score: ScoreLevel) => score || (draft ? '' : '5');
  return [
    ...products.map(({ product: { productId, orderNo }, ...opinion }) => ({
      productId,
      orderNo,
      type: 1 as const,
      draft,
      scoreProduct: opinion.scoreProduct,
      scorePrice: opinion.scorePrice,
      scoreProfit: opinion.scoreProfit,
      ...sent(opinion),
    })),
    {
      orderNo: products[0]?.product.orderNo,
      type: 2 as const,
      draft,
      scoreDelivery: star(scoreDelivery),
      scorePackaging: star(scorePackaging),
      scoreService: star(scoreService),
      ...sent(delivery),
    },
  ];
}

export const isRated = (opinion: Opinion) => levels.every(key => opinion[key] !== '');

/** Rated low, and not a word about why. */
export const isSilent = (opinion: Opinion) =>
  !opinion.remark && levels.some(key => Number(opinion[key]) <= 7);
