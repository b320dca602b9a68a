import { type Context, dms, type Fields, matches, paged, refuse } from '../kit';
import { customerOf, dealerByCode } from '../world/accounts';
import { changeGrade } from '../world/adjustments';
import { purchasesOf } from '../world/orders';
import { gatewayProduct } from '../world/products';
import { purchaseOf, receive } from '../world/purchases';
import { grades, priceDifferences, stockOf, warehousesOf } from '../world/stock';
import { transfer, transferStates } from '../world/transfers';

/** Requests with this value accept stock with any price difference. */
const anyDifference = '-1';

/** The dealer's stock for all product pickers. Stock in the shared warehouse has an owner. */
function stockRows({ world, account, fields }: Context) {
  const { terms = {} } = fields;
  const { customerCode, customerName } = customerOf(world, account);
  const owners = `${terms.ownerNumber ?? ''}`.split(',').filter(Boolean);
  const model = `${terms.model || terms.zzprdmodel || ''}`.toUpperCase();
  return stockOf(world, account.customerId)
    .map(row => ({
      ...row,
      ownerNumber: customerCode,
      ownerName: customerName,
      isChooseOwnerNumber: row.wmrWarehouseType === '20',
    }))
    .filter(
      row =>
        row.model.includes(model) &&
        matches(terms.code, row.productCode) &&
        matches(terms.warehouseId, row.wmrWarehouse) &&
        matches(terms.wmrWarehouseType, row.wmrWarehouseType) &&
        matches(terms.orgId, row.orgId) &&
        matches(terms.invStatusId, row.invStatusId) &&
        (terms.invStatusName !== 'T' || row.invStatusId === '30') &&
        matches(terms.materialGroupCode, row.materialGroupCode) &&
        (`${terms.invStatusType}` === anyDifference ||
          matches(terms.invStatusType, row.invStatusType)) &&
        matches(terms.invType, '110') &&
        row.colour.includes(terms.colour ?? '') &&
        (typeof terms.isLock !== 'boolean' || terms.isLock === row.frozen > 0) &&
        (!owners.length || owners.includes(row.ownerNumber)),
    );
}

function purchaseIn({ world, account, fields }: Context) {
  const id = `${fields.purchaseOrderId ?? fields.data?.purchaseOrderId}`;
  const match = purchasesOf(world, account.customerId).find(order => `${order.id}` === id);
  return match ?? refuse('订单不存在');
}

/** Reads a line of a stock document from the request. */
const piecesIn = (item: Fields) => ({
  productId: Number(item.productCode),
  wmrWarehouse: '',
  invStatusId: `${item.invStatus}`,
  quantity: Number(item.bdemandQty),
  price: Number(item.price),
});

const isSample = ({ invStatusId }: { invStatusId: string }) => invStatusId === '20';
const isNotSample = (row: { invStatusId: string }) => !isSample(row);

const asSet = <Row>(row: Row) => ({ ...row, taoji: true });

export const stockFamily = dms({
  findMaterialInventoryPage: context => paged(stockRows(context).map(asSet), context.fields),
  findMaterialInventoryList: context =>
    paged(stockRows(context).filter(isNotSample).map(asSet), context.fields),
  // The indoor and outdoor units of air conditioners can be moved separately.
  findMobileSingleMaterialInvList: context =>
    paged(
      stockRows(context)
        .filter(row => isNotSample(row) && row.taoji)
        .map(row => ({ ...row, taoji: false })),
      context.fields,
    ),
  findSingleMaterialInvList: context => paged(stockRows(context), context.fields),
  findSampleNoPage: context => paged(stockRows(context).filter(isSample), context.fields),
  findInventoryProductList: context => paged(stockRows(context), context.fields),
  findProductListLikeCode: ({ world, fields }) => {
    const searchText = `${fields.productCode ?? ''}`.toUpperCase();
    const hits = world.products.filter(
      ({ id, model }) => `${id}`.includes(searchText) || model.includes(searchText),
    );
    const { data: products, page } = paged(hits, fields);
    return {
      products: products.map(product => ({ ...gatewayProduct(product), bigQty: product.stock })),
      page,
    };
  },
  findOwners: ({ world, account }) => {
    const { customerCode, customerName } = customerOf(world, account);
    const branch = { mdmCode: `${customerCode}01`, name: `${customerName}分公司`, child: true };
    return { data: [{ mdmCode: customerCode, name: customerName, child: false }, branch] };
  },

  getPurchaseOrderDetail(context) {
    const purchaseOrder = purchaseIn(context);
    // With an id, this returns a single order.
    const { id, ...order } = purchaseOf(context.world, purchaseOrder);
    return { data: { ...order, feeList: purchaseOrder.feeCode ? [purchaseOrder.feeCode] : [] } };
  },
  purchaseOrderIn: context => {
    const order = purchaseIn(context);
    const items: Fields[] = context.fields.data?.purchaseOrderItem ?? [];
    const portions = items.map(({ productCode, warehouseId, shippedBqty }) => ({
      lineId: order.lines.find(({ productId }) => `${productId}` === `${productCode}`)?.id ?? 0,
      wmrWarehouse: `${warehouseId}`,
      quantity: Number(shippedBqty),
    }));
    receive(context.world, order, portions);
  },

  getDealerList: ({ world }) => ({
    data: world.organisations.map(({ id, name }) => ({ [id]: name })),
  }),
  getDeliveryMode: () => ({ data: [{ '01': '自提' }, { '02': '送货到仓' }] }),
  getWmrStockTransBaseInfo: ({ world, account, fields }) => {
    const warehouses = warehousesOf(world, account.customerId).map(({ code, name, type }) => ({
      cId: code,
      name,
      type,
    }));
    return {
      data: {
        warehousesOut: warehouses,
        warehousesIn: [...warehouses].reverse(),
        stockTransStatus: transferStates,
        addressList: world.addresses
          .filter(
            ({ customerId, orgId }) =>
              customerId === account.customerId && matches(fields.orgId, orgId),
          )
          .map(({ id, address, contactPerson, contactPersonTel }) => ({
            id,
            address,
            linkman: contactPerson,
            mobile: contactPersonTel,
          })),
      },
    };
  },
  // When an agent buys for a distributor, these are the distributor's warehouses.
  getWarehouseList: ({ world, account, fields }) => ({
    data: warehousesOf(world, dealerByCode(world, fields.dealerCode)?.id ?? account.customerId)
      .filter(({ type }) => matches(fields.warehouseType, type))
      .map(({ code, name, type }) => ({ cId: code, name, type })),
  }),
  getInvStatus: () => ({ invStatus: [grades] }),
  getInvStatusType: () => ({ data: [priceDifferences] }),
  saveOtherStockTrans: ({ world, account, fields }) => {
    const { stockTrans, staItem = [] } = fields;
    const items = staItem.map((item: Fields) => ({
      ...piecesIn(item),
      wmrWarehouse: stockTrans.wmrOutWarehouse,
      newGrade: item.alertInvStatus,
      difference: item.alertInvStatusType,
    }));
    return { msg: `库存调整单${changeGrade(world, account.customerId, items)}已提交` };
  },
  wmrStockTransSave: ({ world, account, fields }) => {
    const { stockTrans, staItem = [] } = fields;
    const items = staItem.map(piecesIn);
    return { data: transfer(world, account.customerId, stockTrans, items) };
  },
});
