import type {
  EvaluationProduct,
  EvaluationRecord,
  FollowUp,
} from '../../../api/records/evaluations';
import { dimensions, type ScoreKey, type ScoreLevel } from './dimensions';
import { attachmentsOf, type EvaluationAttachment, mediaOf } from './media';

/** Text, pictures and videos, which every evaluation may have. */
export interface Remark {
  remark: string;
  attachments: EvaluationAttachment[];
}

export interface ProductRemark extends Remark {
  product: EvaluationProduct;
}

export interface ProductEvaluation extends ProductRemark, Record<ScoreKey, ScoreLevel> {}

const starKeys = ['scoreDelivery', 'scorePackaging', 'scoreService'] as const;
export type StarKey = (typeof starKeys)[number];

/** An order's evaluation: its delivery, and each of its products. */
export interface OrderEvaluation extends Remark, Record<StarKey, ScoreLevel> {
  products: ProductEvaluation[];
}

/** The stored remark as values of the form, or empty values. */
export const remarkOf = ({ remark = '', remarkUrlEntity }: FollowUp = {}): Remark => ({
  remark,
  attachments: attachmentsOf(remarkUrlEntity),
});

export const remarkToSend = ({ remark, attachments }: Remark): FollowUp => ({
  remark,
  remarkUrlEntity: mediaOf(attachments),
});

/** A stored 0 may also mean "not rated", so it becomes empty and has to be chosen again. */
const storedScores = <Key extends ScoreKey | StarKey>(
  keys: readonly Key[],
  record?: EvaluationRecord,
) =>
  Object.fromEntries(keys.map(key => [key, Number(record?.[key]) || ''])) as Record<
    Key,
    ScoreLevel
  >;

const scoreKeys = dimensions.map(({ key }) => key);

/** Type 1: a product; 2: the delivery. */
export const isOfType =
  (wantedType: EvaluationRecord['type']) =>
  ({ type }: EvaluationRecord) =>
    Number(type) === wantedType;

/** Values of the form: from the stored draft, or empty. */
export function formOf(
  products: EvaluationProduct[],
  storedRecords: EvaluationRecord[] = [],
): OrderEvaluation {
  const delivery = storedRecords.find(isOfType(2));
  const recordsByProduct = new Map(
    storedRecords.filter(isOfType(1)).map(record => [`${record.productId}`, record]),
  );
  return {
    ...remarkOf(delivery),
    ...storedScores(starKeys, delivery),
    products: products.map(product => {
      const record = recordsByProduct.get(`${product.productId}`);
      return { product, ...remarkOf(record), ...storedScores(scoreKeys, record) };
    }),
  };
}

/** The records to send: each product, then the delivery. Missing stars are published as 5. */
export function recordsOf(
  { products, ...delivery }: OrderEvaluation,
  isDraft: boolean,
): Partial<EvaluationRecord>[] {
  const { scoreDelivery, scorePackaging, scoreService } = delivery;
  const starScore = (score: ScoreLevel) => score || (isDraft ? '' : '5');
  return [
    ...products.map(({ product: { productId, orderNo }, ...evaluation }) => ({
      productId,
      orderNo,
      type: 1 as const,
      draft: isDraft,
      scoreProduct: evaluation.scoreProduct,
      scorePrice: evaluation.scorePrice,
      scoreProfit: evaluation.scoreProfit,
      ...remarkToSend(evaluation),
    })),
    {
      orderNo: products[0]?.product.orderNo,
      type: 2 as const,
      draft: isDraft,
      scoreDelivery: starScore(scoreDelivery),
      scorePackaging: starScore(scorePackaging),
      scoreService: starScore(scoreService),
      ...remarkToSend(delivery),
    },
  ];
}

export const isRated = (evaluation: ProductEvaluation) =>
  scoreKeys.every(key => evaluation[key] !== '');

/** A score of 7 or less without a text. */
export const lacksReason = (evaluation: ProductEvaluation) =>
  !evaluation.remark && scoreKeys.some(key => Number(evaluation[key]) <= 7);
