import { daysAgo, stamp } from '../dates';
import { type Ask, main, page, refuse } from '../kit';
import type { Evaluation } from '../world/evaluations';
import { type Product, productOf } from '../world/products';
import { film } from './pictures';

const remarks = [
  '外观大气，顾客很喜欢。',
  '噪音小，制冷快，出样后走得很好。',
  '',
  '价格合适，利润一般。',
];

/** Every second opinion comes with pictures, every fourth with a film. */
const media = (ask: Pick<Ask, 'origin'>, id: number, index: number) => {
  const picture = (of: number) => `${ask.origin}/kdvapi/product/viewImg.api?productId=${of}`;
  return {
    imgUrls: index % 2 ? [] : [picture(id), picture(id + 1)],
    videoUrls: index % 4 ? [] : [film(ask)],
  };
};

/** What other dealers think of a product; some have nobody's opinion yet. */
const strangers = (ask: Pick<Ask, 'origin'>, { id }: Product) =>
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

const opinions = (ask: Pick<Ask, 'world' | 'origin'>, product: Product) => [
  ...ask.world.evaluations.filter(({ type, productId }) => type === 1 && productId === product.id),
  ...strangers(ask, product),
];

const isGood = ({ scorePrice }: Evaluation) => scorePrice > 4;
const isSeen = ({ remarkUrlEntity }: Evaluation) =>
  Object.values(remarkUrlEntity).flat().length > 0;

export const evaluationFamily = main({
  'GET /evaluate/countDetail.nd': ask => {
    const all = opinions(ask, productOf(ask.world, ask.fields.productId));
    const good = all.filter(isGood).length;
    return {
      data: {
        total: all.length,
        imgOrVideoNumber: all.filter(isSeen).length,
        badNumber: all.length - good,
        totalScore: all.length ? 9.2 : 0,
        countScoreProduct: 9.4,
        countScorePrice: 8.8,
        countScoreProfit: 8.1,
        applauseRate: `${all.length ? Math.round((good / all.length) * 100) : 0}%`,
      },
    };
  },
  'GET /evaluate/pageList.nd': ask => {
    const { evaluateTypeList: seen, isFavorableComment: good } = ask.fields;
    const all = opinions(ask, productOf(ask.world, ask.fields.productId)).filter(
      one => (!seen || isSeen(one)) && (!good || `${isGood(one)}` === good),
    );
    const { list, totalPage } = page(all, ask.fields);
    return { data: { content: list, totalPage } };
  },
  'GET /evaluate/detail.nd': ask => {
    const { world, fields } = ask;
    const isAsked = ({ id }: Evaluation) => `${id}` === `${fields.evaluateId}`;
    const own = world.evaluations.find(isAsked);
    const product = () => productOf(world, Math.floor(Number(fields.evaluateId) / 10));
    return { data: own ?? strangers(ask, product()).find(isAsked) ?? refuse('评价不存在') };
  },
});
