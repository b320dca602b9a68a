import { MainApiClient as api, ask, type Option, options, optionsOf } from '../../api';
import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import { isBlank } from '../../components/screen/check';
import type { ProductRowProps } from '../../components/screen/ProductRow';
import { beforeChange } from '../../core/outcome';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';

/** A damaged machine. With an appraisal its code is selected, otherwise it is typed. */
export interface DefectMachineEntry {
  crmIdentificationCode?: string;
  identificationDate?: string;
  machineCodeList?: Option[];
  machineCodeObj?: Option;
  /** Material code at the start of the selected machine code, if it isn't the line's. */
  selectMaterialCode?: string;
  machineCode?: string;
  /** The typed code isn't confirmed. */
  noMachineCode?: boolean;
  returnTypeObj?: Option;
  remark?: string;
  /** "true": the machine was returned before, and the user must explain why it is returned again. */
  manyTimesReturn?: string;
  duplicateRecord?: unknown;
  duplicateCause?: string;
}

/** A product, with its machines that are returned. */
export interface DefectProductLine extends StockRow {
  organizationCode?: Id;
  MachineList?: DefectMachineEntry[];
  num?: number;
}

/** A line of an order, with its damaged pieces that are returned. */
export interface DefectItem {
  goods: ProductRowProps;
  /** The product of a piece whose machine isn't known yet. */
  of: DefectProductLine;
  price: number;
  /** The warehouse that receives the pieces. */
  warehouseId?: Id;
  /** The number of pieces that can still be returned, and the number that is returned now. */
  rest: number;
  num: number;
  units: DefectProductLine[];
}

/** An application to return damaged machines to the maker. */
export interface Defect {
  parties: Option[];
  organisations: Option[];
  pickUps: Option[];
  groups: Option[];
  /** Undefined after a refusal: they are loaded again when the user opens the list. */
  offices?: Option[];
  addresses?: Option[];
  /** The party that gets the invoice. */
  party?: Option;
  /** `key` is the code of the organisation; its id is in the field `id`. */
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
  /** Only for machines of an order: its lines, which replace `lines`, and its code. */
  items?: DefectItem[];
  orderNum?: string;
}

export const appraisals: [Option, Option] = [
  { key: 1, name: '有' },
  { key: 0, name: '无' },
];

/** The initial data of every application, including the applicant. */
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

/** The answer contains names by code; without an answer, the list is empty. */
const loadByCode = async (request: Promise<unknown>) => optionsOf((await request) ?? {});

const loginType = 'CS';

export const loadDefectGroups = (organisation?: Option) =>
  loadByCode(api.defectiveProduct_setMaterialCodend_GET({ orgCode: organisation?.key, loginType }));

export const loadReturnAddresses = (organisation?: Option, group?: Option) =>
  loadByCode(
    api.defectiveProduct_getReturnAddnd_GET({
      orgCode: organisation?.key,
      productModel: group?.key,
      loginType,
    }),
  );

export const loadDefectOffices = (organisation?: Option) =>
  options(api.fxshop_getBscListnd_GET, { fgsId: `${organisation?.id ?? ''}` });

const machineInfo = (line: DefectProductLine, machine: DefectMachineEntry) => ({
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

/** The request. Each machine is sent separately, with the details of its product. */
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
    line => (line.MachineList ?? []).map(machine => machineInfo(line, machine)),
  ),
  identificationFlag: Number(defect.appraised.key),
  invoiceMdmCode: defect.party?.key,
});

/** Sends an application, unless the dealer's cooperation for this product group is frozen. */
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
