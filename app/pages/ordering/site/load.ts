import type { Id } from '../../../api/records/common';
import type { ZoneLine } from '../../../api/records/orderForms';
import { loadKeepers } from '../../../business/order/keepers';
import { loadOwner, loadSiteMethods } from '../../../business/order/loadDeliveryMethods';
import { loadNeedsRemark, makerLists } from '../../../business/order/maker';
import { goodsTotals, type LoadedOrder } from '../../../business/order/order';
import { dayOf, ifNotRefused } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { homeRegions, loadSiteStores, loadZoneDetail } from '../zone';
import { noInvoice } from './invoice';
import { agreedPiecesLeft, type Params, type SiteOrder, type SiteOrderLine } from './order';

/** A line that was selected on the building site's page. */
interface SelectedLine {
  id: Id;
  counts?: number;
  /** The minimum quantity. It is above 0 if the quantity was selected on that page. */
  minCounts?: number;
}

/** The selected lines, in the order of the building site's products. Without a selection, all lines. */
const toLines = (list: ZoneLine[] = [], selectedLines?: SelectedLine[]): SiteOrderLine[] =>
  list.flatMap(agreed => {
    const { id, baseProductInfo, billPrice, loadVolume } = agreed;
    const selectedLine = byKey(selectedLines, id, 'id');
    if (selectedLines && !selectedLine) return [];
    const quantity = Number(selectedLine?.counts) || 0;
    const isRefused = !!agreed.errorMessage || quantity > agreedPiecesLeft(agreed);
    return {
      id,
      productId: baseProductInfo.id,
      name: baseProductInfo.b2bName ?? baseProductInfo.zzprdmodel ?? '',
      price: Number(billPrice),
      quantity,
      loadVolume,
      agreed,
      // The dealer must be able to remove a line that can't be ordered.
      fixed: Number(selectedLine?.minCounts) > 0 && !isRefused,
    };
  });

type Goods = Pick<SiteOrder, 'lines' | 'orgId' | 'matklId' | 'charged'>;

export async function loadProjectMethods({ lines, orgId, matklId, charged }: Goods) {
  const methods = await loadSiteMethods({ orgId, matklId }, goodsTotals(lines).quantity);
  return methods.map(method => ({ ...method, fee: charged }));
}

export const loadProject = ({ mainId = '' }: Partial<Params>) =>
  loadZoneDetail({ flag: '2', mainId });

export async function loadSiteOrder(params: Partial<Params>): Promise<LoadedOrder<SiteOrder>> {
  const { shopSelected = '[]' } = params;
  const [project] = JSON.parse(shopSelected);
  const projectDetail = await loadProject(params);
  const { detail, orgId, matklId } = projectDetail;
  const isShared = projectDetail.shareFlag === 'Y';
  const lines = toLines(projectDetail.detailList, project?.epInfoDetail);
  const group = { orgId, matklId, charged: `${detail.distributionFlag ?? 0}` === '0' };
  const lists = makerLists(projectDetail);
  const [firstAddress] = lists.address ?? [];
  const endDate = dayOf(detail.endDate);

  const [methods, keepers, consignor, needsRemark, stores] = await Promise.all([
    loadProjectMethods({ ...group, lines }),
    loadKeepers(firstAddress),
    isShared && lines[0] ? loadOwner(lines[0].agreed.baseProductInfo.matklCode) : '',
    ifNotRefused(loadNeedsRemark(project?.orgId ?? orgId)),
    ifNotRefused(loadSiteStores(group)),
  ]);
  return {
    ...group,
    projectId: detail.id,
    lines,
    lists: {
      ...lists,
      office: isShared ? lists.office : undefined,
      keeper: keepers,
      store: stores,
    },
    chosen: {
      address: firstAddress?.regionStatus === 'A' ? firstAddress : undefined,
      store: undefined,
    },
    methods,
    shared: isShared,
    consignor,
    regions: homeRegions(projectDetail),
    needsRemark,
    balance: projectDetail.balanceDTO ?? {},
    endDate,
    latest: endDate,
    hasRebate: projectDetail.tradeType === '01',
    useRebate: projectDetail.tradeType === '01',
    invoice: noInvoice,
  };
}
