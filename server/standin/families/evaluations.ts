import { daysAgo, stamp } from '../dates';
import { main, page, refuse } from '../kit';
import type { Product } from '../world/products';
import { productOf } from './catalogue';

const remarks = [
  '外观大气，顾客很喜欢。',
  '噪音小，制冷快，出样后走得很好。',
  '',
  '价格合适，利润一般。',
];

/** What other dealers think of a product; some have nobody's opinion yet. */
const opinions = ({ id }: Product) =>
  Array.from({ length: id % 5 }, (_, index) => ({
    id: id * 10 + index,
    type: 1,
    orderNo: `BHO${id}${index}`,
    productId: id,
    scoreProduct: 10 - (index % 3),
    scorePrice: 9 - (index % 4) * 2,
    scoreProfit: 8 - (index % 3),
    remark: remarks[(id + index) % remarks.length],
    remarkUrlEntity: { imgUrls: [], videoUrls: [] },
    creator: `dealer${1000 + index}`,
    createdDateStr: stamp(daysAgo(index * 9 + 2)),
    custAppendEvaluateDtoList: [],
  }));

const isGood = ({ scorePrice }: ReturnType<typeof opinions>[number]) => scorePrice > 4;

export const evaluationFamily = main({
  'GET /evaluate/countDetail.nd': ({ world, fields }) => {
    const all = opinions(productOf(world, fields.productId));
    const good = all.filter(isGood).length;
    return {
      data: {
        total: all.length,
        imgOrVideoNumber: 0,
        badNumber: all.length - good,
        totalScore: all.length ? 9.2 : 0,
        countScoreProduct: 9.4,
        countScorePrice: 8.8,
        countScoreProfit: 8.1,
        applauseRate: `${all.length ? Math.round((good / all.length) * 100) : 0}%`,
      },
    };
  },
  'GET /evaluate/pageList.nd': ({ world, fields }) => {
    const { evaluateTypeList: media, isFavorableComment: good } = fields;
    const all = media ? [] : opinions(productOf(world, fields.productId));
    const { list, totalPage } = page(
      good ? all.filter(one => `${isGood(one)}` === good) : all,
      fields,
    );
    return { data: { content: list, totalPage } };
  },
  'GET /evaluate/detail.nd': ({ world, fields }) => {
    const product = productOf(world, Math.floor(Number(fields.evaluateId) / 10));
    const found = opinions(product).find(({ id }) => `${id}` === `${fields.evaluateId}`);
    return { data: found ?? refuse('评价不存在') };
  },
});
