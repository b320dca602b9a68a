import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { ReturnableLine, ReturnableOrder } from '../../api/records/returns';
import {
  appraisals,
  type Defect,
  type DefectItem,
  type DefectProductLine,
  ifNotRefused,
  loadDefectOffices,
  loadReturnAddresses,
  momentOf,
  mustExist,
  submissionInit,
  volume,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { session } from '../../core/store';

/** The order that the page was opened for. */
export interface Params {
  id: Id;
  /** Loads the order. Sales and purchases have different fields for lines and quantities. */
  method?: 'orderReturnDetail' | 'purchaseOrderReturnDetail';
}

/** One damaged piece. It is in the warehouse that shipped the order, and belongs to the dealer. */
const unitOf = (
  line: ReturnableLine,
  { orgId, inOrgCode }: ReturnableOrder,
): DefectProductLine => ({
  ...line,
  orgCode: orgId,
  organizationCode: inOrgCode,
  wmrWarehouse: line.wmrOutWarehouse,
  wmrWarehouseName: line.wmrOutWarehouseName,
  warehouseName: line.wmrOutWarehouseName,
  ownerNumber: session().customer?.customerCode,
});

function itemOf(
  line: ReturnableLine,
  order: ReturnableOrder,
  soldQuantity: unknown,
  rest: unknown,
): DefectItem {
  return {
    goods: {
      picture: HostConfig.productPicture(line.productCode),
      name: line.zzprdmodel || line.model,
      specs: [line.brandName, line.colour, line.volume ? volume(line.volume) : undefined],
      counts: [
        ['销售数量', soldQuantity],
        ['未退货数量', rest],
      ],
      showsZeros: true,
    },
    of: unitOf(line, order),
    price: Number(line.bprice) || 0,
    warehouseId: line.warehouse?.cId,
    rest: Number(rest) || 0,
    num: 0,
    units: [],
  };
}

/** An application with all lines of the order. No pieces are entered yet. */
export async function loadOrderDefect({
  id = '',
  method = 'orderReturnDetail',
}: Partial<Params>): Promise<Defect> {
  const [defaults, { data }] = await Promise.all([
    submissionInit(),
    dms(method, { orderId: id, purchaseOrderId: id }),
  ]);
  const order = mustExist(data);
  const items =
    method === 'orderReturnDetail'
      ? (order.itemList ?? []).map(line =>
          itemOf(line, order, line.shippedBqty, line.waitStockBQty),
        )
      : (order.returnOrderItemList ?? []).map(line =>
          itemOf(line, order, line.bQty, line.borderedQty),
        );
  const organisation = {
    key: order.inOrgCode ?? '',
    name: order.orgName ?? '',
    id: order.orgId || order.orgCode,
  };
  const { materialGroupCode = '', materialGroupName = '' } = items[0]?.of ?? {};
  const group = { key: materialGroupCode, name: materialGroupName };
  const [offices, addresses] = await Promise.all([
    ifNotRefused(loadDefectOffices(organisation)),
    ifNotRefused(loadReturnAddresses(organisation, group)),
  ]);
  return {
    ...defaults,
    organisation,
    group,
    groups: [],
    offices,
    addresses,
    lines: [],
    items,
    office: offices?.[0],
    address: addresses?.[0],
    appraised: appraisals[0],
    orderNum: order.documentNum,
  };
}

/** The request that records the receipt of damaged goods. */
export const receiptPayload = ({ orderNum, items = [] }: Defect) => ({
  amount: '',
  documentNum: orderNum,
  message: '',
  isImperfect: true,
  returnItemList: items
    .filter(({ num }) => num)
    .map(({ of: line, num, price, warehouseId }) => ({
      model: line.model,
      productCode: line.productCode,
      borderedQty: num,
      bprice: price,
      amount: num * price,
      invStatusId: line.invStatusId,
      invStatusType: line.invStatusType,
      warehouseId,
      imperfectQty: 0,
    })),
});

/** The pieces enter the stock of damaged goods now. */
export const withReceiptDate = (item: DefectItem): DefectItem => ({
  ...item,
  units: item.units.map(unit => ({ ...unit, inInvDate: momentOf(Date.now()) })),
});
