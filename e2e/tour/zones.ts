import type { Line, World } from '../tour.journey';

/** What was picked under the offer that runs. */
const picked = ({ offers, products }: World) => {
  const { lines = [] } = offers.find(({ type }) => type === 'level') ?? {};
  const goods = lines.map(({ id, productId, price, agreed }) => ({
    ...{ id, productId, productModel: products.find(one => one.id === productId)?.model },
    ...{ billPrice: price, count: agreed, buyCount: 0, counts: 2 },
  }));
  return { type: 'tehui', shopSelected: JSON.stringify(goods), handleShopSelected() {} };
};

const report = (status: string) => (world: World) => ({
  id: world.siteReports.find(one => one.status === status)?.id,
});

export default [
  ...['gongcheng', 'taogou', 'tehui', 'dingzhi', '电视'].map(
    (type): Line => ['procurement', { type }],
  ),
  ['EngineeringList'],
  ['SelectEngineeringProject', { orgId: 502, matklId: 204 }, 'fx'],
  ['ArbitrageList'],
  ['PreferentialList'],
  ['OrderGoodsList', picked],
  ['PrototypeZone'],
  ['CustomizeProductDetail', { modelId: 1101 }],
  ['EngineeringReportList'],
  ['EngineeringReportDetail', report('审核中')],
  ['EngineeringReportAdd', report('草稿')],
  ['AddProductDemand', { callBack() {} }],
] satisfies Line[];
