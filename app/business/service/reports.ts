import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { BoughtProduct } from '../../api/records/service';
import { dayOf } from '../../components/dayOf';
import { type Regions, regionsIn } from '../../components/region/cascade';
import { NavigationService, type Target } from '../../core/NavigationService';

/** What a service provider does with a product: 1 installs it, 2 repairs it. */
export type Service = 1 | 2;

/** A product of a report, as far as it is known where the report begins. */
export interface ReportProduct extends BoughtProduct {
  installRepairType: Service;
  num: number;
}

/** Who wants a visit, for what, and what is known of it. */
export interface ReportParams extends Regions {
  /** Begun from nothing or a customer, from an order, from a purchase, or of a stored draft. */
  type: '1' | '2' | '3' | '4';
  productArr: ReportProduct[];
  userId?: Id;
  userPhone?: string;
  userName?: string;
  userAddress?: string;
  store?: { fullName?: string; kdvCode?: string };
  /** Of the order that it is for. */
  documentNum?: string;
}

/** Has products installed or repaired at an end user's; the form asks for what is still missing. */
export const openServiceReport = (params: ReportParams) =>
  NavigationService.navigate('ReportingAndRepairingAdd2', { ...params });

interface Bought extends Pick<ReportProduct, 'id' | 'model' | 'colour' | 'spart' | 'buyId'> {
  /** "Y", as records of sales have it. */
  installFlag?: string;
  repairFlag?: string;
}

/** A product that somebody has bought: to be installed if it can be, else to be repaired. */
export function boughtProduct(
  { installFlag, repairFlag, ...product }: Bought,
  day?: string,
): ReportProduct {
  const installs = installFlag === 'Y';
  return {
    ...product,
    documentDate: dayOf(day),
    installFlag: installs ? 1 : 0,
    repairFlag: repairFlag === 'Y' ? 1 : 0,
    installRepairType: installs ? 1 : 2,
    num: 1,
  };
}

/** A repair that was reported in part, on the form that completes it. */
export async function repairDraft(id: Id): Promise<Target> {
  const draft = await ask(
    api.reportInstallRepair_queryRepairOrderInfond_GET,
    { reportInstallRepairId: id },
    { ok: [0] },
  );
  const { userPhone, userName, userAddress, userId, productCode, spartName, colour } = draft;
  const product = { id, model: productCode, spart: spartName, colour, repairFlag: 'Y' };
  const params: ReportParams = {
    type: '4',
    userPhone,
    userName,
    userAddress,
    userId,
    ...regionsIn(draft),
    store: { fullName: draft.shopName, kdvCode: draft.shopKdvCode },
    productArr: [boughtProduct(product, draft.buyDate)],
  };
  return { route: 'ReportingAndRepairingAdd2', params: { ...params } };
}
