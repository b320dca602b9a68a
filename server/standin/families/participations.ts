import { isWithin, timeIn } from '../dates';
import { type Context, type Fields, main, page, refuse } from '../kit';
import { type Account, customerOf } from '../world/accounts';
import { activityLineOf, type WantedProduct } from '../world/activities';
import {
  claimProducts,
  claimsOf,
  countOrdered,
  depositsOf,
  isUnpaid,
  orderableUntil,
  type Participation,
} from '../world/participations';
import { productOf } from '../world/products';
import { activityProduct, ids, wantedOf } from './activities';

/** The address of the page on which the deposits of these claims are paid; empty if none is due. */
const payInfo = ({ origin }: Context, claims: Participation[]) =>
  claims.some(isUnpaid)
    ? `${origin}/kdvapi/cashier/${[...new Set(claims.map(({ code }) => code))].join('-')}`
    : '';

/** Claims products from one supplier: the agent with the id `orgId`, or else the maker. */
function claimFrom({ world, account }: Context, products: WantedProduct[], orgId: unknown) {
  const agent = world.customers.find(({ id }) => `${id}` === `${orgId}`);
  return claimProducts(world, account.customerId, products, agent?.id);
}

/** Groups claims by their number, which claims of one submission share. */
const claimsByCode = (claims: Participation[]) =>
  [...new Set(claims.map(({ code }) => code))].map(code =>
    claims.filter(claim => claim.code === code),
  );

function transFlag(claims: Participation[]) {
  if (claims.some(isUnpaid)) return 3;
  if (claims.every(({ quantity, ordered }) => ordered >= quantity)) return 1;
  return claims.some(({ ordered }) => ordered) ? 11 : 0;
}

/** A claim with the fields of its product. */
function claimLine(context: Context, { id, lineId, quantity, ordered }: Participation) {
  const actPro = activityProduct(context, { id: lineId });
  const { productGroup, productGroupRemark, packageNum, billPrice, standardPrice, deposit } =
    actPro;
  return {
    id,
    buyNum: quantity,
    transNum: ordered,
    billPrice,
    standardPrice,
    deposit,
    productGroup,
    productGroupRemark,
    packageNum,
    rebateMoney: actPro.rebateMoney,
    productInfoZzprdmodel: actPro.productCode,
    actPro,
  };
}

/** The claims of one submission with the field names of lists. */
function claimRecord(context: Context, claims: Participation[]) {
  const { world } = context;
  const [first] = claims;
  if (!first) return refuse('参与记录不存在');
  const buyer = world.accounts.find(({ customerId }) => customerId === first.customerId) as Account;
  const { customerCode, customerName, parentKdvCode } = customerOf(world, buyer);
  const agent = world.customers.find(({ kdvCode }) => kdvCode === parentKdvCode);
  const asBuyer = { ...context, account: buyer };
  const lines = claims.map(claim => claimLine(asBuyer, claim));
  const { activity } = activityLineOf(world, first.lineId);
  const { org } = productOf(world, activityLineOf(world, first.lineId).line.productId);
  const until = orderableUntil(world, first);
  const unpaid = claims.some(isUnpaid);
  // A day after the payment deadline a claim expires.
  const isVoid = unpaid && `${first.due}` < timeIn(world, -24);
  return {
    ...lines[0],
    id: claims.length > 1 ? first.code : first.id,
    orderCode: first.code,
    actPro: { ...lines[0]?.actPro, transferExpireDateDesc: until },
    activityId: activity.id,
    activityName: activity.name,
    discountTypeName: activity.discount,
    fwOrgName: org.name,
    orgName: first.sellerId ? agent?.customerName : org.name,
    mdmCode: customerCode,
    custInfoName: customerName,
    activityTime: first.created,
    transFlag: transFlag(claims),
    transferExpireDateDesc: until,
    status: isVoid ? 1 : 0,
    statusName: unpaid ? '待付款' : first.paid ? '已付款' : '已参与',
    purchasePaymentTimeLimitStr: first.due ?? '',
    isFenXiao: first.sellerId ? 'Y' : 'N',
    slaveList: claims.length > 1 ? lines : null,
  };
}

/** The dealers whose claims a list shows: the user's own, or its distributors. */
function claimants({ world, account, fields }: Context) {
  if (fields.type !== 'FX') return [account.customerId];
  const { kdvCode } = customerOf(world, account);
  return world.customers
    .filter(({ parentKdvCode }) => parentKdvCode === kdvCode)
    .filter(({ customerCode }) => !fields.custName || customerCode === fields.custName)
    .map(({ id }) => id);
}

function matchingClaims(context: Context) {
  const { startDate, endDate, orgId, matkl, productModel = '', activityName = '' } = context.fields;
  const { statusNew = '', status = '' } = context.fields;
  const customerIds = claimants(context);
  return claimsByCode(
    context.world.participations.filter(({ customerId }) => customerIds.includes(customerId)),
  )
    .map(claims => claimRecord(context, claims))
    .filter(
      ({ activityTime, actPro, ...claim }) =>
        isWithin(activityTime, startDate, endDate) &&
        (!orgId || `${actPro.fwOrgId}` === `${orgId}`) &&
        (!matkl || `${actPro.matklId}` === `${matkl}`) &&
        `${actPro.productCode}`.includes(productModel) &&
        `${actPro.activityName}${actPro.activityCode}`.includes(activityName) &&
        (statusNew === '' || `${claim.transFlag}` === `${statusNew}`) &&
        (status === '' || `${claim.status}` === `${status}`),
    );
}

const codesIn = (rows: Fields[] = []) => rows.map(({ id }) => id).join(',');

export const participationFamily = main({
  'GET /marketActivity/queryResultList.nd': context => {
    const { totalPage: totalPages, ...rows } = page(matchingClaims(context), context.fields);
    return { ...rows, totalPages };
  },

  'POST /marketActivity/save.nd': context => {
    const { prdId, buyNum, orgId } = context.fields;
    const claims = claimFrom(context, wantedOf(prdId, buyNum), orgId);
    const [first] = claims;
    const id = claims.length > 1 ? first?.code : first?.id;
    return { id, orderCode: first?.code, payInfo: payInfo(context, claims) };
  },
  'POST /marketActivity/saveMany.nd': context => {
    const { prdIds, buyNums, orgId } = context.fields;
    const claims = claimFrom(context, wantedOf(prdIds, buyNums), orgId);
    const orderCode = claims[0]?.code;
    return {
      msg: 'success',
      activityList: claims.map(() => ({ orderCode })),
      data: { orderCode, packageMainInfoId: orderCode },
      payInfo: payInfo(context, claims),
    };
  },
  'POST /marketActivity/payInfo.nd': context => {
    const claims = claimsOf(context.world, context.account.customerId, context.fields.id);
    return { payInfo: payInfo(context, claims) };
  },

  'POST /marketActivity/unionSaveInit.nd': context => ({
    data: (context.fields.data as Fields[]).map(({ list }) => ({
      activityList: (list as Fields[]).map(({ id, buyNum }) => {
        const { activity } = activityLineOf(context.world, id);
        const transferExpireDateDesc = `${activity.until} 23:59:59`;
        // In this answer, the model is only in `productInfoZzprdmodel`.
        const { productCode, ...product } = activityProduct(context, { id });
        return { ...product, buyQty: buyNum, transferExpireDateDesc };
      }),
    })),
  }),
  'POST /marketActivity/unionSave.nd': context => {
    const entries = context.fields.data as Fields[];
    const claims = entries.flatMap(({ list, orgId }) => {
      const products = (list as Fields[]).map(({ id, buyNum }) => ({
        id,
        quantity: Number(buyNum),
      }));
      // Products that aren't sold as a package are claimed one by one.
      const packs = activityLineOf(context.world, products[0]?.id).line.set
        ? [products]
        : products.map(product => [product]);
      return packs.flatMap(pack => claimFrom(context, pack, orgId));
    });
    return { data: [{ payInfo: [{ payInfo: payInfo(context, claims) }] }] };
  },
  'POST /marketActivity/unionPayInit.nd': context => {
    const claims = claimsOf(
      context.world,
      context.account.customerId,
      codesIn(context.fields.list),
    );
    return {
      list: claimsByCode(claims).map(submission => {
        const { id, activityId, activityName, discountTypeName, ...rest } = claimRecord(
          context,
          submission,
        );
        const { transferExpireDateDesc, orgName, isFenXiao } = rest;
        return {
          id,
          activityId,
          activityName,
          discountTypeName,
          transferExpireDateDesc,
          orgName,
          isFenXiao,
          slaveList: submission.map(participation => claimLine(context, participation)),
        };
      }),
    };
  },
  'POST /marketActivity/unionPay.nd': context => {
    const claims = claimsOf(
      context.world,
      context.account.customerId,
      codesIn(context.fields.list),
    );
    if (!depositsOf(context.world, claims.filter(isUnpaid))) refuse('订单已支付，请勿重复支付');
    return { payInfo: payInfo(context, claims) };
  },

  'POST /marketActivity/changeTransFlag.nd': ({ world, account, fields }) => {
    // When an agent rejects a distributor's order, the claimed pieces can be ordered again.
    const order = world.orders.find(({ code }) => code === fields.dmsOrderCode);
    const claims = claimsOf(
      world,
      order?.sellerId === account.customerId ? (order?.customerId ?? 0) : account.customerId,
      fields.userActivityCodes ?? fields.userActivityCode,
    );
    if (fields.transFlag === 'ZF') {
      world.participations = world.participations.filter(
        participation => !claims.includes(participation),
      );
      return {};
    }
    const quantities = ids(fields.qtys).map(Number);
    countOrdered(
      world,
      claims,
      ids(fields.productIds).map((productId, index) => ({
        productId,
        quantity: quantities[index] ?? 0,
      })),
    );
    return {};
  },
});
