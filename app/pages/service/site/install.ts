import { type Option, terminal } from '../../../api';
import type { SiteProduct } from '../../../api/records/service';
import type { Receiver } from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { whileBusy } from '../../../core/kit/whileBusy';
import { session } from '../../../core/store';
import type { Appointment } from '../report/appointment';

export interface InstallationLine extends SiteProduct {
  quantity: number;
  way?: Option;
  flashed: Option;
}

export interface Installation extends Receiver {
  group?: Option;
  supplier?: Option;
  code: string;
  lines: InstallationLine[];
  /** The possible ways to install machines. */
  ways: Option[];
  appointment?: Appointment;
}

/** Whether the maker's software is installed on a machine. */
export const softwareOptions: [Option, Option] = [
  { key: 'Y', name: '是' },
  { key: 'N', name: '否' },
];

/** Some suppliers need to know how each machine is installed. */
export const needsInstallWay = ({ supplier }: Installation) => isOne(supplier?.isStock);

/** Some suppliers manage the site themselves. Otherwise it belongs to the dealer. */
const siteOwnerId = ({ supplier }: Installation) =>
  isOne(supplier?.flag) ? supplier?.key : session().customer?.id;

/** Shorter codes are incomplete. */
const minCodeLength = 13;

export async function loadWaitingProducts(
  site: Installation,
): Promise<Pick<Installation, 'lines'>> {
  if (site.code.length < minCodeLength) return { lines: [] };
  const query = { custId: siteOwnerId(site), projectCode: site.code };
  const { data = [] } = await whileBusy(terminal('queryQvzInstall', query, { ok: [0] }));
  const [way] = needsInstallWay(site) ? site.ways : [];
  return { lines: data.map(line => ({ ...line, quantity: 0, way, flashed: softwareOptions[1] })) };
}

export const installedLines = ({ lines }: Installation) =>
  lines.filter(({ quantity }) => quantity > 0);

/** A record for each product, in the format of the maker's service. */
export function installationContent(site: Installation) {
  const { province, city, district, town } = site.regions;
  const { appointment } = site;
  const withInstallWay = needsInstallWay(site);
  return installedLines(site).map(line => ({
    creator: siteOwnerId(site),
    customerName: session().customer?.customerName,
    projectCode: site.code,
    applyCustomerName: site.contact,
    applyCustomerTel: site.phone,
    province: province?.name,
    provinceId: province?.key,
    city: city?.name,
    cityId: city?.key,
    district: district?.name,
    districtId: district?.key,
    town: town?.name,
    townId: town?.key,
    applyAddress: site.street,
    appointmentDateStr: appointment?.day,
    appointmentTimeId: appointment?.slot.siteId,
    appointmentTime: appointment?.slot.name,
    applyProductId: line.productId,
    applyProductModel: line.product,
    applyInstallNum: line.toInstallNum,
    toInstallNum: line.toInstallNum,
    batchTotalNum: line.quantity,
    applyIsRoot: withInstallWay ? line.flashed.key : '',
    applyIsRootText: withInstallWay ? line.flashed.name : '',
    applyInstallWayId: withInstallWay ? line.way?.key : '',
    applyInstallWay: withInstallWay ? line.way?.name : '',
    isEdit: '0',
    remarks: '',
  }));
}
