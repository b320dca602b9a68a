import { MainApiClient as api, ask, type Option } from '../../api';
import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import {
  type Check,
  type DefectMachineEntry,
  type DefectProductLine,
  type Field,
  isSameStock,
  Toast,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { ShownError } from '../../core/ShownError';

/** The fields that identify a line of an application. */
export const defectKeys: (keyof StockRow)[] = [
  'orgCode',
  'wmrWarehouse',
  'productCode',
  'invStatusId',
  'invStatusType',
  'ownerNumber',
];

export interface Machines {
  types: Option[];
  list: DefectMachineEntry[];
}

/** The line whose machines are entered, and how. */
interface EntryContext {
  line: DefectProductLine;
  isAppraised: boolean;
  /** Only one machine can be entered. */
  isSingle: boolean;
}

/** The codes of a line's machines begin with its material code. Some back ends send it as a number. */
const prefixOf = ({ materialCode }: DefectProductLine) => `${materialCode ?? ''}`;

/** Looks up a machine by one of its two codes, and returns its values. */
async function verifyMachine(
  { line, isAppraised }: EntryContext,
  types: Option[],
  code: { identificationCode: string } | { machineCode: string },
): Promise<Partial<DefectMachineEntry>> {
  const result = await ask(
    api.defective_verifyCodend_GET,
    {
      identificationFlag: isAppraised ? 1 : 0,
      productModel: line.zzprdmodel || line.model,
      matnrCode: line.materialCode,
      organizationCode: line.organizationCode,
      ...code,
    },
    { ok: [0] },
  );
  const machines: Option[] = (result.machineCodeList ?? []).map((code: Id) => ({
    key: code,
    name: `${code}`,
  }));
  const manyTimesReturn = `${result.manyTimesReturn ?? ''}`;
  return {
    manyTimesReturn,
    // Removes a reason that was typed for another machine.
    ...(manyTimesReturn !== 'true' && { duplicateCause: undefined }),
    duplicateRecord: result.duplicateRecord,
    returnTypeObj: byKey(types, result.returnTypeId),
    ...(isAppraised
      ? {
          identificationDate: result.finishTime,
          machineCodeList: machines,
          machineCodeObj: machines.slice(0, 1).find(({ name }) => name.startsWith(prefixOf(line))),
        }
      : { noMachineCode: false }),
  };
}

/** A machine belongs to the line only if its code begins with the line's material. */
function verifyMachineCode(entry: EntryContext, types: Option[], machineCode = '') {
  const prefix = prefixOf(entry.line);
  if (machineCode.startsWith(prefix)) return verifyMachine(entry, types, { machineCode });
  const { length } = prefix;
  Toast.offline(`机编码前${length}位必须与物料编码前${length}位一致`);
  return Promise.resolve({ machineCode: '' });
}

/** The material code of the selected machine, if it isn't the line's; else empty. */
function otherMaterialCode(line: DefectProductLine, code = '') {
  const prefix = prefixOf(line);
  return code.startsWith(prefix) ? '' : code.slice(0, prefix.length);
}

export function machineFields(entry: EntryContext, types: Option[]): Field<DefectMachineEntry>[] {
  const { line, isAppraised, isSingle } = entry;
  /** "请输入机编码", or with several machines "请输入第2项的机编码". */
  const emptyMessage = (verb: string, name: string) => (_: unknown, position: number) =>
    isSingle ? verb + name : `${verb}第${position}项的${name}`;
  const unverifiedCode: Check<DefectMachineEntry> = [
    ({ noMachineCode }) => noMachineCode,
    (_, position) => `${isSingle ? '' : `第${position}项`}机编码错误，请重新输入`,
  ];
  return [
    {
      kind: 'text',
      key: 'crmIdentificationCode',
      label: 'CRM鉴定单号',
      max: 16,
      shown: () => isAppraised,
      scan: code => code,
      clears: ['identificationDate', 'machineCodeList', 'machineCodeObj', 'selectMaterialCode'],
      verify: ({ crmIdentificationCode = '' }) =>
        verifyMachine(entry, types, { identificationCode: crmIdentificationCode }),
      // Needs no message of its own: without an appraisal, no machine can be selected.
      required: true,
    },
    {
      kind: 'choice',
      key: 'machineCodeObj',
      label: '机编码',
      shown: () => isAppraised,
      options({ machineCodeList = [] }) {
        if (!machineCodeList.length) throw new ShownError('请先输入有效的CRM鉴定单号', 'offline');
        return machineCodeList;
      },
      fills: ({ machineCodeObj }) => ({
        selectMaterialCode: otherMaterialCode(line, machineCodeObj?.name),
      }),
      required: emptyMessage('请选择', '机编码'),
    },
    {
      kind: 'text',
      key: 'selectMaterialCode',
      label: '物料编码',
      shown: ({ selectMaterialCode }) => selectMaterialCode,
      disabled: () => true,
    },
    {
      kind: 'text',
      key: 'identificationDate',
      label: '鉴定日期',
      shown: ({ identificationDate }) => identificationDate,
      disabled: () => true,
    },
    {
      kind: 'text',
      key: 'machineCode',
      label: '机编码',
      max: 23,
      shown: () => !isAppraised,
      scan: code => code,
      fills: () => ({ noMachineCode: true }),
      verify: ({ machineCode }) => verifyMachineCode(entry, types, machineCode),
      required: emptyMessage('请输入', '机编码'),
    },
    {
      kind: 'choice',
      key: 'returnTypeObj',
      label: '返机类型',
      options: types,
      required: emptyMessage('请选择', '返机类型'),
      rules: [unverifiedCode],
    },
    { kind: 'text', key: 'remark', label: '备注', placeholder: '请填写备注(不超过200字)' },
    {
      kind: 'text',
      key: 'duplicateCause',
      label: '重复发起原因',
      note: '特殊标识：多次提交',
      shown: ({ manyTimesReturn }) => manyTimesReturn === 'true',
      required: emptyMessage('请输入', '重复发起原因'),
    },
  ];
}

const codeOf = ({ machineCodeObj, machineCode }: DefectMachineEntry) =>
  machineCodeObj?.name ?? machineCode;

export const sameMachine: Check<Machines> = [
  ({ list }) => new Set(list.map(codeOf)).size < list.length,
  '存在相同机编码，请重新选择',
];

/** The application's lines with these machines in `line`, which is added if it is new. */
export function withMachines(
  lines: DefectProductLine[],
  line: DefectProductLine,
  MachineList: DefectMachineEntry[],
) {
  const changedLine = { ...line, MachineList, num: MachineList.length };
  const isSameLine = (other: DefectProductLine) => isSameStock(other, line, defectKeys);
  return lines.some(isSameLine)
    ? lines.map(other => (isSameLine(other) ? changedLine : other))
    : [...lines, changedLine];
}
