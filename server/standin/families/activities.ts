import { daysAgo, stamp } from '../dates';
import { type Ask, type Fields, main, refuse } from '../kit';
import { customerOf } from '../world/accounts';
import {
  type Activity,
  type ActivityLine,
  activityPrice,
  discounts,
  inActivity,
  type Participation,
  placeInActivity,
  takePart,
  type Wanted,
} from '../world/activities';
import { channelOf, goods, productOf } from '../world/products';
import { zoneContent } from './projects';
import { termsOf } from './terms';

const ids = (value: unknown) => `${value ?? ''}`.split(',');

const numbers = (value: unknown) => ids(value).map(Number);

/** A product as the list of activities shows it. */
const entry = ({ world }: Ask, activity: Activity, { id, productId }: ActivityLine) => {
  const { org, model } = productOf(world, productId);
  return {
    ...{ id, productInfoId: productId, productName: model },
    ...{ fwOrgId: org.id, fwOrgCode: org.code },
    ...{ activityId: activity.id, pause: 'N', agentKdvCode: '' },
    defaultImg: `/product/viewImg.api?productId=${productId}`,
  };
};

/** The same as order confirmations read it; `id` is that of the claim where there is one. */
function orderLine(
  { world, account }: Ask,
  lineId: unknown,
  buyQty: number,
  claim?: Participation,
) {
  const { activity, line } = inActivity(world, lineId);
  const product = productOf(world, line.productId);
  const { brand, colour, volume, modelSap, productLabel, priceGroupName } = goods(product);
  return {
    ...{ id: claim?.id ?? line.id, orderCode: claim?.code ?? '', buyQty },
    ...{ productInfoId: product.id, productCode: product.model, productName: product.name },
    ...{ productInfoZzprdmodel: product.model, modelSap, productLabel },
    ...{ brand, color: colour, volume, priceGroupCode: product.pricingGroupCode, priceGroupName },
    billPrice: activityPrice(world, customerOf(world, account), line),
    ...{ standardPrice: product.price, deposit: line.deposit, rebateMoney: 0 },
    packageNum: line.each ?? '',
    ...(activity.discount && {
      discountTypeName: activity.discount,
      discountTypeId: discounts[activity.discount],
    }),
    quantityControl: activity.control ?? '',
    ...{ productGroup: line.part ?? '', productGroupRemark: line.part ?? '' },
    ...{ activityId: activity.id, activityCode: `HD${activity.id}`, activityName: activity.name },
    activityType: activity.type,
    ...{ matklId: product.group.id, matklCode: product.group.code },
    ...{ fwOrgId: product.org.id, fwOrgCode: product.org.code, fwOrgName: product.org.name },
  };
}

/** What an order of these lines can name; a distributor's goes to its agent. */
function settlement(ask: Ask, lineId: unknown, activityList: ReturnType<typeof orderLine>[]) {
  const { world, account } = ask;
  const { activity, line } = inActivity(world, lineId);
  const { org, group } = productOf(world, line.productId);
  const customer = customerOf(world, account);
  const agent = world.customers.find(({ kdvCode }) => kdvCode === customer.parentKdvCode);
  const byAgent = channelOf(customer, productOf(world, line.productId)) === 'Y';
  return {
    ...zoneContent(ask, `${org.id}-${group.id}`),
    activityList,
    ...{ actCode: `HD${activity.id}`, maxEndDate: activity.until },
    isFenXiao: byAgent ? 'Y' : 'N',
    ...(byAgent && {
      agentName: `${agent?.customerCode}-${agent?.customerName}`,
      agentCode: agent?.customerCode,
    }),
  };
}

const claimsOf = ({ world, account }: Ask, asked: unknown) =>
  ids(asked).map(
    id =>
      world.participations.find(
        claim => `${claim.id}` === id && claim.customerId === account.customerId,
      ) ?? refuse('参与记录不存在'),
  );

function order(ask: Ask, wanted: Wanted[]) {
  const { world, account, fields } = ask;
  const { line } = inActivity(world, wanted[0]?.id);
  const { org, group } = productOf(world, line.productId);
  const placed = placeInActivity(world, customerOf(world, account), wanted, {
    ...termsOf(ask, fields),
    orgAndGroup: `${org.id}-${group.id}`,
  });
  return { b2bOrderCode: placed.code, serviceFeeCode: placed.feeCode };
}

const pricesIn = (text: unknown): Fields[] => JSON.parse(`${text || '[]'}`);

export const activityFamily = main({
  'POST /marketActivity/queryList.nd': ask => {
    const { status } = ask.fields;
    const running = !status || `${status}` === '2';
    const list = (running ? ask.world.activities : []).map(activity => ({
      id: activity.id,
      name: activity.name,
      activityName: activity.name,
      activityType: activity.type,
      productDtoList: activity.lines.map(line => entry(ask, activity, line)),
    }));
    return { list, totalRows: list.length };
  },
  'GET /marketActivity/queryDetail.nd': ({ world, fields }) => {
    const { activity, line } = inActivity(world, fields.id);
    return {
      detail: {
        activityType: activity.type,
        billPrice: productOf(world, line.productId).price * 0.9,
        deposit: line.deposit,
        purchaseMinLimitQty: activity.type === '认购' ? 2 : 1,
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
    list: [{ id: 1, msgDesc: `${inActivity(world, fields.id).activity.name}，每个商家限购10台` }],
  }),

  'POST /marketActivity/settlement.nd': ask => {
    const quantities = numbers(ask.fields.buyNums);
    const asked = ids(ask.fields.prdIds);
    const lines = asked.map((id, at) => orderLine(ask, id, quantities[at] ?? 0));
    return settlement(ask, asked[0], lines);
  },
  'POST /marketActivity/saveOrder.nd': ask => {
    const { prdIds, buyNums, prdList } = ask.fields;
    const prices = pricesIn(prdList);
    const quantities = numbers(buyNums);
    const wanted = ids(prdIds).map((id, at) => ({
      ...{ id, quantity: quantities[at] ?? 0 },
      retailPrice: Number(prices.find(({ prdId }) => `${prdId}` === id)?.retailPrice) || undefined,
    }));
    return order(ask, wanted);
  },
  'POST /marketActivity/saveMany.nd': ({ world, account, fields }) => {
    const quantities = numbers(fields.buyNums);
    const wanted = ids(fields.prdIds).map((id, at) => ({ id, quantity: quantities[at] ?? 0 }));
    const taken = takePart(world, account.customerId, wanted);
    const orderCode = taken[0]?.code;
    return { msg: 'success', activityList: taken.map(() => ({ orderCode })), data: { orderCode } };
  },
  'POST /marketActivity/actToOrderInit.nd': ask => {
    const claims = claimsOf(ask, ask.fields.userActId);
    const lines = claims.map(claim =>
      orderLine(ask, claim.lineId, claim.quantity - claim.ordered, claim),
    );
    return settlement(ask, claims[0]?.lineId, lines);
  },
  'POST /marketActivity/actToOrder.nd': ask => {
    const { userActId, qty, userActList } = ask.fields;
    const prices = pricesIn(userActList);
    const quantities = numbers(qty);
    const claims = claimsOf(ask, userActId);
    const answer = order(
      ask,
      claims.map(({ id, lineId, quantity, ordered }, at) => {
        const wanted = quantities[at] ?? 0;
        if (wanted > quantity - ordered) refuse('超出可转单数量');
        const told = prices.find(one => `${one.userActId}` === `${id}`);
        return {
          id: lineId,
          quantity: wanted,
          retailPrice: Number(told?.retailPrice) || undefined,
        };
      }),
    );
    claims.forEach((claim, at) => {
      claim.ordered += quantities[at] ?? 0;
    });
    return answer;
  },
  'POST /marketActivity/changeTransFlag.nd': ({ world, account, fields }) => {
    const codes = ids(fields.userActivityCodes ?? fields.userActivityCode);
    const own = world.participations.filter(
      ({ customerId, code }) => customerId === account.customerId && codes.includes(code),
    );
    if (!own.length) refuse('参与记录不存在');
    if (fields.transFlag === 'ZF') {
      world.participations = world.participations.filter(claim => !own.includes(claim));
      return {};
    }
    const quantities = numbers(fields.qtys);
    for (const [at, productId] of ids(fields.productIds).entries()) {
      const claim = own.find(
        ({ lineId }) => `${inActivity(world, lineId).line.productId}` === productId,
      );
      if (claim) claim.ordered += quantities[at] ?? 0;
    }
    return {};
  },
});
