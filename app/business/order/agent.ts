import { MainApiClient as api, ask, baseData, dms, type Option, terminal } from '../../api';
import type { Id } from '../../api/records/common';
import { session } from '../../core/store';
import { toDealer, toEndUser, toUser } from './checks';
import { keeperChoice, reloadKeepers } from './keepers';
import type { Address, CreditedStore, Order } from './order';
import type { OrderChoice } from './spec';

/** The dealer's addresses for an agent's goods, and the code of that agent. */
export async function loadDealerAddresses(dealer: { kdvCode?: string; orgId?: Id; matklId?: Id }) {
  const answer = await ask(api.address_changeDistributionAddressByCodend_POST, dealer);
  const addresses = (answer.list ?? []).map(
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
  return { addresses, agent: answer.parentKdvCode };
}

export async function loadDealerStores(): Promise<CreditedStore[]> {
  const { kdvCode: code } = session().customer ?? {};
  const { data } = await terminal('kdvFxZsyhGetXlShop', { code });
  return (data ?? []).map(store => ({
    ...store,
    key: store.id ?? store.code ?? '',
    name: store.fullName,
  }));
}

/** Code of the warehouse that sends an agent's goods; empty if it can't be loaded. */
export const loadSender = (kdvCode: string | undefined, orgIds: string): Promise<string> =>
  dms('findWarehouseRdcAndAddress', { kdvCode, orgIds }).then(
    ({ data }) => data?.warehouseCode ?? '',
    () => '',
  );

/** The dealer's warehouses for goods from one of an agent's organisations. */
export const loadDealerWarehouses = async (orgId?: Id): Promise<Option[]> =>
  orgId ? baseData('purchaseWarehouses', { orgId: `${orgId}` }) : [];

/** An order of goods that one of an agent's organisations sells. */
export interface SoldByAgent extends Order {
  orgId?: Id;
}

/** Where an agent's goods go: to the dealer, or directly to an end user. */
export const agentChoices = <O extends SoldByAgent>(): OrderChoice<O>[] => [
  {
    kind: 'warehouse',
    title: '入库仓库',
    when: order => !toEndUser(order),
    loadOptions: ({ orgId }) => loadDealerWarehouses(orgId),
  },
  {
    kind: 'address',
    title: '收货地址',
    when: toDealer,
    follow: order => reloadKeepers(order) as Promise<Partial<O>>,
  },
  keeperChoice,
  { kind: 'store', title: '销量所属门店', when: toUser, loadOptions: loadDealerStores },
];

/**
 * What all orders from agents have in common: how the arrival is requested, the approval, and which
 * page lists the orders.
 */
export const fromAgent = {
  arrival: { consignor: 'consignorAddressCode', toUser: '2', toWarehouse: '3' },
  approval: 'confirm',
  list: { name: '渠道订单', route: 'ChannelPurchaseOrder' },
} as const;
