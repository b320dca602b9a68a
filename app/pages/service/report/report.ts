import type { Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Check, Receiver, ReportProduct, UploadItem } from '../../../ComponentLibrary';
import { momentOf, sum } from '../../../ComponentLibrary';
import type { Appointment } from './appointment';
import { personPayload } from './person';

/** A purchase of the customer, a type of product, or the product in the page's params. */
export interface ChosenProduct extends Partial<ReportProduct> {
  spartName?: string;
  spartCode?: string;
  id2?: Id;
  spartName2?: string;
  spartCode2?: string;
}

/** The chosen product, with key and name for the form. */
type Product = ChosenProduct & Option;

export function productOf(product: ChosenProduct): Product | undefined {
  const name = product.spartName2 ?? product.model;
  // The date is needed because a customer may have bought the same model twice.
  const key = [product.id2, name, product.colour, product.documentDate].join(' ');
  return name ? { ...product, name, key } : undefined;
}

export interface ReportLine {
  service: Option;
  product?: Product;
  quantity: number;
  brands: Option[];
  brand?: Option;
  buyDate?: string;
  /** How to install the product, or what is wrong with it. */
  text?: string;
  proofs: UploadItem[];
  appointment?: Appointment;
  /** Id of the draft that this line completes. */
  draft?: Id;
}

export interface ServiceReport extends Receiver {
  store?: Option;
  storePhone: string;
  lines: ReportLine[];
}

const installation: Option = { key: 1, name: '安装' };
const repair: Option = { key: 2, name: '维修' };
export const services = [installation, repair];

export const serviceOf = (type?: Id) => (Number(type) === 2 ? repair : installation);

export const isInstallation = ({ service }: ReportLine) => service.key === 1;

/** Whether an installation is requested for a product that needs none. */
export const needsNoInstallation = (line: ReportLine) =>
  isInstallation(line) && `${line.product?.installFlag ?? ''}` === '0';

const maxQuantity = 10;

export const tooMany: Check<ServiceReport> = [
  ({ lines }) => sum(lines, ({ quantity }) => quantity) > maxQuantity,
  `单次提报产品数量合计不能超过${maxQuantity}台`,
];

function linePayload(line: ReportLine) {
  const { product = {} as Product, brand, service, appointment, buyDate, proofs } = line;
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
    buyDateStr: momentOf(buyDate),
  };
}

const headPayload = ({ store, storePhone, ...person }: ServiceReport) => ({
  ...personPayload(person),
  shopPhone: storePhone,
  shopId: '',
  shopKdvCode: store?.key,
});

/** Payload for several products, each with its own appointment. */
export const reportOfSeveral = (report: ServiceReport) => ({
  ...headPayload(report),
  productList: report.lines.map(line => ({
    id: line.draft ?? line.product?.id ?? '',
    ...linePayload(line),
    num: line.quantity,
  })),
});

/** Payload for one product, whose fields are at the top level. */
export function reportOfOne(report: ServiceReport) {
  const [line] = report.lines as [ReportLine];
  return {
    ...headPayload(report),
    ...linePayload(line),
    describe: line.text ?? '',
    colour: line.product?.colour,
  };
}
