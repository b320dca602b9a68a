import { daysAgo, stamp } from '../dates';
import { type Context, main, page, refuse } from '../kit';
import {
  addFollowUp,
  type Evaluation,
  evaluate,
  evaluationsOf,
  isRude,
  type Sent,
} from '../world/evaluations';
import { purchasesOf } from '../world/orders';
import { type Product, productOf } from '../world/products';
import { film } from './pictures';

const remarks = [
  '外观大气，顾客很喜欢。',
  '噪音小，制冷快，出样后走得很好。',
  '',
  '价格合适，利润一般。',
];

/** Pictures and videos: every second evaluation has pictures, every fourth a video. */
const mediaFor = (context: Pick<Context, 'origin'>, id: number, index: number) => {
  const picture = (productId: number) =>
    `${context.origin}/kdvapi/product/viewImg.api?productId=${productId}`;
  return {
    imgUrls: index % 2 ? [] : [picture(id), picture(id + 1)],
    videoUrls: index % 4 ? [] : [film(context)],
  };
};

/** Other dealers' evaluations of a product; some products have none yet. */
const otherDealersEvaluations = (context: Pick<Context, 'origin'>, { id }: Product) =>
  Array.from({ length: id % 5 }, (_, index) => ({
    id: id * 10 + index,
    type: 1 as const,
    orderNo: `BHO${id}${index}`,
    productId: id,
    scoreProduct: 10 - (index % 3),
    scorePrice: 9 - (index % 4) * 2,
    scoreProfit: 8 - (index % 3),
    remark: remarks[(id + index) % remarks.length] ?? '',
    remarkUrlEntity: mediaFor(context, id, index),
    creator: `dealer${1000 + index}`,
    createdDateStr: stamp(daysAgo(index * 9 + 2)),
    draft: false,
    custAppendEvaluateDtoList:
      index % 3 === 1
        ? [
            {
              remark: '用了一个月，顾客反馈不错。',
              remarkUrlEntity: mediaFor(context, id, 0),
              createdDateStr: stamp(daysAgo(index)),
            },
          ]
        : [],
  }));

const evaluationsFor = (
  context: Pick<Context, 'world' | 'origin'>,
  product: Product,
): Evaluation[] => [
  ...context.world.evaluations.filter(
    ({ type, draft, productId }) => type === 1 && !draft && `${productId}` === `${product.id}`,
  ),
  ...otherDealersEvaluations(context, product),
];

const isGood = ({ scorePrice }: Evaluation) => Number(scorePrice) > 4;
const hasMedia = ({ remarkUrlEntity }: Evaluation) =>
  Object.values(remarkUrlEntity).flat().length > 0;

type Score = 'scoreProduct' | 'scorePrice' | 'scoreProfit';

/** The average of these scores, with one decimal place. */
const average = (evaluations: Evaluation[], ...scores: Score[]) => {
  const sum = evaluations
    .flatMap(evaluation => scores.map(score => Number(evaluation[score])))
    .reduce((a, b) => a + b, 0);
  return Math.round((sum * 10) / (evaluations.length * scores.length || 1)) / 10;
};

/** Finds an order of the dealer, because others can't be evaluated. */
const ownOrder = ({ world, account }: Context, orderNo: unknown) =>
  purchasesOf(world, account.customerId).find(({ code }) => code === orderNo) ??
  refuse('订单不存在');

export const evaluationFamily = main({
  'GET /evaluate/countDetail.nd': context => {
    const evaluations = evaluationsFor(context, productOf(context.world, context.fields.productId));
    const good = evaluations.filter(isGood).length;
    return {
      data: {
        total: evaluations.length,
        imgOrVideoNumber: evaluations.filter(hasMedia).length,
        badNumber: evaluations.length - good,
        totalScore: average(evaluations, 'scoreProduct', 'scorePrice', 'scoreProfit'),
        countScoreProduct: average(evaluations, 'scoreProduct'),
        countScorePrice: average(evaluations, 'scorePrice'),
        countScoreProfit: average(evaluations, 'scoreProfit'),
        applauseRate: `${evaluations.length ? Math.round((good / evaluations.length) * 100) : 0}%`,
      },
    };
  },
  'GET /evaluate/pageList.nd': context => {
    const { evaluateTypeList: onlyWithMedia, isFavorableComment: good } = context.fields;
    const evaluations = evaluationsFor(
      context,
      productOf(context.world, context.fields.productId),
    ).filter(
      evaluation =>
        (!onlyWithMedia || hasMedia(evaluation)) && (!good || `${isGood(evaluation)}` === good),
    );
    const { list, totalPage } = page(evaluations, context.fields);
    return { data: { content: list, totalPage } };
  },
  'GET /evaluate/detail.nd': context => {
    const { evaluateId, orderNo, productId } = context.fields;
    if (!evaluateId)
      return {
        data: evaluationsOf(context.world, ownOrder(context, orderNo)).find(
          evaluation => `${evaluation.productId}` === productId,
        ),
      };
    const isMatch = ({ id }: Evaluation) => `${id}` === evaluateId;
    const ownEvaluation = context.world.evaluations.find(isMatch);
    const product = () => productOf(context.world, Math.floor(Number(evaluateId) / 10));
    return {
      data:
        ownEvaluation ??
        otherDealersEvaluations(context, product()).find(isMatch) ??
        refuse('评价不存在'),
    };
  },
  'GET /evaluate/listByorderNo.nd': context => ({
    data: evaluationsOf(context.world, ownOrder(context, context.fields.orderNo)),
  }),

  'GET /evaluate/detecting/sensitiveWords.nd': ({ fields }) => ({
    code: isRude(`${fields.text}`) ? 1 : 0,
  }),
  'POST /evaluate/batchAdd.nd': context => {
    const records: (Sent & { orderNo: string; draft: boolean })[] =
      context.fields.custProductEvaluateDtoList;
    const [first] = records;
    const order = ownOrder(context, first?.orderNo);
    evaluate(context.world, order, context.account.account, records, first?.draft);
  },
  'POST /evaluate/appendEvaluate.nd': context => {
    const followUps = context.fields.custAppendEvaluateDtoList;
    addFollowUp(context.world, ownOrder(context, followUps[0]?.orderNo), followUps);
  },
});
