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
  /** How machines can be installed. */
  ways: Option[];
  appointment?: Appointment;
}

/** Whether the maker's software goes onto a machine. */
export const flashes: [Option, Option] = [
  { key: 'Y', name: '是' },
  { key: 'N', name: '否' },
];

/** Some suppliers want to know how each machine is installed. */
export const asksHow = ({ supplier }: Installation) => isOne(supplier?.isStock);

/** Some suppliers have the site in their own books; it is the dealer's otherwise. */
const holderOf = ({ supplier }: Installation) =>
  isOne(supplier?.flag) ? supplier?.key : session().customer?.id;

/** Shorter ones are not complete yet. */
const shortest = 13;

export async function waitingFor(site: Installation): Promise<Pick<Installation, 'lines'>> {
  if (site.code.length < shortest) return { lines: [] };
  const asked = { custId: holderOf(site), projectCode: site.code };
  const { data = [] } = await whileBusy(terminal('queryQvzInstall', asked, { ok: [0] }));
  const [way] = asksHow(site) ? site.ways : [];
  return { lines: data.map(line => ({ ...line, quantity: 0, way, flashed: flashes[1] })) };
}

export const installedLines = ({ lines }: Installation) =>
  lines.filter(({ quantity }) => quantity > 0);

/** A record for each product, as the maker's service takes them. */
export function installationContent(site: Installation) {
  const { province, city, district, town } = site.regions;
  const { appointment } = site;
  const how = asksHow(site);
  return installedLines(site).map(line => ({
    creator: holderOf(site),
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
    applyIsRoot: how ? line.flashed.key : '',
    applyIsRootText: how ? line.flashed.name : '',
    applyInstallWayId: how ? line.way?.key : '',
    applyInstallWay: how ? line.way?.name : '',
    isEdit: '0',
    remarks: '',
  }));
}
