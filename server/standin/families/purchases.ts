import { isWithin } from '../dates';
import { type Context, dms, type Fields, main, mainOpen, page, refuse } from '../kit';
import { pdf } from '../pdf';
import type { World } from '../world';
import { ladingDocuments, signLading } from '../world/ladings';
import { type Order, purchasesOf } from '../world/orders';
import { productOf } from '../world/products';
import { stageOf } from '../world/progress';
import { makerOrder, receiveAll } from '../world/purchases';
import { ordersToApprove } from '../world/sales';
import { warehousesOf } from '../world/stock';

/** An order with the maker, with the field names of lists. */
function rowOf(world: World, order: Order) {
  const { items, ...head } = makerOrder(world, order);
  const { org, group } = productOf(world, order.lines[0]?.productId);
  const isApproved = stageOf(world, order) === 'approved';
  return {
    ...head,
    matklId: group.id,
    matklName: group.name,
    shareWarehouseName: `${org.name}成品仓`,
    packFlag: isApproved ? '已分拣' : '',
    items: items.map((item, index) => {
      const line = order.lines[index];
      return { ...item, sapOrderList: line ? ladingDocuments(world, order, line) : [] };
    }),
  };
}

type Row = ReturnType<typeof rowOf>;

/** Whether a row matches the filters. For powers of attorney: "1" not signed, "0" signed. */
function matchesFilters(row: Row, fields: Fields) {
  const matches = (field: keyof Row) => !fields[field] || `${row[field]}` === `${fields[field]}`;
  const documents = row.items.flatMap(({ sapOrderList }) => sapOrderList);
  const unsigned = documents.filter(({ ladingStatus }) => ladingStatus === '0');
  return (
    (['orderTypeCode', 'orgId', 'matklId', 'trans', 'packFlag'] as const).every(matches) &&
    (!fields.status || row.orderStatusCode === fields.status) &&
    (!fields.orderCode || row.orderCode.includes(fields.orderCode)) &&
    (!fields.zzprdmodel ||
      row.items.some(({ productName }) => productName.includes(fields.zzprdmodel))) &&
    (!fields.link || documents.some(({ link }) => link.includes(fields.link))) &&
    (fields.ladingStatus !== '1' || unsigned.length > 0) &&
    (fields.ladingStatus !== '0' || documents.length > unsigned.length) &&
    isWithin(row.orderDate, fields.beginDate, fields.endDate)
  );
}

function headers(rows: Row[], fields: Fields) {
  const { list, totalPage } = page(
    rows.filter(row => matchesFilters(row, fields)),
    fields,
  );
  return { orderHeaderList: list, totalPages: totalPage };
}

/** An order between dealers with the field names of the maker's back end, for buyer and seller. */
function directRow(world: World, order: Order, viewer: number) {
  const row = rowOf(world, order);
  const isWaiting = stageOf(world, order) === 'placed';
  return {
    ...row,
    ...(isWaiting && { orderStatusCode: 'AGENTUNCHKED', orderStatus: '待代理商审核' }),
    customerCode: row.orderAccount,
    fullName: row.customerName,
    agentId: order.customerId,
    // Only the buyer can repeat the order.
    orderSource: order.customerId === viewer ? '8401' : '8402',
  };
}

/** Signs a power of attorney. The first time, the dealer is asked to switch on automatic signatures. */
function signLadingFor({ world, account, fields }: Context, numbers: unknown[]) {
  const carrier = [fields.carName, fields.carId, fields.carPhone, fields.carNumber];
  const contractId = signLading(
    world,
    account.customerId,
    numbers,
    carrier.every(Boolean) ? carrier.join(' ') : '',
  );
  return { contractId, type: world.signsItself.has(account.customerId) ? 1 : 0 };
}

/** Orders with the maker, and powers of attorney for picking up goods. */
export const purchaseFamily = [
  ...main({
    'POST /order/list.nd': ({ world, account, fields }) => {
      const { customerId: dealerId } = account;
      const rows =
        `${fields.type}` === '2'
          ? world.orders
              .filter(order => order.sellerId && order.customerId)
              .filter(({ customerId, sellerId }) => [customerId, sellerId].includes(dealerId))
              .map(order => directRow(world, order, dealerId))
              .filter(row => !fields.agentId || `${row.agentId}` === `${fields.agentId}`)
          : purchasesOf(world, dealerId)
              .filter(({ sellerId }) => !sellerId)
              .map(order => rowOf(world, order));
      return headers(rows, fields);
    },
    'GET /order/list.nd': ({ world, account, fields }) =>
      headers(
        ordersToApprove(world, account.customerId)
          .map(order => directRow(world, order, account.customerId))
          .filter(row => !fields.customerCode || row.customerCode === fields.customerCode),
        { ...fields, orgId: fields.fullName },
      ),
    'POST /order/confirmReceiptV2.nd': ({ world, account, fields }) => {
      const order = purchasesOf(world, account.customerId).find(
        ({ id }) => `${id}` === `${fields.orderId}`,
      );
      const [warehouse] = warehousesOf(world, account.customerId);
      receiveAll(world, order ?? refuse('订单不存在'), warehouse?.code ?? refuse('请先建立仓库'));
      return {};
    },
    'POST /orderLadingContract/sendLadingContract.nd': context =>
      signLadingFor(
        context,
        (context.fields.order ?? []).map(({ orderCode }: { orderCode: string }) => orderCode),
      ),
    'POST /orderLadingContract/backCheckproxysign.nd': ({ world, account, fields }) => {
      if (fields.pickType === '1') world.signsItself.add(account.customerId);
      return {};
    },
  }),
  ...mainOpen({
    'GET /orderLadingContract/downContractById.api': ({ world, fields }) => {
      const lading = world.ladings.find(({ id }) => id === fields.contractId);
      return pdf(`Power of attorney ${lading?.id ?? refuse('委托书不存在')}`);
    },
  }),
  ...dms({
    createLadingContract: context => {
      const { contractId, type } = signLadingFor(
        context,
        (context.fields.itemIds ?? []).map(({ itemId }: { itemId: number }) => itemId),
      );
      return { data: { contractId, type } };
    },
  }),
];
