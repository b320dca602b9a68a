import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { BoughtProduct } from '../../api/records/service';
import { dayOf } from '../../components/dayOf';
import { type Regions, regionsIn } from '../../components/region/cascade';
import { NavigationService, type Target } from '../../core/NavigationService';

/** 1: installation, 2: repair. */
export type Service = 1 | 2;

/** A product that needs a service. The form asks for what is still missing. */
export interface ReportProduct extends BoughtProduct {
  installRepairType: Service;
  num: number;
}

/** Params of the form that requests a service. */
export interface ReportParams extends Regions {
  /** 1: new or for a customer, 2: from an order, 3: from a purchase, 4: a saved draft. */
  type: '1' | '2' | '3' | '4';
  productArr: ReportProduct[];
  userId?: Id;
  userPhone?: string;
  userName?: string;
  userAddress?: string;
  store?: { fullName?: string; kdvCode?: string };
  /** Number of the order. */
  documentNum?: string;
}

/** Opens the form that requests the installation or repair of products in a customer's home. */
export const openServiceReport = (params: ReportParams) =>
  NavigationService.navigate('ReportingAndRepairingAdd2', { ...params });

interface Bought extends Pick<ReportProduct, 'id' | 'model' | 'colour' | 'spart' | 'buyId'> {
  /** "Y" if the product can be installed, as in sales records. */
  installFlag?: string;
  repairFlag?: string;
}

/** A bought product, which is to be installed if possible, otherwise repaired. */
export function boughtProduct(
  { installFlag, repairFlag, ...product }: Bought,
  day?: string,
): ReportProduct {
  const canBeInstalled = installFlag === 'Y';
  return {
    ...product,
    documentDate: dayOf(day),
    installFlag: canBeInstalled ? 1 : 0,
    repairFlag: repairFlag === 'Y' ? 1 : 0,
    installRepairType: canBeInstalled ? 1 : 2,
    num: 1,
  };
}

/** The form that completes a repair request, of which only a part was saved. */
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
