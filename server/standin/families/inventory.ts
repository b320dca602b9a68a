import { bare, dms, main, page, refuse } from '../kit';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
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

export const inventoryFamily = [
  ...dms({
    getWmrStockTransDetail: ({ fields, world, account }) => {
      const found = world.transfers.find(
        ({ documentNum, customerId }) =>
          documentNum === fields.documentNum && customerId === account.customerId,
      );
      return { data: transferOf(world, found ?? refuse('移库单不存在')) };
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
