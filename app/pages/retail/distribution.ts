import {
  MainApiClient as api,
  ask,
  baseData,
  dms,
  type Option,
  optionFor,
  options,
  optionsOf,
} from '../../api';
import type { Id } from '../../api/records/common';
import type { Buyer } from '../../api/records/orders';
import type { SavedSaleLine } from '../../api/records/savedSales';
import { listOfSets } from '../../business/stock/loadStock';
import {
  type Check,
  documentTotals,
  ifNotRefused,
  lineAmount,
  type Priced,
  pickStock,
  type Stocked,
  stockFields,
  takeStock,
} from '../../ComponentLibrary';
import { today } from '../../components/dayOf';
import { byKey } from '../../core/CommonUtils';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { loadDealerPrice } from './prices';
import { loadSavedLine } from './sale/savedLine';

interface Line extends Stocked, Priced {
  /** The unit price for this customer. */
  standardPrice?: number;
  itemId?: Id;
}

export interface Distribution {
  /** Only set for a saved order. */
  id?: Id;
  choices: { billFroms: Option[]; sellers: Option[]; modes: Option[] };
  customer?: Buyer;
  billTos: Option[];
  addresses: Option[];
  address?: Option;
  billFrom?: Option;
  seller?: Option;
  mode?: Option;
  kind?: Option;
  day: string;
  remark: string;
  lines: Line[];
}

export const distributionKinds: Option[] = [
  { key: 'wholesale', name: '批发' },
  { key: 'engineering', name: '工程' },
];

const as = 'dealer';

async function loadNewOrder(): Promise<Distribution> {
  const [billFroms, sellers, modes] = await Promise.all([
    baseData('invoicingParties', { as }),
    baseData('sellers', { as }),
    options(dms('getDeliveryMode', {}, { as })),
  ]);
  return {
    choices: { billFroms, sellers, modes },
    billFrom: billFroms[0],
    seller: sellers[0],
    mode: modes[0],
    kind: distributionKinds[0],
    billTos: [],
    addresses: [],
    day: '',
    remark: '',
    lines: [],
  };
}

async function loadCustomerInfo(customerCode: string) {
  const answer = await dms(
    'normalSalesOrderCustomerInfo',
    { customerCode, _loading: true },
    { as },
  );
  return {
    billTos: optionsOf(answer, { from: 'customerInfo.customerAllList' }),
    addresses: optionsOf(answer, { from: 'customerInfo.customerAddressAllList' }),
  };
}

/** Loads a line's price for the customer. Without a code, a customer has no price of its own. */
const loadPriceFor =
  (kdvCode?: string) =>
  async (line: Line): Promise<Line> => ({
    ...line,
    standardPrice: kdvCode && line.stock ? await loadDealerPrice(kdvCode, line.stock) : undefined,
  });

/**
 * Loads everything that depends on the customer: invoice recipients, addresses and prices. Nothing
 * of the previous customer remains.
 */
export async function loadForCustomer(order: Distribution): Promise<Partial<Distribution>> {
  const { customer } = order;
  const { customerCode = '', customerKdvCode: kdvCode } = customer ?? {};
  const [customerInfo, addresses, lines] = await Promise.all([
    loadCustomerInfo(customerCode),
    kdvCode
      ? ifNotRefused(
          options(
            api.address_changeDistributionAddressByCodend_POST,
            { kdvCode, orgId: '' },
            { ok: [0], key: 'id', name: 'address' },
          ),
        )
      : undefined,
    Promise.all(order.lines.map(loadPriceFor(kdvCode))),
  ]);
  if (!addresses?.length) return { ...customerInfo, address: customerInfo.addresses[0], lines };
  const [firstAddress] = addresses;
  const address = firstAddress?.regionStatus === 'A' ? firstAddress : undefined;
  return { ...customerInfo, addresses, address, lines };
}

/** A new order, or a saved one. */
export async function beginDistribution(salesOrderId?: Id): Promise<Distribution> {
  const order = await loadNewOrder();
  if (!salesOrderId) return order;
  const { salesOrder: savedOrder } = await dms('toNormalOrderEdit', { salesOrderId }, { as });
  const { customerCode, customerName, legalPerson } = savedOrder;
  // A saved order has one warehouse for all of its lines.
  const warehouse = {
    wmrWarehouse: savedOrder.warehouseId,
    warehouseName: savedOrder.warehouseName,
  };
  const loadLine = async (item: SavedSaleLine): Promise<Line> => {
    const line = await loadSavedLine(item, as);
    return { ...line, stock: { ...line.stock, ...warehouse } };
  };
  const [customerInfo, lines] = await Promise.all([
    loadCustomerInfo(customerCode),
    Promise.all<Line>((savedOrder.salesOrderItem ?? []).map(loadLine)),
  ]);
  return {
    ...order,
    ...customerInfo,
    id: savedOrder.id,
    customer: { customerCode, customerName, legalPerson },
    address: byKey(customerInfo.addresses, savedOrder.addressId),
    mode: byKey(order.choices.modes, savedOrder.deliveryMode),
    billFrom: optionFor(savedOrder.billFromId, savedOrder.billFromName),
    seller: optionFor(savedOrder.sellerCode, savedOrder.sellerName),
    kind: byKey(distributionKinds, savedOrder.retailType),
    remark: savedOrder.message ?? '',
    lines,
  };
}

/** Stock of different owners is treated as the same here. */
const fieldsWithoutOwner = stockFields.filter(field => !/owner/i.test(field));

export async function pickDistributionGoods(
  { customer, lines }: Distribution,
  replacedLine?: Line,
) {
  if (!customer) throw new ShownError('请先选择客户信息');
  const pickedStock = await pickStock(
    { defaultUrl: listOfSets, kdvCode: customer.customerKdvCode },
    lines,
  );
  if (!pickedStock) return undefined;
  const { row: stock, price: standardPrice } = pickedStock;
  // Only end users pay the retail price, so the dealer has to enter another one.
  const line = { quantity: replacedLine?.quantity ?? 1, price: '', stock, standardPrice };
  return takeStock<Line>(
    lines,
    { ...line, itemId: replacedLine?.itemId },
    replacedLine,
    fieldsWithoutOwner,
  );
}

/**
 * Dealers that use the shared warehouse for a material group can't sell its goods from their own
 * warehouses (type 70).
 */
export const onlySharedWarehouse: Check<Distribution> = [
  async ({ lines }) => {
    for (const { stock } of lines) {
      if (Number(stock?.wmrWarehouseType) !== 70) continue;
      const group = { orgId: stock?.orgCode ?? '', matklId: stock?.materialGroupCode ?? '' };
      if ((await ask(api.customer_queryShareFlagnd_GET, group)) === 'Y') return true;
    }
    return false;
  },
  '开通共享仓的商家只能从统仓发货',
];

const linePayload = (line: Line) => ({
  ...(line.itemId && { itemId: line.itemId }),
  orgId: line.stock?.orgCode,
  warehouseId: line.stock?.wmrWarehouse,
  productCode: line.stock?.productCode,
  model: line.stock?.model,
  borderedQty: line.quantity,
  bdemandQty: line.quantity,
  bprice: Number(line.price).toFixed(2),
  amount: lineAmount({ ...line, price: Number(line.price).toFixed(2) }),
  invStatus: line.stock?.invStatusId,
  invStatusType: line.stock?.invStatusType,
  materialCode: line.stock?.materialCode,
  standardPrice: line.standardPrice,
});

export const saveDistribution = (order: Distribution) =>
  dms(
    'createBatchNormalSalesOrder',
    {
      salesOrder: {
        ...(order.id && { id: order.id }),
        edt: order.day || today(),
        customerCode: order.customer?.customerCode,
        customerName: order.customer?.customerName,
        billToId: order.billTos[0]?.key,
        billFromId: order.billFrom?.key ?? '',
        addressId: order.address?.key ?? '',
        deliveryMode: order.mode?.key ?? '',
        inWarehouseId: '',
        retailType: order.kind?.key ?? '',
        sellerCode: order.seller?.key ?? '',
        sellerName: order.seller?.name ?? '',
        message: order.remark,
        totalAmount: documentTotals(order.lines).amount.toFixed(2),
        salesOrderItem: order.lines.map(linePayload),
      },
      userAccount: session().kdvCode,
      status: 'submitted',
      _loading: true,
      _ignoreToast: true,
      _popup: true,
    },
    { as },
  );
