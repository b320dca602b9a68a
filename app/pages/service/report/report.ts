import type { Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Check, Receiver, ReportProduct, UploadItem } from '../../../ComponentLibrary';
import { momentOf, sum } from '../../../ComponentLibrary';
import type { Appointment } from './appointment';
import { personSent } from './person';

/** One of the end user's purchases, a kind of product, or what the report was begun with. */
export interface ChosenProduct extends Partial<ReportProduct> {
  spartName?: string;
  spartCode?: string;
  id2?: Id;
  spartName2?: string;
  spartCode2?: string;
}

/** What is to be installed or repaired: it has a key and a name once it is known. */
type Product = ChosenProduct & Option;

export function productOf(chosen: ChosenProduct): Product | undefined {
  const name = chosen.spartName2 ?? chosen.model;
  // Somebody may have bought two of a model, on two days.
  const key = [chosen.id2, name, chosen.colour, chosen.documentDate].join(' ');
  return name ? { ...chosen, name, key } : undefined;
}

export interface ReportLine {
  service: Option;
  product?: Product;
  quantity: number;
  brands: Option[];
  brand?: Option;
  bought?: string;
  /** How it is installed, or what is wrong with it. */
  text?: string;
  proofs: UploadItem[];
  appointment?: Appointment;
  /** The stored report that it completes. */
  draft?: Id;
}

export interface ServiceReport extends Receiver {
  store?: Option;
  storePhone: string;
  lines: ReportLine[];
}

const installing: Option = { key: 1, name: '安装' };
const repairing: Option = { key: 2, name: '维修' };
export const services = [installing, repairing];

export const serviceOf = (given?: Id) => (Number(given) === 2 ? repairing : installing);

export const installs = ({ service }: ReportLine) => service.key === 1;

/** To be installed, although it works where it is put. */
export const needsNone = (line: ReportLine) =>
  installs(line) && `${line.product?.installFlag ?? ''}` === '0';

const most = 10;

export const tooMany: Check<ServiceReport> = [
  ({ lines }) => sum(lines, ({ quantity }) => quantity) > most,
  `单次提报产品数量合计不能超过${most}台`,
];

function lineSent(line: ReportLine) {
  const { product = {} as Product, brand, service, appointment, bought, proofs } = line;
  return {
    productCode: product.model ?? '',
    logSpartName: product.spart ?? '',
    spartName: product.spartName ?? '',
    spartCode: product.spartCode ?? '',
    spartId: product.id ?? '',
    spartItemName: product.spartName2 ?? '',
    spartItemCode: product.spartCode2 ?? '',
    spartItemId: product.id2 ?? '',
    brandName: brand?.brandName,
    brandCode: brand?.brandCode,
    brandId: brand?.brandId,
    installRepairType: service.key,
    describe: line.text,
    reportRange: appointment?.slot.id,
    reportDateStr: appointment && `${appointment.day} ${appointment.slot.key}`,
    scripUrl: proofs.map(({ path }) => path).join(','),
    buyId: product.buyId ?? '',
    buyDateStr: momentOf(bought),
  };
}

const headSent = ({ store, storePhone, ...person }: ServiceReport) => ({
  ...personSent(person),
  shopPhone: storePhone,
  shopId: '',
  shopKdvCode: store?.key,
});

/** Several products, each with a visit of its own. */
export const reportOfSeveral = (report: ServiceReport) => ({
  ...headSent(report),
  productList: report.lines.map(line => ({
    id: line.draft ?? line.product?.id ?? '',
    ...lineSent(line),
    num: line.quantity,
  })),
});

/** One piece, told at the top level. */
export function reportOfOne(report: ServiceReport) {
  const [line] = report.lines as [ReportLine];
  return {
    ...headSent(report),
    ...lineSent(line),
    describe: line.text ?? '',
    colour: line.product?.colour,
  };
}
