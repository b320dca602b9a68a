import type { Line, World } from '../visitEveryPage';

/** The products selected in the current offer. */
const pickedGoods = ({ offers, products }: World) => {
  // The two defaults cover a missing offer and an offer without lines: both give an empty
  // selection.
  const { lines = [] } = offers.find(({ type }) => type === 'level') ?? {};
  const goods = lines.map(({ id, productId, price, agreed }) => ({
    id,
    productId,
    productModel: products.find(product => product.id === productId)?.model,
    billPrice: price,
    count: agreed,
    buyCount: 0,
    counts: 2,
  }));
  // The goods are passed as JSON text, not as an array.
  return { type: 'tehui', shopSelected: JSON.stringify(goods), handleShopSelected() {} };
};

const reportParams = (status: string) => (world: World) => ({
  id: world.siteReports.find(siteReport => siteReport.status === status)?.id,
});

const activityGoods =
  (name: string) =>
  ({ activities }: World) => {
    const activity = activities.find(item => item.name === name);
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

const claimedGoods = ({ activities }: World) => {
  const { id, lines = [] } = activities.find(({ name }) => name === '旺季备货认购') ?? {};
  const orgDict = { 1102: [{ code: 1102, name: '澜岳洗衣机销售公司', desc: 'Y' }] };
  // Takes at most two lines, with two pieces of each.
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
  ['OrderGoodsList', pickedGoods],
  ['PrototypeZone'],
  ['CustomizeProductDetail', { modelId: 1101 }],
  ['EngineeringReportList'],
  ['EngineeringReportDetail', reportParams('审核中')],
  ['EngineeringReportAdd', reportParams('草稿')],
  ['AddProductDemand', { callBack() {} }],
  ['Activity'],
  ['Subscription', activityGoods('空调组合认购')],
  ['ConfirmSubscription', claimedGoods],
  ['ConfirmPayPage', ({ participations }) => ({ goodsList: participations.slice(0, 1) })],
  ['MyRushPurchase'],
  ['FxSubscriptionList', {}, 'agent'],
] satisfies Line[];
