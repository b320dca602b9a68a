import { MainApiClient as api, ask, options } from '../../api';
import type { BillTo, OrderSubmitted, ShippingAddress } from '../../api/records/cart';
import type { Id } from '../../api/records/common';
import type { Field } from '../../components/screen/form/fields';
import { notice } from '../../core/popups/dialogs';
import { isAcceptedCode } from '../../core/request';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { toUser, UserActionNeeded } from './checks';
import { keeperChoice, reloadKeepers } from './keepers';
import { type Address, type CreditedStore, type Lists, type Order, regionCodes } from './order';
import type { OrderChoice, PlacedOrder } from './spec';
import { storeTags } from './tags';

export interface MakerOrderFields {
  /** The organisation that sells the goods, and the material group. */
  orgId: Id;
  matklId: Id;
  /** Whether rebates of earlier orders are deducted. */
  useRebate: boolean;
  /**
   * The customer pays per project, and must name the payment in the remark. Undefined if this
   * couldn't be loaded.
   */
  needsRemark?: boolean;
}

export type SupplierGroup = Pick<MakerOrderFields, 'orgId' | 'matklId'>;

/** The maker writes "无" if a warehouse has no contact. */
const omitNone = (text?: string) => (text === '无' ? undefined : text);

const addressOf = ({ id, address, ...more }: ShippingAddress): Address => ({
  ...more,
  contactPerson: omitNone(more.contactPerson),
  contactPersonTel: omitNone(more.contactPersonTel),
  key: id,
  name: address,
  consigneeAddressProvince: more.provinceCode,
  consigneeAddressCity: more.cityCode,
  consigneeAddressCounty: more.areaCode,
});

interface MakerAddresses {
  billToDTOs?: BillTo[];
  customerAddressDTOs?: ShippingAddress[];
  office?: { code: string; name: string }[];
}

export const makerLists = ({
  billToDTOs = [],
  customerAddressDTOs = [],
  office = [],
}: MakerAddresses): Lists => ({
  billTo: billToDTOs.map(({ id, drawerName }) => ({ key: id, name: drawerName })),
  address: customerAddressDTOs.map(addressOf),
  office: office.map(({ code, name }) => ({ key: code, name })),
});

/** The stores to which sales to end users can be credited. */
export const loadSalesStores = ({ orgId, matklId }: SupplierGroup) =>
  options(api.comm_querySalesShopInfoListnd_GET, { orgId, matklId }, { from: 'list' }) as Promise<
    CreditedStore[]
  >;

export const loadNeedsRemark = async (orgId: Id): Promise<boolean> =>
  !!(await ask(api.engineering_checkIsOneProject_id_orgIdnd_GET, {
    id: `${session().customer?.id}`,
    orgId,
  }));

/**
 * A choice that works for every kind of order, so its `follow` may only change fields that all
 * orders have.
 */
type MakerChoice = Omit<OrderChoice<Order>, 'follow'> & { follow?: typeof reloadKeepers };

export const makerChoices: MakerChoice[] = [
  { kind: 'billTo', title: '开票户头', when: ({ lists }) => lists.billTo },
  {
    kind: 'address',
    title: ({ shared }) => (shared ? '统仓地址' : '仓库地址'),
    follow: reloadKeepers,
  },
  keeperChoice,
  { kind: 'office', title: '澜岳办事处', when: ({ shared }) => shared },
  {
    kind: 'store',
    title: '销量所属门店',
    tags: storeTags,
    when: toUser,
    loadOptions: order => loadSalesStores(order as Order & MakerOrderFields),
  },
];

export const rebateField: Field<MakerOrderFields> = {
  label: '使用返利',
  key: 'useRebate',
  kind: 'switch',
};

/**
 * What all orders to the maker have in common: how arrival and fees are requested, and which page
 * lists the orders.
 */
export const fromMaker = {
  arrival: { consignor: 'goodsType', toUser: '4', toWarehouse: '5' },
  fee: {
    documentSource: '1',
    store: 'code',
    items: ({ lines, orgId }: Order & MakerOrderFields) =>
      lines.map(({ productId, name, quantity }) => ({
        productId,
        zzprdmodel: name,
        qty: quantity,
        orgId,
      })),
  },
  list: { name: '采购订单', route: 'OrderList' },
} as const;

/** The fields that are sent with every order to the maker. */
export function makerFields(order: Order & MakerOrderFields) {
  const { method, chosen, source, labels, addedTown, shared, day } = order;
  const { district, town } = regionCodes(order);
  const ifToUser = <T>(value: T) => (method?.toUser ? value : '');
  const ifEndUser = <T>(value: T) => (method?.endUser ? value : '');
  return {
    orderRebate: order.useRebate ? 'Y' : 'N',
    trans: method?.id,
    haveDeliveryFee: method?.haveDeliveryFee ?? 0,
    orderCode: order.remark,
    billTo: chosen.billTo?.key,
    contact: order.contact,
    mobile: order.phone,
    address1: chosen.address?.key,
    address3: order.street,
    officeId: chosen.office?.key,
    district,
    town: ifToUser(town),
    validTown: method?.shipToCheck && !shared ? addedTown?.key : '',
    arrivalTimeStr: day && `${day} 23:59:59`,
    labelList: ifEndUser(labels.map(({ id }) => id).join(',')),
    sourceId: ifEndUser(source?.id ?? ''),
    gender: ifEndUser(order.gender),
    salesShopInfoId: ifToUser(chosen.store?.code),
    isCountrySubsidy: ifEndUser(order.subsidy),
  };
}

/** The end user's labels as text: offers and activities have no ids for them. */
export const labelTexts = ({ method, labels }: Order) =>
  method?.endUser ? labels.map(({ label }) => label).join(',') : '';

/** Reads the answer to an order. If it contains a number, the order exists, even if it also contains an error. */
export function readPlacedOrder(answer: OrderSubmitted): PlacedOrder {
  const { frontMsg, weCharUrl, serviceFeeCode, code, error, msg, b2berror } = answer;
  const orderCode = answer.b2bOrderCode || answer.orderCode;
  const message = frontMsg?.msgDesc && [frontMsg.tip, frontMsg.msgDesc].filter(Boolean).join('\n');
  if (orderCode || serviceFeeCode || weCharUrl)
    return {
      orderCode: orderCode ?? '',
      feeCode: serviceFeeCode,
      payPage: weCharUrl,
      message,
    };
  if (message) throw new UserActionNeeded(() => notice(message));
  // If the code means success, `msg` is no reason: "操作成功".
  const reason = error || (!(code !== undefined && isAcceptedCode(code)) && msg) || b2berror;
  // Without a number and a reason, it is unknown whether the order exists.
  throw reason ? new ShownError(reason) : new Error('系统异常');
}
