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
import { sets } from '../../business/stock/loadStock';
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
import { byKey } from '../../core/CommonUtils';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { dealerPrice } from './prices';
import { today } from './sale/sale';
import { savedLine } from './sale/saved';

interface Line extends Stocked, Priced {
  /** What one costs this customer. */
  standardPrice?: number;
  itemId?: Id;
}

export interface Distribution {
  /** Of an order that is changed. */
  id?: Id;
  offers: { billFroms: Option[]; sellers: Option[]; modes: Option[] };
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

async function blank(): Promise<Distribution> {
  const [billFroms, sellers, modes] = await Promise.all([
    baseData('invoicingParties', { as }),
    baseData('sellers', { as }),
    options(dms('getDeliveryMode', {}, { as })),
  ]);
  return {
    offers: { billFroms, sellers, modes },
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

async function billTosOf(customerCode: string) {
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

/** The price for the customer; unknown for a customer without a code. */
const pricedFor =
  (kdvCode?: string) =>
  async (line: Line): Promise<Line> => ({
    ...line,
    standardPrice: kdvCode && line.stock ? await dealerPrice(kdvCode, line.stock) : undefined,
  });

/**
 * To whom it is invoiced, where it can go, and what it costs there: nothing stays of the former
 * customer.
 */
export async function knownOf(order: Distribution): Promise<Partial<Distribution>> {
  const { customer } = order;
  const { customerCode = '', customerKdvCode: kdvCode } = customer ?? {};
  const [known, own, lines] = await Promise.all([
    billTosOf(customerCode),
    kdvCode
      ? ifNotRefused(
          options(
            api.address_changeDistributionAddressByCodend_POST,
            { kdvCode, orgId: '' },
            { ok: [0], key: 'id', name: 'address' },
          ),
        )
      : undefined,
    Promise.all(order.lines.map(pricedFor(kdvCode))),
  ]);
  if (!own?.length) return { ...known, address: known.addresses[0], lines };
  const [first] = own;
  const address = first?.regionStatus === 'A' ? first : undefined;
  return { ...known, addresses: own, address, lines };
}

/** A new order, or one that was saved before. */
export async function beginDistribution(salesOrderId?: Id): Promise<Distribution> {
  const order = await blank();
  if (!salesOrderId) return order;
  const { salesOrder: saved } = await dms('toNormalOrderEdit', { salesOrderId }, { as });
  const { customerCode, customerName, legalPerson } = saved;
  // The order says for all its lines from where they leave.
  const from = { wmrWarehouse: saved.warehouseId, warehouseName: saved.warehouseName };
  const lineOf = async (item: SavedSaleLine): Promise<Line> => {
    const line = await savedLine(item, as);
    return { ...line, stock: { ...line.stock, ...from } };
  };
  const [known, lines] = await Promise.all([
    billTosOf(customerCode),
    Promise.all<Line>((saved.salesOrderItem ?? []).map(lineOf)),
  ]);
  return {
    ...order,
    ...known,
    id: saved.id,
    customer: { customerCode, customerName, legalPerson },
    address: byKey(known.addresses, saved.addressId),
    mode: byKey(order.offers.modes, saved.deliveryMode),
    billFrom: optionFor(saved.billFromId, saved.billFromName),
    seller: optionFor(saved.sellerCode, saved.sellerName),
    kind: byKey(distributionKinds, saved.retailType),
    remark: saved.message ?? '',
    lines,
  };
}

/** Here it doesn't matter whose the stock is. */
const ownerless = stockFields.filter(field => !/owner/i.test(field));

export async function pickDistributionGoods({ customer, lines }: Distribution, instead?: Line) {
  if (!customer) throw new ShownError('请先选择客户信息');
  const picked = await pickStock({ defaultUrl: sets, kdvCode: customer.customerKdvCode }, lines);
  if (!picked) return undefined;
  const { row: stock, price: standardPrice } = picked;
  const line = { quantity: 1, price: `${stock.xsjg ?? ''}`, stock, standardPrice };
  return takeStock<Line>(lines, { ...line, itemId: instead?.itemId }, instead, ownerless);
}

/** Who takes part in the shared warehouse sells from nowhere else. */
export const onlyShared: Check<Distribution> = [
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

const itemOf = (line: Line) => ({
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
        salesOrderItem: order.lines.map(itemOf),
      },
      userAccount: session().kdvCode,
      status: 'submitted',
      _loading: true,
      _ignoreToast: true,
      _popup: true,
    },
    { as },
  );
