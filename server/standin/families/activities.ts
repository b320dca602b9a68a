import { isWithin, phaseOf, timeIn } from '../dates';
import { type Context, type Fields, main, page, refuse } from '../kit';
import { customerOf } from '../world/accounts';
import {
  type Activity,
  type ActivityLine,
  activityLineOf,
  activityPrice,
  checkPackages,
  discounts,
  placeActivityOrder,
  type WantedProduct,
} from '../world/activities';
import {
  claimedPieces,
  claimsOf,
  createClaims,
  isUnpaid,
  orderableUntil,
  type Participation,
  unorderedPieces,
} from '../world/participations';
import { channelOf, gatewayProduct, labelsOf, productOf } from '../world/products';
import { zoneContent } from './projects';
import { termsOf } from './terms';

export const ids = (value: unknown) => `${value ?? ''}`.split(',');

const numbers = (value: unknown) => ids(value).map(Number);

/** Products with their quantities, from two lists. */
export function wantedOf(lineIds: unknown, quantities: unknown): WantedProduct[] {
  const counts = numbers(quantities);
  return ids(lineIds).map((id, index) => ({ id, quantity: counts[index] ?? 0 }));
}

const agentOf = ({ world, account }: Context) => {
  const { parentKdvCode } = customerOf(world, account);
  return world.customers.find(({ kdvCode }) => kdvCode === parentKdvCode);
};

const isByAgent = ({ world, account }: Context, { productId }: ActivityLine) =>
  channelOf(customerOf(world, account), productOf(world, productId)) === 'Y';

/** The possible suppliers of an activity. Dealers who buy from both can pay a deposit to either. */
function suppliersOf(ask: Context, { type, lines: [line] }: Activity) {
  if (!line) return {};
  const { org } = productOf(ask.world, line.productId);
  const agent = agentOf(ask);
  const byAgent = isByAgent(ask, line);
  const both = type === '认购' && customerOf(ask.world, ask.account).buysFrom.length > 1;
  return {
    [org.id]: [
      ...(byAgent ? [] : [{ code: org.id, name: org.name, desc: 'N' }]),
      ...(agent && (byAgent || both)
        ? [{ code: agent.id, name: agent.customerName, desc: 'Y' }]
        : []),
    ],
  };
}

/** A product with all the field names that activities use for it. */
export function activityProduct({ world, account }: Context, { id: lineId }: { id: unknown }) {
  const { activity, line } = activityLineOf(world, lineId);
  const product = productOf(world, line.productId);
  const { brand, colour, volume, modelSap, productLabel, priceGroupName } = gatewayProduct(product);
  return {
    id: line.id,
    productInfoId: product.id,
    productCode: product.model,
    productName: product.name,
    productInfoZzprdmodel: product.model,
    modelSap,
    productLabel,
    brand,
    color: colour,
    volume,
    priceGroupCode: product.pricingGroupCode,
    priceGroupName,
    billPrice: activityPrice(world, customerOf(world, account), line),
    standardPrice: product.price,
    deposit: line.deposit,
    rebateMoney: line.rebate || null,
    packageCode: line.set ?? '',
    packageNum: line.each ?? '',
    discountTypeName: activity.discount,
    discountTypeId: discounts[activity.discount],
    quantityControl: activity.control ?? '',
    productGroup: line.part ?? '',
    productGroupRemark: line.part ?? '',
    activityId: activity.id,
    activityCode: `HD${activity.id}`,
    activityName: activity.name,
    activityType: activity.type,
    endDate: activity.until,
    matklId: product.group.id,
    matklCode: product.group.code,
    fwOrgId: product.org.id,
    fwOrgCode: product.org.code,
    fwOrgName: product.org.name,
  };
}

/** The same as an order's line; `id` is the claim's, if there is one. */
const orderLine = (ask: Context, id: unknown, buyQty: number, claim?: Participation) => ({
  ...activityProduct(ask, { id }),
  ...(claim && { id: claim.id }),
  orderCode: claim?.code ?? '',
  buyQty,
});

/** What an order of these lines can name; a distributor's goes to its agent. */
function settlement(ask: Context, lineId: unknown, activityList: object[], claim?: Participation) {
  const { activity, line } = activityLineOf(ask.world, lineId);
  const { org, group } = productOf(ask.world, line.productId);
  const agent = agentOf(ask);
  const byAgent = !!claim?.sellerId || isByAgent(ask, line);
  return {
    ...zoneContent(ask, `${org.id}-${group.id}`),
    activityList,
    actCode: `HD${activity.id}`,
    maxEndDate: activity.until,
    isFenXiao: byAgent ? 'Y' : 'N',
    ...(byAgent && {
      agentName: `${agent?.customerCode}-${agent?.customerName}`,
      agentCode: agent?.customerCode,
    }),
  };
}

/** How much of an activity's product exists, and how much is taken. */
function status({ world, account }: Context, lineId: unknown) {
  const { line } = activityLineOf(world, lineId);
  return {
    id: line.id,
    qty: line.most,
    purchaseQty: claimedPieces(world, line.id),
    custPurchaseQty: claimedPieces(world, line.id, account.customerId),
  };
}

const least = ({ type }: Activity) => (type === '认购' ? 2 : 1);

/** How many one order can have. */
const limit = 10;

const times = ({ from, until }: Activity) => [`${from} 00:00:00`, `${until} 23:59:59`];

/** An activity as the list shows it. */
function entry(ask: Context, activity: Activity) {
  const { id, name, type, discount, lines } = activity;
  const [first] = lines;
  const org = first && productOf(ask.world, first.productId).org;
  const byAgent = first && isByAgent(ask, first);
  const [startDateDesc, endDateDesc] = times(activity);
  return {
    id,
    name,
    activityName: name,
    activityType: type,
    discountTypeName: discount,
    fwOrgId: org?.id,
    fwOrgName: org?.name,
    startDateDesc,
    endDateDesc,
    orgDict: suppliersOf(ask, activity),
    isFenXiao: byAgent ? 'Y' : 'N',
    // What an agent sells at once is ordered from that agent.
    ...(byAgent && type === '抢购' && { custId: agentOf(ask)?.id }),
    productDtoList: lines.map(line => ({
      ...activityProduct(ask, line),
      importInfo: productOf(ask.world, line.productId).text,
      qty: line.most,
      ...(!line.set && { purchaseLimitQty: limit, purchaseMinLimitQty: least(activity) }),
      pause: 'N',
      agentKdvCode: byAgent ? agentOf(ask)?.kdvCode : '',
      defaultImg: `/product/viewImg.api?productId=${line.productId}`,
    })),
  };
}

const statuses = { coming: '1', running: '2', over: '3' };

function listed(ask: Context) {
  const { status = 2, startDate, endDate, activityName = '', matkl, orgId } = ask.fields;
  const { productLabel = '' } = ask.fields;
  return ask.world.activities.filter(activity => {
    const products = activity.lines.map(({ productId }) => productOf(ask.world, productId));
    return (
      statuses[phaseOf(activity)] === `${status || 2}` &&
      isWithin(activity.from, startDate, endDate) &&
      `${activity.name}HD${activity.id}`.includes(activityName) &&
      (!matkl || products.some(({ group }) => `${group.id}` === `${matkl}`)) &&
      (!orgId || products.some(({ org }) => `${org.id}` === `${orgId}`)) &&
      products.some(product => labelsOf(product).includes(productLabel))
    );
  });
}

function order(ask: Context, wanted: WantedProduct[]) {
  const { world, account, fields } = ask;
  const { line } = activityLineOf(world, wanted[0]?.id);
  const { org, group } = productOf(world, line.productId);
  const placed = placeActivityOrder(world, customerOf(world, account), wanted, {
    ...termsOf(ask, fields),
    orgAndGroup: `${org.id}-${group.id}`,
  });
  return { b2bOrderCode: placed.code, serviceFeeCode: placed.feeCode };
}

const pricesIn = (text: unknown): Fields[] => JSON.parse(`${text || '[]'}`);

export const activityFamily = main({
  'POST /marketActivity/queryList.nd': ask =>
    page(
      listed(ask).map(activity => entry(ask, activity)),
      ask.fields,
      5,
    ),
  'POST /marketActivity/queryStatus.nd': ask => ({
    list: ids(ask.fields.ids).map(id => status(ask, id)),
  }),
  'GET /marketActivity/queryDetail.nd': ask => {
    const { world, fields } = ask;
    const { activity, line } = activityLineOf(world, fields.id);
    const [startDate, endDate] = times(activity);
    return {
      detail: {
        activityType: activity.type,
        billPrice: activityPrice(world, customerOf(world, ask.account), line),
        deposit: line.deposit,
        purchaseMinLimitQty: least(activity),
      },
      status: { ...status(ask, line.id), startDate, endDate, pause: 'N', purchaseLimitQty: limit },
    };
  },
  'GET /marketActivity/queryMsg.nd': ({ world, fields }) => ({
    list: [
      {
        id: 1,
        msgDesc: `${activityLineOf(world, fields.id).activity.name}，每个商家限购${limit}台`,
      },
    ],
  }),
  'GET /marketActivity/querySupplier.nd': ask => {
    const asked = ask.world.activities.find(({ id }) => `${id}` === `${ask.fields.actId}`);
    return { data: asked ? suppliersOf(ask, asked) : refuse('活动不存在') };
  },

  'POST /marketActivity/settlementSimple.nd': ask => ({
    activityList: wantedOf(ask.fields.prdIds, ask.fields.buyNums).map(({ id, quantity }) =>
      orderLine(ask, id, quantity),
    ),
  }),
  'POST /marketActivity/settlement.nd': ask => {
    // In the maker's order, not in the one in which they were picked.
    const wanted = wantedOf(ask.fields.prdIds, ask.fields.buyNums).sort(
      (a, b) => Number(a.id) - Number(b.id),
    );
    const lines = wanted.map(({ id, quantity }) => orderLine(ask, id, quantity));
    return settlement(ask, wanted[0]?.id, lines);
  },
  'POST /marketActivity/saveOrder.nd': ask => {
    const { prdIds, buyNums, prdList } = ask.fields;
    const prices = pricesIn(prdList);
    const wanted = wantedOf(prdIds, buyNums).map(({ id, quantity }) => ({
      id,
      quantity,
      retailPrice: Number(prices.find(({ prdId }) => `${prdId}` === id)?.retailPrice) || undefined,
    }));
    // If one fails, none is made.
    const claims = createClaims(ask.world, ask.account.customerId, wanted);
    const answer = order(ask, wanted);
    ask.world.participations.unshift(
      ...claims.map(claim => ({ ...claim, ordered: claim.quantity })),
    );
    return answer;
  },
  'POST /marketActivity/actToOrderInit.nd': ask => {
    const claims = claimsOf(ask.world, ask.account.customerId, ask.fields.userActId);
    if (claims.some(isUnpaid)) refuse('未支付订单不能转单！');
    const lines = claims.map(claim => orderLine(ask, claim.lineId, unorderedPieces(claim), claim));
    return settlement(ask, claims[0]?.lineId, lines, claims[0]);
  },
  'POST /marketActivity/actToOrder.nd': ask => {
    const { userActId, qty, userActList } = ask.fields;
    const prices = pricesIn(userActList);
    const quantities = numbers(qty);
    const claims = claimsOf(ask.world, ask.account.customerId, userActId);
    const wanted = claims.map((claim, index) => {
      const asked = quantities[index] ?? 0;
      if (asked > unorderedPieces(claim)) refuse('超出可转单数量');
      if (isUnpaid(claim) || orderableUntil(ask.world, claim) < timeIn(ask.world))
        refuse('该订单不能转单');
      const told = prices.find(price => `${price.userActId}` === `${claim.id}`);
      return {
        id: claim.lineId,
        quantity: asked,
        retailPrice: Number(told?.retailPrice) || undefined,
      };
    });
    // The last pieces may go without a full package: the claim was for full ones.
    if (!claims.every((claim, index) => unorderedPieces(claim) === quantities[index]))
      checkPackages(activityLineOf(ask.world, claims[0]?.lineId).activity, wanted);
    const answer = order(ask, wanted);
    claims.forEach((claim, index) => {
      claim.ordered += quantities[index] ?? 0;
    });
    return answer;
  },
});
