import { type Context, dms, type Fields, paged, refuse } from '../kit';
import { customerOf, dealerByCode } from '../world/accounts';
import { changeGrade } from '../world/adjustments';
import { purchasesOf } from '../world/orders';
import { gatewayProduct } from '../world/products';
import { purchaseOf, receive } from '../world/purchases';
import { grades, priceDifferences, stockOf, warehousesOf } from '../world/stock';
import { transfer, transferStates } from '../world/transfers';

const fits = (wanted: unknown, value: unknown) => !wanted || `${wanted}` === `${value}`;

/** Requests with this value accept stock with any price difference. */
const anyDifference = '-1';

/** The dealer's stock for all pickers; stock in the shared warehouse has an owner. */
function shelves({ world, account, fields }: Context) {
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
        fits(terms.code, row.productCode) &&
        fits(terms.warehouseId, row.wmrWarehouse) &&
        fits(terms.wmrWarehouseType, row.wmrWarehouseType) &&
        fits(terms.orgId, row.orgId) &&
        fits(terms.invStatusId, row.invStatusId) &&
        (terms.invStatusName !== 'T' || row.invStatusId === '30') &&
        fits(terms.materialGroupCode, row.materialGroupCode) &&
        (`${terms.invStatusType}` === anyDifference ||
          fits(terms.invStatusType, row.invStatusType)) &&
        fits(terms.invType, '110') &&
        row.colour.includes(terms.colour ?? '') &&
        (typeof terms.isLock !== 'boolean' || terms.isLock === row.frozen > 0) &&
        (!owners.length || owners.includes(row.ownerNumber)),
    );
}

function purchase({ world, account, fields }: Context) {
  const id = `${fields.purchaseOrderId ?? fields.data?.purchaseOrderId}`;
  const found = purchasesOf(world, account.customerId).find(order => `${order.id}` === id);
  return found ?? refuse('订单不存在');
}

/** A line of a stock document from the request. */
const sent = (item: Fields) => ({
  productId: Number(item.productCode),
  wmrWarehouse: '',
  invStatusId: `${item.invStatus}`,
  quantity: Number(item.bdemandQty),
  price: Number(item.price),
});

const isSample = ({ invStatusId }: { invStatusId: string }) => invStatusId === '20';
const isWhole = (row: { invStatusId: string }) => !isSample(row);

const asSet = <Row>(row: Row) => ({ ...row, taoji: true });

export const stockFamily = dms({
  findMaterialInventoryPage: ask => paged(shelves(ask).map(asSet), ask.fields),
  findMaterialInventoryList: ask => paged(shelves(ask).filter(isWhole).map(asSet), ask.fields),
  // The two halves of an air conditioner can be moved separately.
  findMobileSingleMaterialInvList: ask =>
    paged(
      shelves(ask)
        .filter(row => isWhole(row) && row.taoji)
        .map(row => ({ ...row, taoji: false })),
      ask.fields,
    ),
  findSingleMaterialInvList: ask => paged(shelves(ask), ask.fields),
  findSampleNoPage: ask => paged(shelves(ask).filter(isSample), ask.fields),
  findInventoryProductList: ask => paged(shelves(ask), ask.fields),
  findProductListLikeCode: ({ world, fields }) => {
    const typed = `${fields.productCode ?? ''}`.toUpperCase();
    const found = world.products.filter(
      ({ id, model }) => `${id}`.includes(typed) || model.includes(typed),
    );
    const { data: products, page } = paged(found, fields);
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

  getPurchaseOrderDetail(ask) {
    const known = purchase(ask);
    // A request for a single order has its id.
    const { id, ...order } = purchaseOf(ask.world, known);
    // The lists only give the codes of the fee documents.
    return { data: { ...order, feeList: known.feeCode ? [known.feeCode] : [] } };
  },
  purchaseOrderIn: ask => {
    const order = purchase(ask);
    const items: Fields[] = ask.fields.data?.purchaseOrderItem ?? [];
    const portions = items.map(({ productCode, warehouseId, shippedBqty }) => ({
      lineId: order.lines.find(({ productId }) => `${productId}` === `${productCode}`)?.id ?? 0,
      wmrWarehouse: `${warehouseId}`,
      quantity: Number(shippedBqty),
    }));
    receive(ask.world, order, portions);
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
              customerId === account.customerId && fits(fields.orgId, orgId),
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
  // An agent gets the warehouses of the distributor for which it buys.
  getWarehouseList: ({ world, account, fields }) => ({
    data: warehousesOf(world, dealerByCode(world, fields.dealerCode)?.id ?? account.customerId)
      .filter(({ type }) => fits(fields.warehouseType, type))
      .map(({ code, name, type }) => ({ cId: code, name, type })),
  }),
  getInvStatus: () => ({ invStatus: [grades] }),
  getInvStatusType: () => ({ data: [priceDifferences] }),
  saveOtherStockTrans: ({ world, account, fields }) => {
    const { stockTrans, staItem = [] } = fields;
    const items = staItem.map((item: Fields) => ({
      ...sent(item),
      wmrWarehouse: stockTrans.wmrOutWarehouse,
      becomes: item.alertInvStatus,
      difference: item.alertInvStatusType,
    }));
    return { msg: `库存调整单${changeGrade(world, account.customerId, items)}已提交` };
  },
  wmrStockTransSave: ({ world, account, fields }) => {
    const { stockTrans, staItem = [] } = fields;
    const items = staItem.map(sent);
    return { data: transfer(world, account.customerId, stockTrans, items) };
  },
});
