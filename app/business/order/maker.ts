import { MainApiClient as api, ask, options } from '../../api';
import type { BillTo, OrderSubmitted, ShippingAddress } from '../../api/records/cart';
import type { Id } from '../../api/records/common';
import type { Field } from '../../components/screen/form/fields';
import { notice } from '../../core/popups/dialogs';
import { isAcceptedCode } from '../../core/request';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { toUser, UserActionNeeded } from './checks';
import { keeperChoice, keepersThere } from './keepers';
import { type Address, type CreditedStore, codesOf, type Lists, type Order } from './order';
import type { ChoiceOf, Placed } from './spec';
import { storeTags } from './tags';

/** What every order to the maker has, whatever is ordered. */
export interface ToMaker {
  /** The organisation that sells, and the material group. */
  orgId: Id;
  matklId: Id;
  /** Rebates of former orders are set off. */
  useRebate: boolean;
  /** The customer pays project by project, and names the payment in the remark; unknown where nobody told. */
  needsRemark?: boolean;
}

export type SupplierGroup = Pick<ToMaker, 'orgId' | 'matklId'>;

/** Where nobody takes the goods in, the maker writes "无". */
const known = (text?: string) => (text === '无' ? undefined : text);

const addressOf = ({ id, address, ...more }: ShippingAddress): Address => ({
  ...more,
  contactPerson: known(more.contactPerson),
  contactPersonTel: known(more.contactPersonTel),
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

/** What the dealer can choose from, as the maker's answers offer it. */
export const makerLists = ({
  billToDTOs = [],
  customerAddressDTOs = [],
  office = [],
}: MakerAddresses): Lists => ({
  billTo: billToDTOs.map(({ id, drawerName }) => ({ key: id, name: drawerName })),
  address: customerAddressDTOs.map(addressOf),
  office: office.map(({ code, name }) => ({ key: code, name })),
});

/** Only what goes to end users counts for one of them. */
export const salesStores = ({ orgId, matklId }: SupplierGroup) =>
  options(api.comm_querySalesShopInfoListnd_GET, { orgId, matklId }, { from: 'list' }) as Promise<
    CreditedStore[]
  >;

export const needsRemark = async (orgId: Id): Promise<boolean> =>
  !!(await ask(api.engineering_checkIsOneProject_id_orgIdnd_GET, {
    id: `${session().customer?.id}`,
    orgId,
  }));

/** What follows from them is the same for every order. */
type MakerChoice = Omit<ChoiceOf<Order>, 'follow'> & { follow?: typeof keepersThere };

export const makerChoices: MakerChoice[] = [
  { kind: 'billTo', title: '开票户头', when: ({ lists }) => lists.billTo },
  {
    kind: 'address',
    title: ({ shared }) => (shared ? '统仓地址' : '仓库地址'),
    follow: keepersThere,
  },
  keeperChoice,
  { kind: 'office', title: '澜岳办事处', when: ({ shared }) => shared },
  {
    kind: 'store',
    title: '销量所属门店',
    tags: storeTags,
    when: toUser,
    ask: order => salesStores(order as Order & ToMaker),
  },
];

export const rebateField: Field<ToMaker> = { label: '使用返利', key: 'useRebate', kind: 'switch' };

/** How the maker's goods travel, and where orders for them are listed. */
export const fromMaker = {
  arrival: { consignor: 'goodsType', toUser: '4', toWarehouse: '5' },
  fee: {
    documentSource: '1',
    store: 'code',
    items: ({ lines, orgId }: Order & ToMaker) =>
      lines.map(({ productId, name, quantity }) => ({
        productId,
        zzprdmodel: name,
        qty: quantity,
        orgId,
      })),
  },
  list: { name: '采购订单', route: 'OrderList' },
} as const;

/** What the maker is told of every order. */
export function makerFields(order: Order & ToMaker) {
  const { method, chosen, source, labels, mended, shared, day } = order;
  const { district, town } = codesOf(order);
  const brought = <T>(value: T) => (method?.toUser ? value : '');
  const ofUser = <T>(value: T) => (method?.endUser ? value : '');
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
    town: brought(town),
    validTown: method?.shipToCheck && !shared ? mended?.key : '',
    arrivalTimeStr: day && `${day} 23:59:59`,
    labelList: ofUser(labels.map(({ id }) => id).join(',')),
    sourceId: ofUser(source?.id ?? ''),
    gender: ofUser(order.gender),
    salesShopInfoId: brought(chosen.store?.code),
    isCountrySubsidy: ofUser(order.subsidy),
  };
}

/** What kinds of customer the end user is, in words: offers and activities know no ids for them. */
export const labelTexts = ({ method, labels }: Order) =>
  method?.endUser ? labels.map(({ label }) => label).join(',') : '';

/** What came of an order: if the answer has a number, the order exists, whatever else it says. */
export function placedIn(answer: OrderSubmitted): Placed {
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
  // With a code that accepts, the message is no reason: "操作成功".
  const reason = error || (!(code !== undefined && isAcceptedCode(code)) && msg) || b2berror;
  // With neither a number nor a reason, nobody knows whether the order exists.
  throw reason ? new ShownError(reason) : new Error('系统异常');
}
