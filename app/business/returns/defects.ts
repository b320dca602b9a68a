import { MainApiClient as api, ask, type Option, options, optionsOf } from '../../api';
import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import { isBlank } from '../../components/screen/check';
import type { ProductRowProps } from '../../components/screen/ProductRow';
import { beforeChange } from '../../core/outcome';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';

/** One damaged machine. With an appraisal its code is chosen from that; else it is typed. */
export interface DefectMachineEntry {
  crmIdentificationCode?: string;
  identificationDate?: string;
  machineCodeList?: Option[];
  machineCodeObj?: Option;
  /** What the chosen code begins with, where that isn't the material of the line. */
  selectMaterialCode?: string;
  machineCode?: string;
  /** The typed code has not been confirmed. */
  noMachineCode?: boolean;
  returnTypeObj?: Option;
  remark?: string;
  /** "true": it has been given back before, and somebody must say why it is again. */
  manyTimesReturn?: string;
  duplicateRecord?: unknown;
  duplicateCause?: string;
}

/** One product with the machines of it that go back. */
export interface DefectProductLine extends StockRow {
  organizationCode?: Id;
  MachineList?: DefectMachineEntry[];
  num?: number;
}

/** A line of an order, and those of its pieces that have come back damaged. */
export interface DefectItem {
  goods: ProductRowProps;
  /** What one of the pieces is, before its machine is known. */
  of: DefectProductLine;
  price: number;
  /** Where it is taken in. */
  warehouseId?: Id;
  /** Pieces that can still come back, and that do. */
  rest: number;
  num: number;
  units: DefectProductLine[];
}

/** An application to give damaged machines back to the maker. */
export interface Defect {
  parties: Option[];
  organisations: Option[];
  pickUps: Option[];
  groups: Option[];
  /** Refused ones are asked for again when one is to be chosen. */
  offices?: Option[];
  addresses?: Option[];
  /** Who gets the invoice. */
  party?: Option;
  /** Its key is its code; the id stands beside it. */
  organisation?: Option;
  office?: Option;
  group?: Option;
  address?: Option;
  contact: string;
  phone: string;
  pickUp?: Option;
  /** Whether the machines come with an appraisal: 1 or 0. */
  appraised: Option;
  lines: DefectProductLine[];
  /** In place of the lines, where the machines belong to an order; and its number. */
  items?: DefectItem[];
  orderNum?: string;
}

export const appraisals: [Option, Option] = [
  { key: 1, name: '有' },
  { key: 0, name: '无' },
];

/** What every application begins with, and by whom it is made. */
export async function submissionInit() {
  const answer = await ask(api.defectiveProduct_submissionInitnd_GET);
  const { customerName, proposerName, proposerTel } = answer.defectiveProductModel ?? {};
  return {
    fileFlag: answer.uuid,
    customerName: `${customerName ?? ''}`,
    contact: `${proposerName ?? ''}`,
    phone: `${proposerTel ?? ''}`,
    parties: optionsOf(answer, { from: 'custList', key: 'mdmCode', name: 'fullName' }),
    organisations: optionsOf(answer, {
      from: 'orgList',
      key: 'organizationCode',
      name: 'organizationName',
    }),
    pickUps: optionsOf(answer, { from: 'edtList', key: 'propertyValue', name: 'propertyName' }),
  };
}

/** Names by their codes: without any, there are none to choose from. */
const listed = async (asked: Promise<unknown>) => optionsOf((await asked) ?? {});

const loginType = 'CS';

/** The product families of an organisation. */
export const defectGroups = (organisation?: Option) =>
  listed(api.defectiveProduct_setMaterialCodend_GET({ orgCode: organisation?.key, loginType }));

/** Where an organisation wants the machines of a family. */
export const addressesOf = (organisation?: Option, group?: Option) =>
  listed(
    api.defectiveProduct_getReturnAddnd_GET({
      orgCode: organisation?.key,
      productModel: group?.key,
      loginType,
    }),
  );

export const defectOffices = (organisation?: Option) =>
  options(api.fxshop_getBscListnd_GET, { fgsId: `${organisation?.id ?? ''}` });

const infoOf = (line: DefectProductLine, machine: DefectMachineEntry) => ({
  orgCode: line.orgCode,
  materialGroupCode: line.materialGroupCode,
  productModel: line.zzprdmodel || line.model,
  machineCode: machine.machineCodeObj?.name ?? machine.machineCode,
  crmIdentificationCode: machine.crmIdentificationCode ?? '',
  identificationDate: machine.identificationDate ?? '',
  remark: machine.remark ?? '',
  returnMachineType: machine.returnTypeObj?.key,
  wmrWarehouse: line.wmrWarehouse,
  wmrWarehouseName: line.wmrWarehouseName,
  wmrPriceprottype: line.invStatusTypeName,
  wmrOwner: line.ownerNumber,
  matnr: line.materialCode,
  matnrFromVerifyCode: machine.selectMaterialCode,
  specialFlag: machine.duplicateRecord,
  duplicateCause: machine.duplicateCause,
  wmrInInvDate: line.inInvDate,
});

/** What is sent: each machine by itself, with what is known of its product. */
const submitBody = (defect: Defect) => ({
  organizationId: defect.organisation?.id,
  organizationCode: defect.organisation?.key,
  officeId: defect.office?.key,
  officeName: defect.office?.name,
  materialGroupCode: defect.group?.key,
  returnAddressId: defect.address?.key,
  contactPerson: defect.contact,
  contactPhone: defect.phone,
  pickUpTypeId: defect.pickUp?.key,
  productInfoList: [...defect.lines, ...(defect.items ?? []).flatMap(({ units }) => units)].flatMap(
    line => (line.MachineList ?? []).map(machine => infoOf(line, machine)),
  ),
  identificationFlag: Number(defect.appraised.key),
  invoiceMdmCode: defect.party?.key,
});

/** Nothing is created for a family in which the dealer's co-operation is frozen. */
export async function submitDefect(
  defect: Defect,
  before?: () => Promise<unknown>,
): Promise<{ id: Id; data: string }> {
  const body = submitBody(defect);
  const model = await beforeChange(
    ask(api.customer_getCustomerMarketModelnd_GET, {
      custMdmCode: session().customer?.customerCode,
      matklCode: body.materialGroupCode,
      orgId: `${body.organizationId}`,
    }),
  );
  if (isBlank(model)) throw new ShownError('商家该物料组的合作关系已冻结，不可发起残次退。');
  await before?.();
  return ask(api.defective_submitnd_POST, body, { ok: [0] });
}
