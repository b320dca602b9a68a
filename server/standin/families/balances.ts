/*
 * Shows dealers their money with the maker: current balances, orders that hold reserved money, and
 * the monthly flow of bookings. The money is kept in purses, one for each pair of organisation and
 * product family, and the handlers turn the codes of a request into such a purse before they ask
 * `../world/money` or `../world/rebates`. Where a request names a dealer by code, `merchant`
 * checks it against the dealers the account may see.
 */
import { type Context, main, page, refuse } from '../kit';
import type { World } from '../world';
import { type Customer, customerOf } from '../world/accounts';
import { type Booking, balanceOf, costOf, flowOf, ordersWithReservedMoney } from '../world/money';
import { orderTypes } from '../world/orders';
import { toCents } from '../world/prices';
import { productOf } from '../world/products';
import { stageOf, statusesOf } from '../world/progress';
import { makerOrder } from '../world/purchases';
import { unusedAmount } from '../world/rebates';

/** The dealers whose accounts the user can see; the user's own dealer is last. */
function merchantsOf({ world, account }: Context): Customer[] {
  // Subordinates are found by the dealer's `kdvCode`, one level down, and count only if they buy
  // from the maker themselves.
  const customer = customerOf(world, account);
  const subordinates = world.customers.filter(
    ({ parentKdvCode, buysFrom }) =>
      parentKdvCode === customer.kdvCode && buysFrom.includes('maker'),
  );
  // This is a new array on each call, so the handler that reverses it in place changes nothing in
  // the world.
  return [...subordinates, customer];
}

/**
 * Searches the visible dealers instead of all customers, so a foreign code is refused just like an
 * unknown one.
 */
const merchant = (context: Context, code: unknown) =>
  merchantsOf(context).find(({ customerCode }) => customerCode === code) ??
  refuse('无权查看该商家');

const toOption = ({ code, name }: { code: string; name: string }) => ({ code, name });

/** The accounts with some organisations: one for each product family. */
const pursesOf = (world: World, orgIds: unknown[], groups: unknown[]) =>
  world.materialGroups
    .filter(({ orgId, code }) => orgIds.map(String).includes(`${orgId}`) && groups.includes(code))
    .map(group => {
      // The purse key joins the two ids: organisation 3 and family 12 give '3-12'. The other
      // handler that builds a key, for reserved money, has to use the same form.
      const org = world.organisations.find(({ id }) => id === group.orgId);
      return { purse: `${group.orgId}-${group.id}`, org, group };
    });

/**
 * Rounds once, after adding, so that small errors of the single additions don't stay in the
 * result. An empty list gives 0.
 */
const sum = (rows: Booking[]) => toCents(rows.reduce((total, { amount }) => total + amount, 0));

export const balanceFamily = main({
  'POST /balance/balanceInit.nd': ({ world, account, fields }) => {
    const { customerCode, customerName, kdvCode, parentKdvCode } = customerOf(world, account);
    return {
      enterpriseUser: { customerCode, customerName, kdvCode, parentKdvCode },
      orgList: world.organisations.map(({ id, code, name }) => ({
        id,
        organizationCode: code,
        organizationName: name,
      })),
      matkls: world.materialGroups
        .filter(({ orgId }) => !fields.orgId || `${orgId}` === `${fields.orgId}`)
        .map(({ id, code, name }) => ({ id, matklCode: code, matklName: name })),
    };
  },
  'POST /customer/getCustInfoByParentMdmCode.nd': context => ({
    list: merchantsOf(context).map(({ customerCode, customerName, kdvCode }) => ({
      mdmCode: customerCode,
      fullName: customerName,
      kdvCode,
    })),
  }),
  'POST /balance/getMoneyList.nd': context => {
    const { world, fields } = context;
    // Only the id is needed from here on, but the lookup also refuses dealers that the user may
    // not see.
    const { id } = merchant(context, fields.customerCode);
    const rows = pursesOf(world, fields.orgIds, fields.matklCodes).map(({ purse, org, group }) => {
      // Renamed because `account` means the signed-in user elsewhere in these handlers.
      const { account: balanceAccount, waiting } = balanceOf(world, id, purse);
      return {
        orgName: org?.name,
        orgCode: org?.code,
        matklName: group.name,
        matklCode: group.code,
        balanceAccount,
        waitBalance: waiting,
        rebateAccount: unusedAmount(world, id, purse),
      };
    });
    // Without `showZero`, a purse with a balance of 0 is hidden even if it has waiting money or
    // rebates. A negative balance stays visible.
    const visibleRows = rows.filter(({ balanceAccount }) => fields.showZero || balanceAccount);
    // Hidden rows are removed before paging, so they leave no gaps on a page and don't raise the
    // page count.
    const { list, totalPage } = page(visibleRows, fields);
    return { data: { content: list, totalPage } };
  },
  'GET /balance/queryWaitBalanceInfoList.nd': context => {
    const { world, account, fields } = context;
    // Requests with codes count pages from 1, requests with ids from 0.
    const { orgCode, matklCode, customerCode } = fields;
    const org = world.organisations.find(({ code }) => code === orgCode);
    // A request names the family either by code or by id; the code wins if both are sent.
    const group = world.materialGroups.find(({ id, code }) =>
      matklCode ? code === matklCode : `${id}` === `${fields.matklIdParam}`,
    );
    // Falls back to the id from the request when no organisation was found by code, so both kinds
    // of request end in the same form of key.
    const purse = `${org?.id ?? fields.orgIdParam}-${group?.id}`;
    // Without a customer code the user's own dealer is meant, and no check is needed.
    const dealer = customerCode ? merchant(context, customerCode).id : account.customerId;
    const waiting = ordersWithReservedMoney(world, dealer, purse).map(order => ({
      ...makerOrder(world, order),
      matklName: group?.name,
      // The money is only reserved until the goods are shipped.
      fkStatus: '待扣款',
      orderType: orderTypes[order.type ?? 'common'][1],
      status: statusesOf[stageOf(world, order)].maker[1],
      weekName: '',
      createdDate: order.created,
      orderAmt: order.total,
      waitBalance: costOf(order),
      productAndQtys: order.lines
        .map(line => `${productOf(world, line.productId).model}*${line.quantity}`)
        .join('，'),
    }));
    // Brings both ways of counting to pages from 1. A request with ids and page 0 asks for page 1,
    // while a request with an organisation code keeps its number.
    const pageNo = Number(fields.pageNo ?? 0) + (org ? 0 : 1);
    // The corrected `pageNo` has to come after the spread, or the number from the request would
    // replace it.
    const { list, totalPage } = page(waiting, { ...fields, pageNo });
    return { dataList: { totalPages: totalPage, list } };
  },

  'GET /balance/flowBalanceParam.nd': context => {
    // The set removes repeated types. The two types added to it in the answer are fixed choices,
    // so they are offered even without any bookings.
    const types = new Set(context.world.bookings.map(({ businessTypeName }) => businessTypeName));
    return {
      data: {
        orgDict: context.world.organisations.map(toOption),
        businessTypeDict: [...types, '提货扣款', '退货入账'].map(name => ({ code: name, name })),
        custDict: merchantsOf(context)
          .reverse()
          .map(({ customerCode, customerName }) => ({ code: customerCode, name: customerName })),
      },
    };
  },
  // Organisations give credit for each product family separately.
  'GET /balance/creditRange.nd': ({ world, fields }) => {
    const org = world.organisations.find(({ code }) => code === fields.orgCode);
    return { list: world.materialGroups.filter(({ orgId }) => orgId === org?.id).map(toOption) };
  },
  'GET /balance/flowBalance.nd': context => {
    const { world, fields } = context;
    const dealer = merchant(context, fields.mdmCode);
    const org = world.organisations.find(({ code }) => code === fields.orgCode);
    // With an unknown organisation the list holds undefined, whose text equals no organisation id,
    // so nothing matches and the request is refused below.
    const [match] = pursesOf(world, [org?.id], [fields.creditRange]);
    if (!match) return refuse('信贷范围不存在');
    // Holds the flow of all months, since the opening balance needs the earlier ones.
    const flow = flowOf(world, dealer.id, match.purse);
    const monthOf = ({ orderDateStr }: Booking) => orderDateStr.slice(0, 7);
    const month = flow.filter(row => monthOf(row) === fields.yearMonth);
    // The sign of the amount gives the direction. A booking of 0 is in neither list but still
    // appears when no direction is chosen.
    const [income, expenses] = [
      month.filter(booking => booking.amount > 0),
      month.filter(booking => booking.amount < 0),
    ];
    // Adds up all bookings before the chosen month; comparing the months as text is enough, as
    // '2024-12' sorts before '2025-01'.
    const beginBalance = sum(flow.filter(row => monthOf(row) < fields.yearMonth));
    // The keys are the values of `inOutType`; with any other value, or none, the whole month is
    // shown.
    const rowsByDirection: Record<string, Booking[]> = { 0: income, 1: expenses };
    // These filters narrow the rows alone. The totals in `balanceInfo` come from the whole month,
    // so they add up whatever is shown: 500 at the start, 200 in and 80 out give 620 at the end.
    const rows = (rowsByDirection[`${fields.inOutType}`] ?? month).filter(
      ({ businessTypeName, voucher }) =>
        (!fields.businessType || businessTypeName === fields.businessType) &&
        voucher.includes(fields.voucher ?? ''),
    );
    const { list, totalPage } = page(rows, fields);
    return {
      list: list.map(({ amount, ...row }) => ({
        ...row,
        inOutType: amount < 0 ? 1 : 0,
        orderFund: Math.abs(amount),
      })),
      totalPages: totalPage,
      balanceInfo: {
        beginBalance,
        inFund: sum(income),
        outFund: Math.abs(sum(expenses)),
        endBalance: toCents(beginBalance + sum(month)),
      },
    };
  },
});
