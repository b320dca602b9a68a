import { daysAgo, stamp } from '../dates';
import { type Fields, main, refuse } from '../kit';
import type { World } from '../world';
import type { Product } from '../world/products';

const activity = { id: 6001, name: '开门红提货季' };

/** Every eighth product of the first hundred is part of it. */
const taking = (world: World) => world.products.slice(0, 100).filter((_, index) => index % 8 === 2);

const entry = ({ id, org, model }: Product) => ({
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

const part = (world: World, { id }: Fields) =>
  taking(world).find(product => `${entry(product).id}` === `${id}`) ?? refuse('活动商品不存在');

export const activityFamily = main({
  'POST /marketActivity/queryList.nd': ({ world, fields }) => {
    const running = !fields.status || `${fields.status}` === '2';
    const list = running
      ? [{ ...activity, activityName: activity.name, productDtoList: taking(world).map(entry) }]
      : [];
    return { list, totalRows: list.length };
  },
  'GET /marketActivity/queryDetail.nd': ({ world, fields }) => {
    const { price } = part(world, fields);
    return {
      detail: { activityType: '抢购', billPrice: price * 0.9, deposit: 0, purchaseMinLimitQty: 1 },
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
  'GET /marketActivity/queryMsg.nd': () => ({ list: [] }),
});
