import { day, daysAgo } from '../dates';
import { type Context, type Fields, main, page, refuse } from '../kit';
import type { World } from '../world';
import type { Product } from '../world/products';

const methods = [
  { code: '90601', name: '直降' },
  { code: '90602', name: '返利' },
  { code: '90603', name: '套购' },
  { code: '90604', name: '跨品类套购' },
  { code: '90605', name: '组合购' },
] as const;

const states = ['草稿', '已发布', '已取消'];
const seasons = ['开门红', '五一', '618', '旺季'];

type Method = (typeof methods)[number];

/** A product's price in a promotion, and its part of a package. */
function termsOf(product: Product, { code, name }: Method, index: number) {
  const packaged = code === '90603' || code === '90605';
  return {
    productInfoId: product.id,
    productName: product.model,
    productSubtitle: product.text,
    color: product.colour,
    discountTypeId: code,
    discountTypeName: name,
    standardPrice: product.price,
    billPrice: Math.round(product.price * 0.92),
    qty: 20 + index * 10,
    purchaseLimitQty: 10,
    rebateMoney: code === '90602' ? Math.round(product.price * 0.03) : 0,
    remark: index ? '' : '数量有限，先到先得',
    ...(packaged && {
      packageCode: `TC${Math.floor(index / 2) + 1}`,
      packageNum: code === '90605' ? 1 + (index % 2) : 1,
    }),
    ...(code === '90605' && {
      productGroup: `${1 + (index % 2)}`,
      productGroupRemark: index % 2 ? '小家电任选' : '大家电任选',
      defaultFlag: index % 2 ? 0 : 1,
    }),
  };
}

/** The agent's offers to its distributors. */
const promotions = ({ products }: World) =>
  Array.from({ length: 14 }, (_, index) => {
    const method = methods[index % methods.length] as Method;
    const state = index % 4 === 3 ? 2 : index % 4 ? 1 : 0;
    return {
      id: 6201 + index,
      activityCode: `HD2024${1001 + index}`,
      status: `${state}`,
      statusDesc: states[state],
      activityName: `${seasons[index % seasons.length]}${products[index * 4]?.group.name}${method.name}`,
      discountTypeId: method.code,
      discountTypeName: method.name,
      startDate: day(daysAgo(index * 6 - 5)),
      endDate: day(daysAgo(index * 6 - 35)),
      custTagName: '全部分销商',
      productDtoList: products
        .slice(index * 4, index * 4 + 4)
        .map((product, index) => termsOf(product, method, index)),
    };
  });

const agentId = 502;
/** The dealers with promotions. The dealer of the account "first" has none. */
const participantIds = [501, 503, 505];

const visiblePromotions = ({ world, account }: Context) =>
  [agentId, ...participantIds].includes(account.customerId) ? promotions(world) : [];

const matches = (fields: Fields) => (promotion: ReturnType<typeof promotions>[number]) =>
  promotion.activityCode.includes(fields.activityCode ?? '') &&
  promotion.activityName.includes(fields.activityName ?? '') &&
  [promotion.status, '', undefined].includes(fields.status) &&
  [promotion.discountTypeId, '', undefined].includes(fields.discountTypeId) &&
  promotion.endDate >= (fields.startDate ?? '') &&
  promotion.startDate <= (fields.endDate || '9999');

export const promotionFamily = main({
  'POST /b2bMarketActivity/getPromotionMethods.nd': () => methods,
  'POST /b2bMarketActivity/getActivityList.nd': context => {
    const { list, totalPage } = page(
      visiblePromotions(context).filter(matches(context.fields)),
      context.fields,
    );
    return { data: { content: list, totalPage } };
  },
  'POST /b2bMarketActivity/getB2bActivityById.nd': context => ({
    ...(visiblePromotions(context).find(({ id }) => `${id}` === `${context.fields.id}`) ??
      refuse('活动不存在')),
    // The real back end may leave out the id.
    id: undefined,
    custDtoList: context.world.customers
      .filter(({ id }) => participantIds.includes(id))
      .map(({ customerName }) => ({ custInfoName: customerName, channelName: '全渠道' })),
  }),
});
