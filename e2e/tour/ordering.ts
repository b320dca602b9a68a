/*
 * Lists the ordering pages for the tour, from the cart to the different kinds of order
 * confirmation. The params copy what an earlier page would hand over, either as fixed objects or
 * built from offers, products and the cart in the world. In the fixed objects the parts have to
 * agree: orgAndGroup 1104-205 goes with organization 1104 and group 205 of the goods.
 */
import type { Line, World } from '../visitEveryPage';

/** Two TV sets that a dealer buys from its agent. */
const fromAgent = {
  kdvCode: 'V8001001',
  agentKdvCode: 'V8002001',
  classname: '宏远',
  orgAndGroup: '1104-205',
  cartDTOs: [
    {
      productId: 30016,
      productName: '55LY1',
      b2bName: '55LY1',
      fullName: '澜岳55量子点电视',
      orgId: 1104,
      agentCode: '888002001',
      materialGroup: 'DS',
      materialGroupId: 205,
      quantity: 2,
      loadVolume: 0.28,
      prices: { standardPrice: 3452, retailPrice: 4149 },
    },
  ],
};

/** A display sample for the dealer's store. */
const sampleParams = ({ products }: World) => ({
  shopKdvCode: 'S700101',
  currentGoods: products
    .filter(({ group }) => group.id === 204)
    .slice(3, 4)
    .map(({ id, org, group }) => ({
      productInfoId: id,
      orgId: org.id,
      materialGroupCode: group.code,
      operateFlag: '1',
    })),
});

/** The first offer of this type, with all of its products selected. */
const offerParams = (world: World, type: 'level' | 'combined') => {
  // If there is no offer of this type, the fallbacks leave an empty product list and an empty ids
  // string instead of throwing.
  const { id, code, until, lines = [] } = world.offers.find(offer => offer.type === type) ?? {};
  // A level offer is ordered with 2 pieces of each product, a combined one with exactly the agreed
  // quantity. For a line with 5 agreed, that makes qty 2 or 5, while surplusCount is 5 either way.
  const productList = lines.map(line => ({
    id: line.id,
    qty: type === 'level' ? 2 : line.agreed,
    reportCode: code,
    surplusCount: line.agreed,
    endDate: until,
  }));
  return { id, productList, ids: lines.map(line => line.id).join(',') };
};

/** Special offers, as the purchase tab passes them to the order. */
const gradedProducts = ({ offers, products }: World) =>
  offers
    .find(({ type }) => type === 'level')
    ?.lines.map(({ id, productId, price }) => ({
      id,
      productId,
      billPrice: price,
      counts: 1,
      productModel: products.find(product => product.id === productId)?.model,
    }));

/** Two pieces of a product that an activity sells through the agent. */
const activityGoods = {
  kdvCode: 'V8003001',
  classname: '宏远-澜岳电视销售公司',
  orgAndGroup: '1104-205',
  custId: 502,
  res: {
    agentCode: '888002001',
    activityList: [
      {
        id: 600230007,
        productInfoId: 30007,
        productCode: '55LY1',
        productName: '量子点电视',
        billPrice: 2400,
        buyQty: 2,
        deposit: 200,
        fwOrgId: 1104,
        matklId: 205,
        matklCode: 'DS',
      },
    ],
  },
};

/**
 * SpecialOrders takes shopSelected as JSON text in two shapes: for taogou an array with one whole
 * offer, for tehui an array of single products. The entries cart[2] and activities[4] go by
 * position, so reordering that data in the world changes what these pages show. ConfirmOrder gets
 * one sample, the fourth product of group 204, or an empty list if there are fewer.
 */
export default [
  ['cart'],
  [
    'Orderconfirmation',
    ({ cart }) => ({ orgAndGroup: '1102-203', purchaseType: 1, cartDTOs: [{ id: cart[2]?.id }] }),
  ],
  ['FxOrderconfirmation', fromAgent],
  ['EngineeringOrder', ({ projects }) => ({ mainId: projects[0]?.id })],
  ['EngineeringChannelOrder', {}, 'fx'],
  ['ArbitrageOrder', world => ({ ...offerParams(world, 'combined'), buyQty: 3 })],
  ['PreferentialOrder', world => offerParams(world, 'level')],
  [
    'SpecialOrders',
    world => ({ type: 'taogou', shopSelected: JSON.stringify([offerParams(world, 'combined')]) }),
  ],
  [
    'SpecialOrders',
    world => ({ type: 'tehui', shopSelected: JSON.stringify(gradedProducts(world)) }),
  ],
  [
    'MySnapUpOrder',
    ({ activities }) => ({
      prdIds: activities[4]?.lines.map(({ id }) => id).join(','),
      buyNums: '0,0,0',
    }),
  ],
  ['FxOrder', activityGoods, 'fx'],
  ['ConfirmOrder', sampleParams],
  [
    'CustomizeOrderConfirm',
    { orgId: 1103, matklId: 204, modelId: 9, productId: 30014, productNumbers: 2, purchaseType: 2 },
  ],
  [
    'DirectBuyConfirm',
    { parmis: { products: '30001', productNumbers: '2' }, customerName: '胶州惠民电器商行' },
    'agent',
  ],
  ['AgainOrder', ({ orders }) => ({ id: orders.find(order => order.customerId === 501)?.id })],
] satisfies Line[];
