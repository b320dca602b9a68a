import { isWithin } from '../dates';
import { type Ask, bare, dms, type Fields, main, page, paged, refuse } from '../kit';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { adjustmentOf } from '../world/adjustments';
import { transferOf } from '../world/transfers';

const states: Record<string, string> = {
  '10': '待审核',
  '20': '待入库',
  '30': '已入库',
  '90': '已取消',
};
const warehouses = ['济南统仓', '青岛统仓', '杭州统仓', '广州统仓'];

const day = (at: number) =>
  `2026-${String(12 - (at % 6)).padStart(2, '0')}-${String(1 + (at % 28)).padStart(2, '0')}`;

/** Goods that came back to the warehouses which several dealers share. */
const returns = ({ organisations, products }: World) =>
  Array.from({ length: 34 }, (_, at) => {
    const organisation = organisations[at % organisations.length];
    const status = Object.keys(states)[at % 4] ?? '10';
    return {
      voucher: `TH2026${String(1000 + at)}`,
      status,
      statusName: states[status],
      orgId: organisation?.id,
      orgName: organisation?.name,
      createdDate: day(at),
      returnWarehouseName: warehouses[at % warehouses.length] ?? '',
      itemInfoList: Array.from({ length: 1 + (at % 2) }, (_, line) => {
        const product = products[(at * 3 + line) % products.length];
        return { zzprdmodel: product?.model, billPrice: product?.price, erpQty: 1 + (at % 3) };
      }),
    };
  });

const transfers = ({ world, account }: Ask) =>
  world.transfers
    .filter(({ customerId }) => customerId === account.customerId)
    .map(document => transferOf(world, document));

/** Whether a row is what was asked for, in all of these fields that were. */
const same = <Row extends object>(terms: Fields, row: Row, ...fields: (keyof Row & string)[]) =>
  fields.every(field => !terms[field] || `${terms[field]}` === `${row[field]}`);

export const inventoryFamily = [
  ...dms({
    wmrStockTransDetailList: ask => {
      const { terms = {} } = ask.fields;
      const found = transfers(ask).filter(
        row =>
          same(terms, row, 'wmrOutWarehouse', 'wmrInWarehouse', 'status', 'deliveryMode') &&
          row.documentNum.includes(terms.documentNum ?? '') &&
          (terms.ladingItemStatus !== '1' ||
            row.staItems.some(({ ladingStatus }) => ladingStatus === '0')) &&
          isWithin(row.documentDate, terms.documentDateFrom, terms.documentDateTo),
      );
      return paged(
        found.map(row => ({ ...row, inDate: row.arrived.slice(0, 10) })),
        ask.fields,
      );
    },
    getWmrStockTransDetail: ask => ({
      data:
        transfers(ask).find(({ documentNum }) => documentNum === ask.fields.documentNum) ??
        refuse('移库单不存在'),
    }),
    getOtherStockTransList: ({ world, account, fields }) => {
      const { terms = {} } = fields;
      const found = world.adjustments
        .filter(({ customerId }) => customerId === account.customerId)
        .map(document => adjustmentOf(world, document))
        .filter(
          row =>
            same(terms, row, 'transactionType', 'status') &&
            (!terms.warehouseId || row.warehouse === `${terms.warehouseId}`) &&
            row.documentNum.includes(terms.documentNum ?? '') &&
            isWithin(row.documentDate, terms.documentDateFrom, terms.documentDateTo),
        );
      return paged(found, fields);
    },
  }),
  ...main({
    'POST /order/orderList.nd': ({ world, account, fields }) => {
      const own = customerOf(world, account);
      // Of orders in the distribution channel (2) it's the distributors that are asked for.
      const agents = world.customers.filter(({ kdvCode, parentKdvCode }) =>
        `${fields.type}` === '2' ? parentKdvCode === own.kdvCode : kdvCode === own.parentKdvCode,
      );
      return {
        fwOrgsGroupMap: Object.fromEntries(world.organisations.map(({ id, name }) => [id, name])),
        productGroupMap: Object.fromEntries(world.materialGroups.map(({ id, name }) => [id, name])),
        agentMap: Object.fromEntries(agents.map(({ id, customerName }) => [id, customerName])),
      };
    },
    'GET /unifyWarehouseReturn/getSapOrderStatus.nd': () => bare(states),
    'GET /unifyWarehouseReturn/getWarehouseInfoHBySearchStr.nd': ({ fields }) =>
      warehouses.filter(name => name.includes(fields.term)),
    'POST /unifyWarehouseReturn/unifyWarehouseReturnList.nd': ({ fields, world }) => {
      const { orgId, status, returnWarehouse, returnOrderCode, zzprdmodel } = fields;
      const { startOrderDate, endOrderDate } = fields;
      const found = returns(world).filter(
        row =>
          (!orgId || String(row.orgId) === orgId) &&
          (!status || row.status === status) &&
          (!returnWarehouse || row.returnWarehouseName === returnWarehouse) &&
          (!returnOrderCode || row.voucher.includes(returnOrderCode)) &&
          (!zzprdmodel || row.itemInfoList.some(line => line.zzprdmodel?.includes(zzprdmodel))) &&
          (!startOrderDate || row.createdDate >= startOrderDate) &&
          (!endOrderDate || row.createdDate <= endOrderDate),
      );
      const { list, totalPage } = page(found, fields);
      return { list, totalPages: totalPage };
    },
  }),
];
