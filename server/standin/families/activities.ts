/*
 * Serves marketing activities: listing them, showing their stock and terms, and turning them into
 * orders. Requests name an activity's line rather than the activity, and `activityLineOf` finds
 * both from the line's id. There are two ways to order: `saveOrder` creates claims and orders them
 * at once, while `actToOrder` orders pieces of claims that already exist. Both go through
 * `placeOrderFor` and update the claims only after it has returned, so a refused order leaves them
 * as they were. Whether the maker or an agent supplies the goods follows from the dealer's channel
 * for the product, or from the claim.
 */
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

/**
 * Keeps empty parts, so that positions still match the lists sent along with it. A missing value
 * gives [''] and not an empty list.
 */
export const ids = (value: unknown) => `${value ?? ''}`.split(',');

/**
 * An empty part becomes 0, because Number('') is 0.
 */
const numbers = (value: unknown) => ids(value).map(Number);

/** Combines a list of products and a list of quantities. */
export function wantedOf(lineIds: unknown, quantities: unknown): WantedProduct[] {
  const counts = numbers(quantities);
  return ids(lineIds).map((id, index) => ({ id, quantity: counts[index] ?? 0 }));
}

/**
 * Looks for the customer whose `kdvCode` the dealer names as its parent. The result is undefined
 * if there is none, which callers have to allow for.
 */
const agentOf = ({ world, account }: Context) => {
  const { parentKdvCode } = customerOf(world, account);
  return world.customers.find(({ kdvCode }) => kdvCode === parentKdvCode);
};

/**
 * 'Y' is the same mark that the answers use in `isFenXiao` and `desc` for goods from an agent.
 */
const isByAgent = ({ world, account }: Context, { productId }: ActivityLine) =>
  channelOf(customerOf(world, account), productOf(world, productId)) === 'Y';

/**
 * The possible suppliers of an activity. For deposits, dealers can choose if they buy both from the
 * maker and from an agent.
 */
function suppliersOf(context: Context, { type, lines: [line] }: Activity) {
  // The first line stands for the whole activity, so an activity without lines has no suppliers.
  if (!line) return {};
  const { org } = productOf(context.world, line.productId);
  const agent = agentOf(context);
  const byAgent = isByAgent(context, line);
  const canChoose =
    type === '认购' && customerOf(context.world, context.account).buysFrom.length > 1;
  // The key is the maker's organisation. A product that comes through the agent lists only the
  // agent. Otherwise the maker is listed, followed by the agent if the dealer can choose. If the
  // channel requires an agent but none is found, the list is empty.
  return {
    [org.id]: [
      ...(byAgent ? [] : [{ code: org.id, name: org.name, desc: 'N' }]),
      ...(agent && (byAgent || canChoose)
        ? [{ code: agent.id, name: agent.customerName, desc: 'Y' }]
        : []),
    ],
  };
}

/** An activity's product with the field names that the app expects. */
export function activityProduct({ world, account }: Context, { id: lineId }: { id: unknown }) {
  // The line decides which activity and product are shown, so the same product can have different
  // prices and deposits in two activities.
  const { activity, line } = activityLineOf(world, lineId);
  const product = productOf(world, line.productId);
  const { brand, colour, volume, modelSap, productLabel, priceGroupName } = gatewayProduct(product);
  // `billPrice` is this customer's price in the activity, `standardPrice` the product's own price.
  // A rebate of 0 becomes null, and a missing set, control or part becomes an empty text.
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

/** An activity's product as an order line. If it was claimed, `id` is the claim's id. */
const orderLine = (context: Context, id: unknown, buyQty: number, claim?: Participation) => ({
  ...activityProduct(context, { id }),
  ...(claim && { id: claim.id }),
  orderCode: claim?.code ?? '',
  buyQty,
});

/** The data of an order confirmation. A distributor's order goes to its agent. */
function settlement(
  context: Context,
  lineId: unknown,
  activityList: object[],
  claim?: Participation,
) {
  // The first product's line supplies the organisation, group and end date for the whole
  // confirmation.
  const { activity, line } = activityLineOf(context.world, lineId);
  const { org, group } = productOf(context.world, line.productId);
  const agent = agentOf(context);
  // A claim that names a seller stays with the agent, even if the product's usual channel is the
  // maker. This keeps the dealer's earlier choice of supplier.
  const byAgent = !!claim?.sellerId || isByAgent(context, line);
  return {
    ...zoneContent(context, `${org.id}-${group.id}`),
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

/** How many pieces of an activity's product there are, and how many of them are taken. */
function stockStatus({ world, account }: Context, lineId: unknown) {
  // The same count is made twice: over all dealers for `purchaseQty`, and for the caller's dealer
  // only for `custPurchaseQty`.
  const { line } = activityLineOf(world, lineId);
  return {
    id: line.id,
    qty: line.maxPieces,
    purchaseQty: claimedPieces(world, line.id),
    custPurchaseQty: claimedPieces(world, line.id, account.customerId),
  };
}

/**
 * An activity of type 认购 needs at least two pieces per order, any other type one.
 */
const minimumQuantity = ({ type }: Activity) => (type === '认购' ? 2 : 1);

/** The maximum quantity per order. */
const limit = 10;

/**
 * Activities store whole days. Adding the times makes the last day count in full, up to 23:59:59.
 */
const periodOf = ({ from, until }: Activity) => [`${from} 00:00:00`, `${until} 23:59:59`];

/** An activity as the list shows it. */
function entry(context: Context, activity: Activity) {
  const { id, name, type, discount, lines } = activity;
  // Organisation and supplier come from the first line. They are undefined if there are no lines,
  // and `isFenXiao` is then 'N'.
  const [first] = lines;
  const org = first && productOf(context.world, first.productId).org;
  const byAgent = first && isByAgent(context, first);
  const [startDateDesc, endDateDesc] = periodOf(activity);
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
    orgDict: suppliersOf(context, activity),
    isFenXiao: byAgent ? 'Y' : 'N',
    // If an agent sells it without a deposit, it is ordered from this agent.
    ...(byAgent && type === '抢购' && { custId: agentOf(context)?.id }),
    productDtoList: lines.map(line => ({
      ...activityProduct(context, line),
      importInfo: productOf(context.world, line.productId).text,
      qty: line.maxPieces,
      ...(!line.set && { purchaseLimitQty: limit, purchaseMinLimitQty: minimumQuantity(activity) }),
      pause: 'N',
      agentKdvCode: byAgent ? agentOf(context)?.kdvCode : '',
      defaultImg: `/product/viewImg.api?productId=${line.productId}`,
    })),
  };
}

/**
 * The app's codes for the results of `phaseOf`. A new phase needs an entry here, or no status
 * could select it.
 */
const statuses = { coming: '1', running: '2', over: '3' };

function matchingActivities(context: Context) {
  // A missing, empty or zero status means 2, so the list shows running activities by default.
  const { status = 2, startDate, endDate, activityName = '', matkl, orgId } = context.fields;
  const { productLabel = '' } = context.fields;
  return context.world.activities.filter(activity => {
    // An activity matches a product filter as soon as one of its products does, and different
    // products may satisfy different filters. The period is compared with the activity's first day
    // only. The name search also covers the code, so both '12' and 'HD12' find activity 12.
    const products = activity.lines.map(({ productId }) => productOf(context.world, productId));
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

function placeOrderFor(context: Context, products: WantedProduct[]) {
  const { world, account, fields } = context;
  // The first product determines the organisation and group of the order, so the products passed
  // in should belong together.
  const { line } = activityLineOf(world, products[0]?.id);
  const { org, group } = productOf(world, line.productId);
  const order = placeActivityOrder(world, customerOf(world, account), products, {
    ...termsOf(context, fields),
    orgAndGroup: `${org.id}-${group.id}`,
  });
  return { b2bOrderCode: order.code, serviceFeeCode: order.feeCode };
}

/**
 * The prices arrive as JSON text inside a field. A missing or empty field counts as an empty list,
 * while malformed text makes the request fail.
 */
const pricesIn = (text: unknown): Fields[] => JSON.parse(`${text || '[]'}`);

export const activityFamily = main({
  'POST /marketActivity/queryList.nd': context =>
    page(
      matchingActivities(context).map(activity => entry(context, activity)),
      context.fields,
      5,
    ),
  'POST /marketActivity/queryStatus.nd': context => ({
    list: ids(context.fields.ids).map(id => stockStatus(context, id)),
  }),
  'GET /marketActivity/queryDetail.nd': context => {
    const { world, fields } = context;
    const { activity, line } = activityLineOf(world, fields.id);
    // Uses the same full-day period as the list, so both screens show the same start and end.
    const [startDate, endDate] = periodOf(activity);
    return {
      detail: {
        activityType: activity.type,
        billPrice: activityPrice(world, customerOf(world, context.account), line),
        deposit: line.deposit,
        purchaseMinLimitQty: minimumQuantity(activity),
      },
      status: {
        ...stockStatus(context, line.id),
        startDate,
        endDate,
        pause: 'N',
        purchaseLimitQty: limit,
      },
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
  'GET /marketActivity/querySupplier.nd': context => {
    // `actId` is the activity's own id, unlike `id` in the neighbouring paths, which is a line's
    // id.
    const activity = context.world.activities.find(
      ({ id }) => `${id}` === `${context.fields.actId}`,
    );
    return { data: activity ? suppliersOf(context, activity) : refuse('活动不存在') };
  },

  'POST /marketActivity/settlementSimple.nd': context => ({
    activityList: wantedOf(context.fields.prdIds, context.fields.buyNums).map(({ id, quantity }) =>
      orderLine(context, id, quantity),
    ),
  }),
  'POST /marketActivity/settlement.nd': context => {
    // Sorted like the maker's products, not in the order in which the user has chosen them.
    const products = wantedOf(context.fields.prdIds, context.fields.buyNums).sort(
      (a, b) => Number(a.id) - Number(b.id),
    );
    // Built from the sorted list, so `products[0]` below is the line with the lowest number. The
    // sort is numeric: 9 comes before 10, which a text sort would reverse.
    const lines = products.map(({ id, quantity }) => orderLine(context, id, quantity));
    return settlement(context, products[0]?.id, lines);
  },
  'POST /marketActivity/saveOrder.nd': context => {
    const { prdIds, buyNums, prdList } = context.fields;
    // Retail prices are optional. They are looked up by line id below, and a missing, zero or
    // unreadable one becomes undefined.
    const prices = pricesIn(prdList);
    const products = wantedOf(prdIds, buyNums).map(({ id, quantity }) => ({
      id,
      quantity,
      retailPrice: Number(prices.find(({ prdId }) => `${prdId}` === id)?.retailPrice) || undefined,
    }));
    // Created first, so that no order is placed if the claims are refused.
    const claims = createClaims(context.world, context.account.customerId, products);
    // The claims exist only in this handler until the order is placed. If placing it is refused,
    // none of them reaches `participations`.
    const answer = placeOrderFor(context, products);
    // Newest first. `ordered` is set to the full quantity, so a claim for 3 pieces is stored with
    // 3 ordered and isn't offered for ordering a second time.
    context.world.participations.unshift(
      ...claims.map(claim => ({ ...claim, ordered: claim.quantity })),
    );
    return answer;
  },
  'POST /marketActivity/actToOrderInit.nd': context => {
    const claims = claimsOf(context.world, context.account.customerId, context.fields.userActId);
    // One unpaid claim is enough to refuse the whole request.
    if (claims.some(isUnpaid)) refuse('未支付订单不能转单！');
    const lines = claims.map(claim =>
      orderLine(context, claim.lineId, unorderedPieces(claim), claim),
    );
    // The first claim is passed along so that its seller can decide between maker and agent.
    return settlement(context, claims[0]?.lineId, lines, claims[0]);
  },
  'POST /marketActivity/actToOrder.nd': context => {
    const { userActId, qty, userActList } = context.fields;
    const prices = pricesIn(userActList);
    // Quantities belong to claims by position, so `qty` must follow the order in which `claimsOf`
    // returns them.
    const quantities = numbers(qty);
    const claims = claimsOf(context.world, context.account.customerId, userActId);
    const products = claims.map((claim, index) => {
      const quantity = quantities[index] ?? 0;
      // With 3 pieces left, 3 is accepted and 4 is refused. A missing quantity counts as 0.
      if (quantity > unorderedPieces(claim)) refuse('超出可转单数量');
      // The times are compared as text, which works because year, month, day and time stand in
      // this order with fixed widths. `orderableUntil` must keep the format of `timeIn`.
      if (isUnpaid(claim) || orderableUntil(context.world, claim) < timeIn(context.world))
        refuse('该订单不能转单');
      // Prices are found by the claim's id here, not by the line's id as in `saveOrder`, since two
      // claims can be for the same line.
      const priceEntry = prices.find(price => `${price.userActId}` === `${claim.id}`);
      return {
        id: claim.lineId,
        quantity,
        retailPrice: Number(priceEntry?.retailPrice) || undefined,
      };
    });
    // The last pieces don't need to be a complete package, because the claim was for complete ones.
    if (!claims.every((claim, index) => unorderedPieces(claim) === quantities[index]))
      checkPackages(activityLineOf(context.world, claims[0]?.lineId).activity, products);
    // Has to come before the counts are raised, so that a refused order doesn't use up pieces of
    // the claims.
    const answer = placeOrderFor(context, products);
    claims.forEach((claim, index) => {
      claim.ordered += quantities[index] ?? 0;
    });
    return answer;
  },
});
