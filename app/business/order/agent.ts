import { MainApiClient as api, ask, dms, raw, terminal } from '../../api';
import type { ShippingAddress } from '../../api/records/cart';
import type { Id } from '../../api/records/common';
import { toDealer, toEndUser, toUser } from './checks';
import { keeperChoice, keepersThere } from './keepers';
import type { Address, Order, Store } from './order';
import type { ChoiceOf } from './spec';

/** Where a dealer has an agent's goods sent, and which agent that is. */
export async function dealerAddresses(dealer: { kdvCode?: string; orgId?: Id; matklId?: Id }) {
  const found: { list?: ShippingAddress[]; parentKdvCode?: string } = await ask(
    api.address_changeDistributionAddressByCodend_POST,
    dealer,
    { pick: '' },
  );
  const addresses = (found.list ?? []).map(
    (address): Address => ({
      key: address.id,
      name: address.address,
      orgId: address.orgId,
      regionStatus: address.regionStatus,
      consigneeAddressProvince: address.provinceCode,
      consigneeAddressCity: address.cityCode,
      consigneeAddressCounty: address.areaCode,
    }),
  );
  return { addresses, agent: found.parentKdvCode };
}

/** The stores for which a dealer can sell. */
export async function dealerStores(code?: string): Promise<Store[]> {
  const { data } = await terminal('kdvFxZsyhGetXlShop', { code }, raw);
  return (data ?? []).map((store: Store & { fullName: string }) => ({
    ...store,
    key: store.id ?? store.code,
    name: store.fullName,
  }));
}

/** Where an agent sends its goods from. */
export async function senderOf(kdvCode: string | undefined, orgIds: string): Promise<string> {
  const { code, data } = await dms('findWarehouseRdcAndAddress', { kdvCode, orgIds }, raw);
  return (Number(code) === 0 && data?.warehouseCode) || '';
}

/** Where an agent's goods go: to the dealer, or past it to a customer of one of its stores. */
export const agentChoices = <O extends Order>(): ChoiceOf<O>[] => [
  { kind: 'warehouse', title: '入库仓库', when: order => !toEndUser(order) },
  {
    kind: 'address',
    title: '收货地址',
    when: toDealer,
    follow: order => keepersThere(order) as Promise<Partial<O>>,
  },
  keeperChoice,
  { kind: 'store', title: '销量所属门店', when: toUser },
];

/** How an agent's goods travel, and where orders for them are listed. */
export const fromAgent = {
  arrival: { consignor: 'consignorAddressCode', toUser: '2', toWarehouse: '3' },
  approval: 'confirm',
  list: { name: '渠道订单', route: 'ChannelPurchaseOrder' },
} as const;
