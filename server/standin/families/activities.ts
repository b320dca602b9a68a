import { daysAgo, stamp } from '../dates';
import { type Fields, main, refuse } from '../kit';
import type { World } from '../world';
import type { Product } from '../world/products';

/** What is sold for a while, each with every eighth product of the first hundred. */
const activities = [
  { id: 6001, name: '开门红提货季', type: '抢购', nth: 2, least: 1 },
  { id: 6002, name: '旺季备货认购', type: '认购', nth: 6, least: 2 },
];

type Running = (typeof activities)[number];

const taking = (world: World, { nth }: Running) =>
  world.products.slice(0, 100).filter((_, index) => index % 8 === nth);

const entry = (activity: Running, { id, org, model }: Product) => ({
  id: activity.id * 100_000 + id,
  productInfoId: id,
  productName: model,
  fwOrgId: org.id,
  fwOrgCode: org.code,
  activityId: activity.id,
  pause: 'N',
  agentKdvCode: '',
  defaultImg: `/product/viewImg.api?productId=${id}`,
});

function part(world: World, { id }: Fields) {
  for (const activity of activities)
    for (const product of taking(world, activity))
      if (`${entry(activity, product).id}` === `${id}`) return { activity, product };
  return refuse('活动商品不存在');
}

export const activityFamily = main({
  'POST /marketActivity/queryList.nd': ({ world, fields }) => {
    const running = !fields.status || `${fields.status}` === '2';
    const list = (running ? activities : []).map(activity => ({
      id: activity.id,
      name: activity.name,
      activityName: activity.name,
      activityType: activity.type,
      productDtoList: taking(world, activity).map(product => entry(activity, product)),
    }));
    return { list, totalRows: list.length };
  },
  'GET /marketActivity/queryDetail.nd': ({ world, fields }) => {
    const { activity, product } = part(world, fields);
    return {
      detail: {
        activityType: activity.type,
        billPrice: product.price * 0.9,
        deposit: activity.type === '认购' ? 200 : 0,
        purchaseMinLimitQty: activity.least,
      },
      status: {
        startDate: stamp(daysAgo(3)),
        endDate: stamp(daysAgo(-10)),
        pause: 'N',
        qty: 200,
        purchaseQty: 36,
        purchaseLimitQty: 10,
        custPurchaseQty: 0,
      },
    };
  },
  'GET /marketActivity/queryMsg.nd': ({ world, fields }) => ({
    list: [{ id: 1, msgDesc: `${part(world, fields).activity.name}，每个商家限购10台` }],
  }),
});
