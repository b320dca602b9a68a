import { MainApiClient as api, ask, dict, options } from '../../../api';
import type { StoredBoothReport } from '../../../api/records/booths';
import type { Id } from '../../../api/records/common';
import { ifNotRefused, mustExist } from '../../../ComponentLibrary';
import { type Booth, type BoothReport, boothReportOf } from './record';

export const loadOrganisations = () => options(api.comm_queryOrgnd_GET, { searchKeyWords: '' });

export const loadPlanProjects = () =>
  options(api.distributeBoothReport_findPlanProjectNameComboBoxnd_GET);

export const loadDispatchTypes = () =>
  options(api.distributeBoothReport_finOrderTypeComboBoxnd_GET);

/** Excludes specialty stores, which get their booths in another way. */
const ordinaryStores = '212400';

export const loadStoresIn = (orgId: Id = '') =>
  options(api.distributeBoothReport_findCustomerShopnd_GET, {
    orgId,
    isSpecialShop: ordinaryStores,
    searchKeyWords: '',
  });

export const loadGroupsIn = (customerShopId: Id, orgId: Id = '') =>
  options(
    api.distributeBoothReport_findMaterialGroupsnd_GET,
    { customerShopId, orgId },
    { from: 'data.0.params' },
  );

export const searchSuppliers = (searchKeyWord: string) =>
  options(api.distributeBoothReport_findSupplierComboBoxnd_GET, { searchKeyWord });

/** Office managers who can approve a report, by the office and material group of each booth. */
export const loadManagers = ({ organisation, booths }: BoothReport, searchKeyWords: string) =>
  options(api.distributeBoothReport__findOfficeManagerForAppnd_POST, {
    queryParams: booths.map(({ office, group }) => ({
      orgId: organisation?.key,
      officeId: office?.key,
      materialGroupIds: `${group?.key ?? ''}`,
      searchKeyWords,
    })),
  });

/** A new booth is for a newly opened store, if the back end offers that type of demand. */
async function newBooth(): Promise<Booth> {
  const [demands, [dispatch] = []] = await Promise.all([
    // Every report needs a type of demand, but the form has no field for it.
    dict('boothDemands'),
    ifNotRefused(loadDispatchTypes()),
  ]);
  return { demand: demands.findLast(({ name }) => name === '新店开业'), dispatch };
}

export const loadStoredReport = async (id?: Id): Promise<StoredBoothReport> =>
  mustExist(await ask(api.distributeBoothReport_findDetailnd_GET, { id }));

/** Form values of a stored report, or of a new one for the first project. */
export async function loadBoothReport(id?: Id): Promise<BoothReport> {
  const [blankBooth, storedReport, [project] = []] = await Promise.all([
    newBooth(),
    id ? loadStoredReport(id) : undefined,
    id ? [] : ifNotRefused(loadPlanProjects()),
  ]);
  const report = boothReportOf(storedReport, blankBooth);
  return storedReport ? report : { ...report, project };
}

/** Loads whether the store is a specialty store. */
export async function loadStoreFacts({ store }: Booth): Promise<Partial<Booth>> {
  const query = { customerShopId: store?.key };
  const answer = await ask(api.distributeBoothReport_findIsSpecialShopnd_GET, query);
  return { special: answer && { key: answer.isSpecialShop, name: answer.isSpecialShopText } };
}

/** Loads what follows from the store and its material group. Only the sales scale may be missing. */
export async function loadGroupFacts({ store, group }: Booth): Promise<Partial<Booth>> {
  const query = { customerShopId: store?.key, materialGroupId: group?.key };
  const [detail, scale] = await Promise.all([
    ask(api.distributeBoothReport_findShopDetailnd_GET, query),
    ask(api.distributeBoothReport_findCustomerShopAnnualSalesScalend_GET, query).catch(
      () => undefined,
    ),
  ]);
  return {
    ...(detail && {
      office: { key: detail.orgId, name: detail.orgName, detailId: detail.kdvDetailId },
      level: detail.storeLevel ?? '',
      area: detail.shopArea ?? '',
    }),
    // Also set if it is undefined, to remove the value of the previous group.
    size: scale?.annualSalesScale,
  };
}
