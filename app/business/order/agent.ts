import { MainApiClient as api, ask, baseData, dms, type Option, terminal } from '../../api';
import type { Id } from '../../api/records/common';
import { session } from '../../core/store';
import { toDealer, toEndUser, toUser } from './checks';
import { keeperChoice, keepersThere } from './keepers';
import type { Address, CreditedStore, Order } from './order';
import type { ChoiceOf } from './spec';

/** Where a dealer has an agent's goods sent, and which agent that is. */
export async function dealerAddresses(dealer: { kdvCode?: string; orgId?: Id; matklId?: Id }) {
  const found = await ask(api.address_changeDistributionAddressByCodend_POST, dealer);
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

/** The stores for which the dealer can sell. */
export async function dealerStores(): Promise<CreditedStore[]> {
  const { kdvCode: code } = session().customer ?? {};
  const { data } = await terminal('kdvFxZsyhGetXlShop', { code });
  return (data ?? []).map(store => ({
    ...store,
    key: store.id ?? store.code ?? '',
    name: store.fullName,
  }));
}

/** Where an agent sends its goods from; nowhere when it can't be told. */
export const senderOf = (kdvCode: string | undefined, orgIds: string): Promise<string> =>
  dms('findWarehouseRdcAndAddress', { kdvCode, orgIds }).then(
    ({ data }) => data?.warehouseCode ?? '',
    () => '',
  );

/** Where the dealer can take in what one of an agent's organisations sells. */
export const dealerWarehouses = async (orgId?: Id): Promise<Option[]> =>
  orgId ? baseData('purchaseWarehouses', { orgId: `${orgId}` }) : [];

/** An order from an agent, and by which of its organisations that sells. */
export interface AgentSold extends Order {
  orgId?: Id;
}

/** Where an agent's goods go: to the dealer, or past it to a customer of one of its stores. */
export const agentChoices = <O extends AgentSold>(): ChoiceOf<O>[] => [
  {
    kind: 'warehouse',
    title: '入库仓库',
    when: order => !toEndUser(order),
    ask: ({ orgId }) => dealerWarehouses(orgId),
  },
  {
    kind: 'address',
    title: '收货地址',
    when: toDealer,
    follow: order => keepersThere(order) as Promise<Partial<O>>,
  },
  keeperChoice,
  { kind: 'store', title: '销量所属门店', when: toUser, ask: dealerStores },
];

/** How an agent's goods travel, and where orders for them are listed. */
export const fromAgent = {
  arrival: { consignor: 'consignorAddressCode', toUser: '2', toWarehouse: '3' },
  approval: 'confirm',
  list: { name: '渠道订单', route: 'ChannelPurchaseOrder' },
} as const;
