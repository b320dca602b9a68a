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

/** Every second evaluation has pictures, every fourth a video. */
const media = (ask: Pick<Context, 'origin'>, id: number, index: number) => {
  const picture = (of: number) => `${ask.origin}/kdvapi/product/viewImg.api?productId=${of}`;
  return {
    imgUrls: index % 2 ? [] : [picture(id), picture(id + 1)],
    videoUrls: index % 4 ? [] : [film(ask)],
  };
};

/** Other dealers' evaluations of a product; some products have none yet. */
const strangers = (ask: Pick<Context, 'origin'>, { id }: Product) =>
  Array.from({ length: id % 5 }, (_, index) => ({
    id: id * 10 + index,
    type: 1 as const,
    orderNo: `BHO${id}${index}`,
    productId: id,
    scoreProduct: 10 - (index % 3),
    scorePrice: 9 - (index % 4) * 2,
    scoreProfit: 8 - (index % 3),
    remark: remarks[(id + index) % remarks.length] ?? '',
    remarkUrlEntity: media(ask, id, index),
    creator: `dealer${1000 + index}`,
    createdDateStr: stamp(daysAgo(index * 9 + 2)),
    draft: false,
    custAppendEvaluateDtoList:
      index % 3 === 1
        ? [
            {
              remark: '用了一个月，顾客反馈不错。',
              remarkUrlEntity: media(ask, id, 0),
              createdDateStr: stamp(daysAgo(index)),
            },
          ]
        : [],
  }));

const opinions = (ask: Pick<Context, 'world' | 'origin'>, product: Product): Evaluation[] => [
  ...ask.world.evaluations.filter(
    ({ type, draft, productId }) => type === 1 && !draft && `${productId}` === `${product.id}`,
  ),
  ...strangers(ask, product),
];

const isGood = ({ scorePrice }: Evaluation) => Number(scorePrice) > 4;
const isSeen = ({ remarkUrlEntity }: Evaluation) =>
  Object.values(remarkUrlEntity).flat().length > 0;

type Score = 'scoreProduct' | 'scorePrice' | 'scoreProfit';

/** To one decimal place. */
const mean = (all: Evaluation[], ...scores: Score[]) => {
  const sum = all
    .flatMap(evaluation => scores.map(score => Number(evaluation[score])))
    .reduce((a, b) => a + b, 0);
  return Math.round((sum * 10) / (all.length * scores.length || 1)) / 10;
};

/** Dealers can only evaluate their own orders, and only see their own drafts. */
const ownOrder = ({ world, account }: Context, orderNo: unknown) =>
  purchasesOf(world, account.customerId).find(({ code }) => code === orderNo) ??
  refuse('订单不存在');

export const evaluationFamily = main({
  'GET /evaluate/countDetail.nd': ask => {
    const all = opinions(ask, productOf(ask.world, ask.fields.productId));
    const good = all.filter(isGood).length;
    return {
      data: {
        total: all.length,
        imgOrVideoNumber: all.filter(isSeen).length,
        badNumber: all.length - good,
        totalScore: mean(all, 'scoreProduct', 'scorePrice', 'scoreProfit'),
        countScoreProduct: mean(all, 'scoreProduct'),
        countScorePrice: mean(all, 'scorePrice'),
        countScoreProfit: mean(all, 'scoreProfit'),
        applauseRate: `${all.length ? Math.round((good / all.length) * 100) : 0}%`,
      },
    };
  },
  'GET /evaluate/pageList.nd': ask => {
    const { evaluateTypeList: seen, isFavorableComment: good } = ask.fields;
    const all = opinions(ask, productOf(ask.world, ask.fields.productId)).filter(
      evaluation => (!seen || isSeen(evaluation)) && (!good || `${isGood(evaluation)}` === good),
    );
    const { list, totalPage } = page(all, ask.fields);
    return { data: { content: list, totalPage } };
  },
  'GET /evaluate/detail.nd': ask => {
    const { evaluateId, orderNo, productId } = ask.fields;
    if (!evaluateId)
      return {
        data: evaluationsOf(ask.world, ownOrder(ask, orderNo)).find(
          evaluation => `${evaluation.productId}` === productId,
        ),
      };
    const isAsked = ({ id }: Evaluation) => `${id}` === evaluateId;
    const own = ask.world.evaluations.find(isAsked);
    const product = () => productOf(ask.world, Math.floor(Number(evaluateId) / 10));
    return { data: own ?? strangers(ask, product()).find(isAsked) ?? refuse('评价不存在') };
  },
  'GET /evaluate/listByorderNo.nd': ask => ({
    data: evaluationsOf(ask.world, ownOrder(ask, ask.fields.orderNo)),
  }),

  'GET /evaluate/detecting/sensitiveWords.nd': ({ fields }) => ({
    code: isRude(`${fields.text}`) ? 1 : 0,
  }),
  'POST /evaluate/batchAdd.nd': ask => {
    const records: (Sent & { orderNo: string; draft: boolean })[] =
      ask.fields.custProductEvaluateDtoList;
    const [first] = records;
    const order = ownOrder(ask, first?.orderNo);
    evaluate(ask.world, order, ask.account.account, records, first?.draft);
  },
  'POST /evaluate/appendEvaluate.nd': ask => {
    const added = ask.fields.custAppendEvaluateDtoList;
    addFollowUp(ask.world, ownOrder(ask, added[0]?.orderNo), added);
  },
});
