import type { Balance, ZoneDetail, ZoneLine } from '../../../api/records/orderForms';
import { loadKeepers } from '../../../business/order/keepers';
import {
  consignmentsOf,
  loadDeliveryMethods,
  loadOwner,
} from '../../../business/order/loadDeliveryMethods';
import {
  loadNeedsRemark,
  loadSalesStores,
  type MakerOrderFields,
  makerLists,
} from '../../../business/order/maker';
import type { LoadedOrder, Order, OrderLine } from '../../../business/order/order';
import { currentLines } from '../../../business/order/stopIfChanged';
import { ifNotRefused } from '../../../ComponentLibrary';

export interface OfferLine extends OrderLine {
  offered: ZoneLine;
  orgCode?: string;
}

/** An order from the maker under an offer, before it is placed. */
export interface OfferOrder extends Order<OfferLine>, MakerOrderFields {
  balance: Balance;
  /** Until when it can be ordered. */
  latest: string;
}

/** The offer's products, as many of each as were picked. */
const linesOf = ({ detail, detailList = [] }: ZoneDetail, picked: Map<string, number>) =>
  detailList.map(
    (offered): OfferLine => ({
      id: offered.id,
      productId: offered.baseProductInfo.id,
      name: offered.baseProductInfo.b2bName ?? '',
      price: Number(offered.billPrice),
      quantity: picked.get(`${offered.id}`) ?? 0,
      loadVolume: offered.loadVolume,
      orgCode: detail.fwOrgCode,
      offered,
    }),
  );

/** The lines at the prices of now, whatever kind of zone tells them. */
export const pricedNow = <Line extends OrderLine>(lines: Line[], { detailList }: ZoneDetail) => ({
  lines: currentLines(
    lines,
    detailList?.map(({ id, billPrice }) => ({ id, price: billPrice })),
  ),
});

/** The ways in which an offer's goods can travel, by the kind of order. */
export const offerWays =
  (orderType: '5' | '6') =>
  ({ orgId, lines }: Pick<OfferOrder, 'orgId' | 'lines'>) =>
    loadDeliveryMethods({
      orderType,
      items: consignmentsOf(
        lines.map(({ productId, offered }) => ({
          productId,
          orgId,
          materialGroup: offered.baseProductInfo.matklCode,
        })),
      ),
    });

export async function loadOffer(
  content: ZoneDetail,
  waysOf: ReturnType<typeof offerWays>,
  picked: Map<string, number>,
): Promise<LoadedOrder<OfferOrder>> {
  const { orgId, matklId } = content;
  const lines = linesOf(content, picked);
  const shared = content.shareFlag === 'Y';
  const lists = makerLists(content);
  const [remark, keeper, store, consignor, methods] = await Promise.all([
    ifNotRefused(loadNeedsRemark(orgId)),
    loadKeepers(lists.address?.[0]),
    ifNotRefused(loadSalesStores({ orgId, matklId })),
    shared ? loadOwner(lines[0]?.offered.baseProductInfo.matklCode) : '',
    waysOf({ orgId, lines }),
  ]);
  return {
    orgId,
    matklId,
    lines,
    methods,
    shared,
    consignor,
    lists: { ...lists, keeper, store },
    needsRemark: remark,
    balance: content.balanceDTO ?? {},
    latest: content.maxDate ?? '',
    useRebate: true,
  };
}
