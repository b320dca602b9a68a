import { MainApiClient as api, ask, dict, options } from '../../../api';
import type { StoredBoothReport } from '../../../api/records/booths';
import type { Id } from '../../../api/records/common';
import { ifNotRefused, mustExist } from '../../../ComponentLibrary';
import { type Booth, type BoothReport, boothReportOf } from './record';

export const organisations = () => options(api.comm_queryOrgnd_GET, { searchKeyWords: '' });

export const planProjects = () =>
  options(api.distributeBoothReport_findPlanProjectNameComboBoxnd_GET);

export const dispatches = () => options(api.distributeBoothReport_finOrderTypeComboBoxnd_GET);

/** Specialty stores get their booths in another way. */
const ordinary = '212400';

export const storesIn = (orgId: Id = '') =>
  options(api.distributeBoothReport_findCustomerShopnd_GET, {
    orgId,
    isSpecialShop: ordinary,
    searchKeyWords: '',
  });

export const groupsIn = (customerShopId: Id, orgId: Id = '') =>
  options(
    api.distributeBoothReport_findMaterialGroupsnd_GET,
    { customerShopId, orgId },
    { from: 'data.0.params' },
  );

export const searchSuppliers = (searchKeyWord: string) =>
  options(api.distributeBoothReport_findSupplierComboBoxnd_GET, { searchKeyWord });

/** The office managers who can approve a report: each booth has its office and its group. */
export const managers = ({ organisation, booths }: BoothReport, searchKeyWords: string) =>
  options(api.distributeBoothReport__findOfficeManagerForAppnd_POST, {
    queryParams: booths.map(({ office, group }) => ({
      orgId: organisation?.key,
      officeId: office?.key,
      materialGroupIds: [group?.key],
      searchKeyWords,
    })),
  });

/** A new booth is for a store that opens, unless the back end knows no such demand. */
async function newBooth(): Promise<Booth> {
  const [demands, [dispatch] = []] = await Promise.all([
    // It can't be chosen later, and no report goes without it.
    dict('boothDemands'),
    ifNotRefused(dispatches()),
  ]);
  return { demand: demands.findLast(({ name }) => name === '新店开业'), dispatch };
}

export const storedReport = async (id?: Id): Promise<StoredBoothReport> =>
  mustExist(await ask(api.distributeBoothReport_findDetailnd_GET, { id }));

/** A report that can be changed, or a new one for the first project. */
export async function loadBoothReport(id?: Id): Promise<BoothReport> {
  const [fresh, stored, [project] = []] = await Promise.all([
    newBooth(),
    id ? storedReport(id) : undefined,
    id ? [] : ifNotRefused(planProjects()),
  ]);
  const report = boothReportOf(stored, fresh);
  return stored ? report : { ...report, project };
}

/** What a store brings with it. */
export async function storeOf({ store }: Booth): Promise<Partial<Booth>> {
  const asked = { customerShopId: store?.key };
  const known = await ask(api.distributeBoothReport_findIsSpecialShopnd_GET, asked);
  return { special: known && { key: known.isSpecialShop, name: known.isSpecialShopText } };
}

/** What is known of a store and its material group; how much it sells may stay unknown. */
export async function groupOf({ store, group }: Booth): Promise<Partial<Booth>> {
  const asked = { customerShopId: store?.key, materialGroupId: group?.key };
  const [detail, scale] = await Promise.all([
    ask(api.distributeBoothReport_findShopDetailnd_GET, asked),
    ask(api.distributeBoothReport_findCustomerShopAnnualSalesScalend_GET, asked).catch(
      () => undefined,
    ),
  ]);
  return {
    ...(detail && {
      office: { key: detail.orgId, name: detail.orgName, detailId: detail.kdvDetailId },
      level: detail.storeLevel ?? '',
      area: detail.shopArea ?? '',
    }),
    // That of another store or group would be wrong here.
    size: scale?.annualSalesScale,
  };
}
