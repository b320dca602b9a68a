import { MainApiClient as api, ask, type Option, optionFor, options } from '../../api';
import type { Id } from '../../api/records/common';
import type { SiteDemand, SiteReport } from '../../api/records/siteReports';
import {
  dayOf,
  ifNotRefused,
  joined,
  type Regions,
  regionsIn,
  roundToCents,
  sum,
} from '../../ComponentLibrary';
import { byKey, getMsgInfoNew } from '../../core/CommonUtils';
import { session } from '../../core/store';

export const demandTotals = (demands: SiteDemand[] = []) => ({
  pieces: sum(demands, ({ expectNum }) => expectNum),
  amount: roundToCents(
    sum(demands, ({ expectNum, expectPrice }) => Number(expectNum) * Number(expectPrice)),
  ),
});

/** The types of products that can be reported, and that the dealer sells. */
export async function loadProductTypes(): Promise<Option[]> {
  const reportableTypes: { id: Id; code: Id; matklName: string; unit: string }[] = JSON.parse(
    getMsgInfoNew('TS0260')?.msgDesc || '[]',
  );
  const soldTypeIds = new Set(
    (await options(api.comm_queryMatklnd_GET)).map(({ desc }) => `${desc}`),
  );
  return reportableTypes
    .filter(({ id }) => soldTypeIds.has(`${id}`))
    .map(({ matklName: name, code: key, ...type }) => ({ ...type, key, name }));
}

export interface SiteReportForm {
  id?: Id;
  orderName: string;
  kind?: Option;
  subKind?: Option;
  crosses: boolean;
  regions: Regions;
  street: string;
  contact: string;
  phone: string;
  demands: SiteDemand[];
  day: string;
  isBid: boolean;
  isImage: boolean;
  marketer?: Option;
  linkPerson: string;
  tel: string;
  remark: string;
}

const isTrue = (flag?: string) => flag === 'T';
const toFlag = (flag: boolean) => (flag ? 'T' : 'F');

export const loadMarketers = async () => {
  const list = (await ask(api.engineeringReport_getCustMarketerListnd_GET)) ?? [];
  return list.map(({ id, account, concact, orgName }) => ({
    key: account,
    name: joined(' ', joined('-', concact, account), orgName),
    id,
  }));
};

export const loadSiteReport = (id: Id) =>
  ask(api.engineeringReport_getEngineeringReportInfond_GET, { engineeringReportId: id });

async function loadOwnContact(): Promise<SiteReport> {
  const person = await ifNotRefused(ask(api.engineeringReport_getCustLegalPersonnd_GET));
  return { linkPerson: person?.legalPerson, tel: person?.telephone };
}

/** Values of the form: from a draft, or for a new report with the dealer's legal person. */
export async function loadSiteReportForm(id?: Id): Promise<SiteReportForm> {
  const [marketerOptions, record]: [Option[] | undefined, SiteReport] = await Promise.all([
    // Without them, the draft would lose its salesperson when it is saved again.
    id ? loadMarketers() : undefined,
    id ? loadSiteReport(id) : loadOwnContact(),
  ]);
  return {
    id,
    orderName: record.orderName ?? '',
    kind: optionFor(record.channelType, record.channelTypeName),
    subKind: optionFor(record.channel2Type, record.channel2TypeName),
    crosses: isTrue(record.isCrossMarket),
    regions: regionsIn(record),
    street: record.addressAll ?? '',
    contact: record.contacts ?? '',
    phone: record.tele ?? '',
    demands: record.matklList ?? [],
    day: dayOf(record.expectTime),
    isBid: isTrue(record.isBid),
    isImage: isTrue(record.isImage),
    marketer: byKey(marketerOptions, record.marketerId, 'id'),
    linkPerson: record.linkPerson ?? '',
    tel: record.tel ?? '',
    remark: record.mem ?? '',
  };
}

/** Saves the report as a draft, or submits it. */
export function saveSiteReport(report: SiteReportForm, isFinal: boolean) {
  const { customerCode, customerName } = session().customer ?? {};
  return ask(api.engineeringReport_saveOrSendPWXEngineeringReportnd_POST, {
    id: report.id ?? '',
    orderName: report.orderName,
    channelType: report.kind?.key,
    channel2Type: report.subKind?.key,
    isCrossMarket: toFlag(report.crosses),
    regionId: report.regions.town?.key,
    addressAll: report.street,
    contacts: report.contact,
    tele: report.phone,
    expectTime: report.day,
    isBid: toFlag(report.isBid),
    isImage: toFlag(report.isImage),
    dealerMDMCode: customerCode,
    dealerName: customerName,
    linkPerson: report.linkPerson,
    tel: report.tel,
    mem: report.remark,
    marketerId: report.marketer?.key,
    matklList: report.demands,
    operatorType: isFinal ? '1' : '0',
  });
}
