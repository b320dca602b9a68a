import { MainApiClient as api, ask, type Option } from '../../../api';
import type { ActivityOrder } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import type { Balance } from '../../../api/records/orderForms';
import { activitySuppliers } from '../../../business/order/activity';
import {
  consignmentsOf,
  loadDeliveryMethods,
  loadOwner,
} from '../../../business/order/loadDeliveryMethods';
import { loadSalesStores, type MakerOrderFields, makerLists } from '../../../business/order/maker';
import type { LoadedOrder } from '../../../business/order/order';
import { ifNotRefused } from '../../../ComponentLibrary';
import { type OrderInActivity, pickedGoods, updateGoods } from './lines';

export interface Params {
  /** Ids of the claims, joined by commas. Without them, the products are bought directly. */
  userActId?: string;
  /** Ids of the activity's products, and their quantities. */
  prdIds?: string | Id[];
  buyNums?: string | number[];
  /** The activity, with the organisations that supply it. */
  params?: { orgDict?: Parameters<typeof activitySuppliers>[0] };
}

/** An order of an activity's products from the maker. */
export interface SnapUpOrder extends OrderInActivity, MakerOrderFields {
  balance: Balance;
  actCode?: string;
  /** The latest possible delivery date. */
  latest?: string;
}

const loadContent = (
  { userActId, prdIds, buyNums }: Partial<Params>,
  organisation?: Option,
): Promise<ActivityOrder> =>
  userActId
    ? ask(api.marketActivity_actToOrderInitnd_POST, { userActId, _loading: true })
    : ask(api.marketActivity_settlementnd_POST, {
        prdIds: `${prdIds ?? ''}`,
        buyNums: `${buyNums ?? ''}`,
        orgId: organisation?.key,
        _loading: true,
      });

/** The current prices and quantities. Another order may have used a part of the claim. */
export async function reloadGoods(order: OrderInActivity, organisation?: Option) {
  const ids = order.lines.map(({ id }) => id).join(',');
  const buyNums = order.lines.map(({ quantity }) => quantity).join(',');
  const query = order.isClaimed ? { userActId: ids } : { prdIds: ids, buyNums };
  return updateGoods(order, (await loadContent(query, organisation)).activityList);
}

export const loadSnapUpMethods = ({ orgId, lines }: Pick<SnapUpOrder, 'orgId' | 'lines'>) =>
  loadDeliveryMethods({
    orderType: '5',
    items: consignmentsOf(
      lines.map(({ id, activity }) => ({
        productId: id,
        orgId,
        materialGroup: activity.matklCode,
      })),
    ),
  });

/** Everything has to be loaded again if the user selects another organisation. */
export async function loadSnapUp(
  params: Partial<Params>,
  selectedOrganisation?: Option,
): Promise<LoadedOrder<SnapUpOrder>> {
  const organisations = params.userActId ? [] : activitySuppliers(params.params?.orgDict);
  const organisation = selectedOrganisation ?? organisations[0];
  const content = await loadContent(params, organisation);
  const { activityList: list = [], orgId = '' } = content;
  const [first] = list;
  const matklId = first?.matklId ?? '';
  const goods = pickedGoods(list);
  const isShared = content.shareFlag === 'Y';
  const [stores, consignor, methods] = await Promise.all([
    ifNotRefused(loadSalesStores({ orgId, matklId })),
    isShared ? loadOwner(first?.matklCode) : '',
    loadSnapUpMethods({ orgId, lines: goods.lines }),
  ]);
  return {
    ...goods,
    orgId,
    matklId,
    shared: isShared,
    consignor,
    methods,
    isClaimed: !!params.userActId,
    lists: { ...makerLists(content), store: stores, organisation: organisations },
    chosen: { organisation },
    actCode: content.actCode,
    latest: content.maxEndDate,
    balance: content.balanceDTO ?? {},
    useRebate: true,
  };
}
