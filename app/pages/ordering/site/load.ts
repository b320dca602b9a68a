import type { Id } from '../../../api/records/common';
import type { ZoneLine } from '../../../api/records/orderForms';
import { loadKeepers } from '../../../business/order/keepers';
import { loadOwner, loadSiteMethods } from '../../../business/order/loadDeliveryMethods';
import { loadNeedsRemark, makerLists } from '../../../business/order/maker';
import { goodsTotals, type LoadedOrder } from '../../../business/order/order';
import { dayOf, ifNotRefused } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { homeOf, siteStores, zoneDetail } from '../zone';
import { noInvoice } from './invoice';
import type { Params, SiteOrder, SiteOrderLine } from './order';

/** A line as the project's page hands it over. */
interface HandedLine {
  id: Id;
  counts?: number;
  /** How many it must be at least: more than none where it was picked there. */
  minCounts?: number;
}

/** The lines that were handed over, in the project's order; all where none are named. */
const linesOf = (list: ZoneLine[] = [], handed?: HandedLine[]): SiteOrderLine[] =>
  list.flatMap(agreed => {
    const { id, baseProductInfo, billPrice, loadVolume } = agreed;
    const picked = byKey(handed, id, 'id');
    if (handed && !picked) return [];
    return {
      id,
      productId: baseProductInfo.id,
      name: baseProductInfo.b2bName ?? baseProductInfo.zzprdmodel ?? '',
      price: Number(billPrice),
      quantity: Number(picked?.counts) || 0,
      loadVolume,
      agreed,
      fixed: Number(picked?.minCounts) > 0,
    };
  });

type Goods = Pick<SiteOrder, 'lines' | 'orgId' | 'matklId' | 'charged'>;

export async function methodsFor({ lines, orgId, matklId, charged }: Goods) {
  const methods = await loadSiteMethods({ orgId, matklId }, goodsTotals(lines).quantity);
  return methods.map(method => ({ ...method, fee: charged }));
}

export const agreedSite = ({ mainId = '' }: Partial<Params>) => zoneDetail({ flag: '2', mainId });

export async function loadSiteOrder(params: Partial<Params>): Promise<LoadedOrder<SiteOrder>> {
  const { shopSelected = '[]' } = params;
  const [project] = JSON.parse(shopSelected);
  const found = await agreedSite(params);
  const { detail, orgId, matklId } = found;
  const shared = found.shareFlag === 'Y';
  const lines = linesOf(found.detailList, project?.epInfoDetail);
  const group = { orgId, matklId, charged: `${detail.distributionFlag ?? 0}` === '0' };
  const lists = makerLists(found);
  const [usual] = lists.address ?? [];
  const endDate = dayOf(detail.endDate);

  const [methods, keeper, consignor, remark, store] = await Promise.all([
    methodsFor({ ...group, lines }),
    loadKeepers(usual),
    shared && lines[0] ? loadOwner(lines[0].agreed.baseProductInfo.matklCode) : '',
    ifNotRefused(loadNeedsRemark(project?.orgId ?? orgId)),
    ifNotRefused(siteStores(group)),
  ]);
  return {
    ...group,
    projectId: detail.id,
    lines,
    lists: { ...lists, office: shared ? lists.office : undefined, keeper, store },
    chosen: { address: usual?.regionStatus === 'A' ? usual : undefined, store: undefined },
    methods,
    shared,
    consignor,
    regions: homeOf(found),
    needsRemark: remark,
    balance: found.balanceDTO ?? {},
    endDate,
    latest: endDate,
    hasRebate: found.tradeType === '01',
    useRebate: found.tradeType === '01',
    invoice: noInvoice,
  };
}
