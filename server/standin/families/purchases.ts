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

/** An order from the maker as its list shows it. */
function rowOf(world: World, order: Order) {
  const { items, ...head } = makerOrder(world, order);
  const { org, group } = productOf(world, order.lines[0]?.productId);
  const packed = stageOf(world, order) === 'approved';
  return {
    ...head,
    matklId: group.id,
    matklName: group.name,
    shareWarehouseName: `${org.name}成品仓`,
    packFlag: packed ? '已分拣' : '',
    items: items.map((item, index) => {
      const line = order.lines[index];
      return { ...item, sapOrderList: line ? ladingDocuments(world, order, line) : [] };
    }),
  };
}

type Row = ReturnType<typeof rowOf>;

/** The last filters are about the power of attorney: "1" not signed, "0" signed. */
function isAsked(row: Row, fields: Fields) {
  const same = (field: keyof Row) => !fields[field] || `${row[field]}` === `${fields[field]}`;
  const documents = row.items.flatMap(({ sapOrderList }) => sapOrderList);
  const open = documents.filter(({ ladingStatus }) => ladingStatus === '0');
  return (
    (['orderTypeCode', 'orgId', 'matklId', 'trans', 'packFlag'] as const).every(same) &&
    (!fields.status || row.orderStatusCode === fields.status) &&
    (!fields.orderCode || row.orderCode.includes(fields.orderCode)) &&
    (!fields.zzprdmodel ||
      row.items.some(({ productName }) => productName.includes(fields.zzprdmodel))) &&
    (!fields.link || documents.some(({ link }) => link.includes(fields.link))) &&
    (fields.ladingStatus !== '1' || open.length > 0) &&
    (fields.ladingStatus !== '0' || documents.length > open.length) &&
    isWithin(row.orderDate, fields.beginDate, fields.endDate)
  );
}

function headers(rows: Row[], fields: Fields) {
  const { list, totalPage } = page(
    rows.filter(row => isAsked(row, fields)),
    fields,
  );
  return { orderHeaderList: list, totalPages: totalPage };
}

/** An order between dealers, as the maker's back end shows it to both of them. */
function directRow(world: World, order: Order, viewer: number) {
  const row = rowOf(world, order);
  const waits = stageOf(world, order) === 'placed';
  return {
    ...row,
    ...(waits && { orderStatusCode: 'AGENTUNCHKED', orderStatus: '待代理商审核' }),
    customerCode: row.orderAccount,
    fullName: row.customerName,
    agentId: order.customerId,
    // Its buyer can order the same again.
    orderSource: order.customerId === viewer ? '8401' : '8402',
  };
}

/** Signs one power of attorney; the first time the dealer is asked to have them signed automatically. */
function signFor({ world, account, fields }: Context, numbers: unknown[]) {
  const carrier = [fields.carName, fields.carId, fields.carPhone, fields.carNumber];
  const contractId = signLading(
    world,
    account.customerId,
    numbers,
    carrier.every(Boolean) ? carrier.join(' ') : '',
  );
  return { contractId, type: world.signsItself.has(account.customerId) ? 1 : 0 };
}

/** The orders from the maker, and the powers of attorney with which they are picked up. */
export const purchaseFamily = [
  ...main({
    'POST /order/list.nd': ({ world, account, fields }) => {
      const { customerId: own } = account;
      const rows =
        `${fields.type}` === '2'
          ? world.orders
              .filter(order => order.sellerId && order.customerId)
              .filter(({ customerId, sellerId }) => [customerId, sellerId].includes(own))
              .map(order => directRow(world, order, own))
              .filter(row => !fields.agentId || `${row.agentId}` === `${fields.agentId}`)
          : purchasesOf(world, own)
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
    'POST /orderLadingContract/sendLadingContract.nd': ask =>
      signFor(
        ask,
        (ask.fields.order ?? []).map(({ orderCode }: { orderCode: string }) => orderCode),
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
    createLadingContract: ask => {
      const { contractId, type } = signFor(
        ask,
        (ask.fields.itemIds ?? []).map(({ itemId }: { itemId: number }) => itemId),
      );
      return { data: { contractId, type } };
    },
  }),
];
