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

export interface OfferOrder extends Order<OfferLine>, MakerOrderFields {
  balance: Balance;
  /** The last day of the offer. */
  latest: string;
}

/** The offer's products in the selected quantities. */
const toLines = ({ detail, detailList = [] }: ZoneDetail, quantities: Map<string, number>) =>
  detailList.map(
    (offered): OfferLine => ({
      id: offered.id,
      productId: offered.baseProductInfo.id,
      name: offered.baseProductInfo.b2bName ?? '',
      price: Number(offered.billPrice),
      quantity: quantities.get(`${offered.id}`) ?? 0,
      loadVolume: offered.loadVolume,
      orgCode: detail.fwOrgCode,
      offered,
    }),
  );

/** The lines at current prices, for all kinds of offers. */
export const withCurrentPrices = <Line extends OrderLine>(
  lines: Line[],
  { detailList }: ZoneDetail,
) => ({
  lines: currentLines(
    lines,
    detailList?.map(({ id, billPrice }) => ({ id, price: billPrice })),
  ),
});

/** Loads the delivery methods for an offer's goods. `orderType`: "5" for packages, "6" for single products. */
export const offerMethods =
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
  loadMethods: ReturnType<typeof offerMethods>,
  quantities: Map<string, number>,
): Promise<LoadedOrder<OfferOrder>> {
  const { orgId, matklId } = content;
  const lines = toLines(content, quantities);
  const isShared = content.shareFlag === 'Y';
  const lists = makerLists(content);
  const [needsRemark, keepers, stores, consignor, methods] = await Promise.all([
    ifNotRefused(loadNeedsRemark(orgId)),
    loadKeepers(lists.address?.[0]),
    ifNotRefused(loadSalesStores({ orgId, matklId })),
    isShared ? loadOwner(lines[0]?.offered.baseProductInfo.matklCode) : '',
    loadMethods({ orgId, lines }),
  ]);
  return {
    orgId,
    matklId,
    lines,
    methods,
    shared: isShared,
    consignor,
    lists: { ...lists, keeper: keepers, store: stores },
    needsRemark,
    balance: content.balanceDTO ?? {},
    latest: content.maxDate ?? '',
    useRebate: true,
  };
}
