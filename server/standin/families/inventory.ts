import { isWithin } from '../dates';
import { bare, type Context, dms, type Fields, main, page, paged, refuse } from '../kit';
import { customerOf } from '../world/accounts';
import { adjustmentOf } from '../world/adjustments';
import { returnOf, returnsOf } from '../world/returns';
import { warehousesOf } from '../world/stock';
import { transferOf } from '../world/transfers';

const states = { 10: '待出库', 20: '待入库', 30: '已完成', 90: '已取消' };

/** Returns to the maker from a warehouse that several dealers share. */
function sharedReturns({ world, account }: Context) {
  const shared = warehousesOf(world, account.customerId).filter(({ type }) => type === '20');
  return returnsOf(world, account.customerId).flatMap(goodsReturn => {
    const warehouse = shared.find(({ code }) =>
      goodsReturn.pieces.some(piece => piece.wmrWarehouse === code),
    );
    if (!warehouse) return [];
    const { statusName, orgId, orgName, itemList } = returnOf(world, goodsReturn, 'buyer');
    return {
      voucher: goodsReturn.documentNum,
      createdDate: goodsReturn.documentDate,
      orgId,
      orgName,
      statusName,
      status: Object.entries(states).find(([, name]) => name === statusName)?.[0],
      returnWarehouseName: warehouse.name,
      itemInfoList: itemList.map(({ model, bprice, borderedQty }) => ({
        zzprdmodel: model,
        billPrice: bprice,
        erpQty: borderedQty,
      })),
    };
  });
}

const transfers = ({ world, account }: Context) =>
  world.transfers
    .filter(({ customerId }) => customerId === account.customerId)
    .map(document => transferOf(world, document));

/** Whether a row matches all of these filters. Empty ones are ignored. */
const matchesAll = <Row extends object>(
  terms: Fields,
  row: Row,
  ...fields: (keyof Row & string)[]
) => fields.every(field => !terms[field] || `${terms[field]}` === `${row[field]}`);

export const inventoryFamily = [
  ...dms({
    wmrStockTransDetailList: context => {
      const { terms = {} } = context.fields;
      const rows = transfers(context).filter(
        row =>
          matchesAll(terms, row, 'wmrOutWarehouse', 'wmrInWarehouse', 'status', 'deliveryMode') &&
          row.documentNum.includes(terms.documentNum ?? '') &&
          (terms.ladingItemStatus !== '1' ||
            row.staItems.some(({ ladingStatus }) => ladingStatus === '0')) &&
          isWithin(row.documentDate, terms.documentDateFrom, terms.documentDateTo),
      );
      return paged(
        rows.map(row => ({ ...row, inDate: row.arrived.slice(0, 10) })),
        context.fields,
      );
    },
    getWmrStockTransDetail: context => ({
      data:
        transfers(context).find(({ documentNum }) => documentNum === context.fields.documentNum) ??
        refuse('移库单不存在'),
    }),
    getOtherStockTransList: ({ world, account, fields }) => {
      const { terms = {} } = fields;
      const rows = world.adjustments
        .filter(({ customerId }) => customerId === account.customerId)
        .map(document => adjustmentOf(world, document))
        .filter(
          row =>
            matchesAll(terms, row, 'transactionType', 'status') &&
            (!terms.warehouseId || row.warehouse === `${terms.warehouseId}`) &&
            row.documentNum.includes(terms.documentNum ?? '') &&
            isWithin(row.documentDate, terms.documentDateFrom, terms.documentDateTo),
        );
      return paged(rows, fields);
    },
  }),
  ...main({
    'POST /order/orderList.nd': ({ world, account, fields }) => {
      const customer = customerOf(world, account);
      // For orders in the distribution channel (2), the list is of distributors.
      const agents = world.customers.filter(({ kdvCode, parentKdvCode }) =>
        `${fields.type}` === '2'
          ? parentKdvCode === customer.kdvCode
          : kdvCode === customer.parentKdvCode,
      );
      return {
        fwOrgsGroupMap: Object.fromEntries(world.organisations.map(({ id, name }) => [id, name])),
        productGroupMap: Object.fromEntries(world.materialGroups.map(({ id, name }) => [id, name])),
        agentMap: Object.fromEntries(agents.map(({ id, customerName }) => [id, customerName])),
      };
    },
    'GET /unifyWarehouseReturn/getSapOrderStatus.nd': () => bare(states),
    'GET /unifyWarehouseReturn/getWarehouseInfoHBySearchStr.nd': ({ world, account, fields }) =>
      warehousesOf(world, account.customerId)
        .filter(({ type, name }) => type === '20' && name.includes(fields.term))
        .map(({ name }) => name),
    'POST /unifyWarehouseReturn/unifyWarehouseReturnList.nd': context => {
      const { fields } = context;
      const rows = sharedReturns(context).filter(
        row =>
          matchesAll(fields, row, 'orgId', 'status') &&
          row.returnWarehouseName.includes(fields.returnWarehouse ?? '') &&
          row.voucher.includes(fields.returnOrderCode ?? '') &&
          row.itemInfoList.some(line => line.zzprdmodel.includes(fields.zzprdmodel ?? '')) &&
          isWithin(row.createdDate, fields.startOrderDate, fields.endOrderDate),
      );
      const { list, totalPage } = page(rows, fields);
      return { list, totalPages: totalPage };
    },
  }),
];
