import type { Line, World } from '../everyPage';

/** What was picked under the offer that runs. */
const picked = ({ offers, products }: World) => {
  const { lines = [] } = offers.find(({ type }) => type === 'level') ?? {};
  const goods = lines.map(({ id, productId, price, agreed }) => ({
    id,
    productId,
    productModel: products.find(one => one.id === productId)?.model,
    billPrice: price,
    count: agreed,
    buyCount: 0,
    counts: 2,
  }));
  return { type: 'tehui', shopSelected: JSON.stringify(goods), handleShopSelected() {} };
};

const report = (status: string) => (world: World) => ({
  id: world.siteReports.find(one => one.status === status)?.id,
});

/** The products of an activity, in packages or by the piece. */
const inActivity =
  (name: string) =>
  ({ activities }: World) => {
    const activity = activities.find(one => one.name === name);
    const lines = activity?.lines ?? [];
    return {
      prdId: lines.map(({ id }) => id).join(),
      buyNum: lines.map(() => 0).join(),
      params: {
        activityId: activity?.id,
        activityName: name,
        discountTypeName: activity?.discount,
      },
    };
  };

const secured = ({ activities }: World) => {
  const { id, lines = [] } = activities.find(({ name }) => name === '旺季备货认购') ?? {};
  const orgDict = { 1102: [{ code: 1102, name: '澜岳洗衣机销售公司', desc: 'Y' }] };
  const list = lines.slice(0, 2).map(line => ({ id: line.id, buyNum: 2 }));
  return { goodsList: [{ id, orgDict, list }] };
};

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
  ['Activity'],
  ['Subscription', inActivity('空调组合认购')],
  ['ConfirmSubscription', secured],
  ['ConfirmPayPage', ({ participations }) => ({ goodsList: participations.slice(0, 1) })],
  ['MyRushPurchase'],
  ['FxSubscriptionList', {}, 'agent'],
] satisfies Line[];
