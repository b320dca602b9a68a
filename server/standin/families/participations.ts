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

/** The page on which the deposits of some claims are paid; nothing if none is due. */
const payInfo = ({ origin }: Context, claims: Participation[]) =>
  claims.some(isUnpaid)
    ? `${origin}/kdvapi/cashier/${[...new Set(claims.map(({ code }) => code))].join('-')}`
    : '';

/** The dealer's claim from one supplier; `orgId` names the agent if it isn't the maker. */
function claim({ world, account }: Context, wanted: WantedProduct[], orgId: unknown) {
  const agent = world.customers.find(({ id }) => `${id}` === `${orgId}`);
  return claimProducts(world, account.customerId, wanted, agent?.id);
}

/** Claims that were made together, with their status. */
const together = (claims: Participation[]) =>
  [...new Set(claims.map(({ code }) => code))].map(code =>
    claims.filter(claim => claim.code === code),
  );

function transFlag(claims: Participation[]) {
  if (claims.some(isUnpaid)) return 3;
  if (claims.every(({ quantity, ordered }) => ordered >= quantity)) return 1;
  return claims.some(({ ordered }) => ordered) ? 11 : 0;
}

/** One claim as a line, with the product as its own activity has it. */
function line(ask: Context, { id, lineId, quantity, ordered }: Participation) {
  const actPro = activityProduct(ask, { id: lineId });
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

/** Claims that were made together, as lists show them. */
function record(ask: Context, claims: Participation[]) {
  const { world } = ask;
  const [first] = claims;
  if (!first) return refuse('参与记录不存在');
  const buyer = world.accounts.find(({ customerId }) => customerId === first.customerId) as Account;
  const { customerCode, customerName, parentKdvCode } = customerOf(world, buyer);
  const agent = world.customers.find(({ kdvCode }) => kdvCode === parentKdvCode);
  const asBuyer = { ...ask, account: buyer };
  const lines = claims.map(claim => line(asBuyer, claim));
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

/** Whose claims a list shows: the dealer's own, or those of its distributors. */
function claimants({ world, account, fields }: Context) {
  if (fields.type !== 'FX') return [account.customerId];
  const { kdvCode } = customerOf(world, account);
  return world.customers
    .filter(({ parentKdvCode }) => parentKdvCode === kdvCode)
    .filter(({ customerCode }) => !fields.custName || customerCode === fields.custName)
    .map(({ id }) => id);
}

function listed(ask: Context) {
  const { startDate, endDate, orgId, matkl, productModel = '', activityName = '' } = ask.fields;
  const { statusNew = '', status = '' } = ask.fields;
  const asked = claimants(ask);
  return together(ask.world.participations.filter(({ customerId }) => asked.includes(customerId)))
    .map(claims => record(ask, claims))
    .filter(
      ({ activityTime, actPro, ...one }) =>
        isWithin(activityTime, startDate, endDate) &&
        (!orgId || `${actPro.fwOrgId}` === `${orgId}`) &&
        (!matkl || `${actPro.matklId}` === `${matkl}`) &&
        `${actPro.productCode}`.includes(productModel) &&
        `${actPro.activityName}${actPro.activityCode}`.includes(activityName) &&
        (statusNew === '' || `${one.transFlag}` === `${statusNew}`) &&
        (status === '' || `${one.status}` === `${status}`),
    );
}

const codesIn = (rows: Fields[] = []) => rows.map(({ id }) => id).join(',');

export const participationFamily = main({
  'GET /marketActivity/queryResultList.nd': ask => {
    const { totalPage: totalPages, ...rows } = page(listed(ask), ask.fields);
    return { ...rows, totalPages };
  },

  'POST /marketActivity/save.nd': ask => {
    const { prdId, buyNum, orgId } = ask.fields;
    const taken = claim(ask, wantedOf(prdId, buyNum), orgId);
    const [first] = taken;
    const id = taken.length > 1 ? first?.code : first?.id;
    return { id, orderCode: first?.code, payInfo: payInfo(ask, taken) };
  },
  'POST /marketActivity/saveMany.nd': ask => {
    const { prdIds, buyNums, orgId } = ask.fields;
    const taken = claim(ask, wantedOf(prdIds, buyNums), orgId);
    const orderCode = taken[0]?.code;
    return {
      msg: 'success',
      activityList: taken.map(() => ({ orderCode })),
      data: { orderCode, packageMainInfoId: orderCode },
      payInfo: payInfo(ask, taken),
    };
  },
  'POST /marketActivity/payInfo.nd': ask => {
    const claims = claimsOf(ask.world, ask.account.customerId, ask.fields.id);
    return { payInfo: payInfo(ask, claims) };
  },

  'POST /marketActivity/unionSaveInit.nd': ask => ({
    data: (ask.fields.data as Fields[]).map(({ list }) => ({
      activityList: (list as Fields[]).map(({ id, buyNum }) => {
        const { activity } = activityLineOf(ask.world, id);
        const transferExpireDateDesc = `${activity.until} 23:59:59`;
        // This answer has the model only under its other field name.
        const { productCode, ...product } = activityProduct(ask, { id });
        return { ...product, buyQty: buyNum, transferExpireDateDesc };
      }),
    })),
  }),
  'POST /marketActivity/unionSave.nd': ask => {
    const entries = ask.fields.data as Fields[];
    const taken = entries.flatMap(({ list, orgId }) => {
      const wanted = (list as Fields[]).map(({ id, buyNum }) => ({ id, quantity: Number(buyNum) }));
      // Products that aren't sold together are claimed one by one.
      const packs = activityLineOf(ask.world, wanted[0]?.id).line.set
        ? [wanted]
        : wanted.map(one => [one]);
      return packs.flatMap(pack => claim(ask, pack, orgId));
    });
    return { data: [{ payInfo: [{ payInfo: payInfo(ask, taken) }] }] };
  },
  'POST /marketActivity/unionPayInit.nd': ask => {
    const claims = claimsOf(ask.world, ask.account.customerId, codesIn(ask.fields.list));
    return {
      list: together(claims).map(some => {
        const { id, activityId, activityName, discountTypeName, ...more } = record(ask, some);
        const { transferExpireDateDesc, orgName, isFenXiao } = more;
        return {
          id,
          activityId,
          activityName,
          discountTypeName,
          transferExpireDateDesc,
          orgName,
          isFenXiao,
          slaveList: some.map(participation => line(ask, participation)),
        };
      }),
    };
  },
  'POST /marketActivity/unionPay.nd': ask => {
    const claims = claimsOf(ask.world, ask.account.customerId, codesIn(ask.fields.list));
    if (!depositsOf(ask.world, claims.filter(isUnpaid))) refuse('订单已支付，请勿重复支付');
    return { payInfo: payInfo(ask, claims) };
  },

  'POST /marketActivity/changeTransFlag.nd': ({ world, account, fields }) => {
    // When an agent rejects a distributor's order, its claim is given back.
    const order = world.orders.find(({ code }) => code === fields.dmsOrderCode);
    const own = claimsOf(
      world,
      order?.sellerId === account.customerId ? (order?.customerId ?? 0) : account.customerId,
      fields.userActivityCodes ?? fields.userActivityCode,
    );
    if (fields.transFlag === 'ZF') {
      world.participations = world.participations.filter(
        participation => !own.includes(participation),
      );
      return {};
    }
    const quantities = ids(fields.qtys).map(Number);
    countOrdered(
      world,
      own,
      ids(fields.productIds).map((productId, index) => ({
        productId,
        quantity: quantities[index] ?? 0,
      })),
    );
    return {};
  },
});
