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
import { type InActivity, pickedGoods, renewedIn } from './lines';

export interface Params {
  /** What was claimed, joined by ","; without it the products are bought at once. */
  userActId?: string;
  /** The activity's products, and how many of each. */
  prdIds?: string | Id[];
  buyNums?: string | number[];
  /** The activity, with the organisations that supply it. */
  params?: { orgDict?: Parameters<typeof activitySuppliers>[0] };
}

/** An order of an activity's products from the maker, before it is placed. */
export interface SnapUpOrder extends InActivity, MakerOrderFields {
  balance: Balance;
  actCode?: string;
  /** Until when it is to be delivered. */
  latest?: string;
}

const contentOf = (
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

/** The order as it stands by now; another may have used up some of what was claimed. */
export async function activityNow(order: InActivity, organisation?: Option) {
  const ids = order.lines.map(({ id }) => id).join(',');
  const buyNums = order.lines.map(({ quantity }) => quantity).join(',');
  const asked = order.isClaimed ? { userActId: ids } : { prdIds: ids, buyNums };
  return renewedIn(order, (await contentOf(asked, organisation)).activityList);
}

/** The ways in which an activity's goods can travel. */
export const snapUpWays = ({ orgId, lines }: Pick<SnapUpOrder, 'orgId' | 'lines'>) =>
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

/** All of it is another for another organisation. */
export async function loadSnapUp(
  params: Partial<Params>,
  chosen?: Option,
): Promise<LoadedOrder<SnapUpOrder>> {
  const organisations = params.userActId ? [] : activitySuppliers(params.params?.orgDict);
  const organisation = chosen ?? organisations[0];
  const content = await contentOf(params, organisation);
  const { activityList: list = [], orgId = '' } = content;
  const [first] = list;
  const matklId = first?.matklId ?? '';
  const goods = pickedGoods(list);
  const shared = content.shareFlag === 'Y';
  const [store, consignor, methods] = await Promise.all([
    ifNotRefused(loadSalesStores({ orgId, matklId })),
    shared ? loadOwner(first?.matklCode) : '',
    snapUpWays({ orgId, lines: goods.lines }),
  ]);
  return {
    ...goods,
    orgId,
    matklId,
    shared,
    consignor,
    methods,
    isClaimed: !!params.userActId,
    lists: { ...makerLists(content), store, organisation: organisations },
    chosen: { organisation },
    actCode: content.actCode,
    latest: content.maxEndDate,
    balance: content.balanceDTO ?? {},
    useRebate: true,
  };
}
