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

/** The fields that tell an application's lines apart. */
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

/** Which machines are entered, and how. */
interface Entering {
  line: DefectProductLine;
  appraised: boolean;
  /** Only one machine is asked for. */
  single: boolean;
}

/** What the codes of a line's machines begin with. Some back ends write them as numbers. */
const prefixOf = ({ materialCode }: DefectProductLine) => `${materialCode ?? ''}`;

/** What the back end knows of a machine, by one of its two codes. */
async function known(
  { line, appraised }: Entering,
  types: Option[],
  code: { identificationCode: string } | { machineCode: string },
): Promise<Partial<DefectMachineEntry>> {
  const found = await ask(
    api.defective_verifyCodend_GET,
    {
      identificationFlag: appraised ? 1 : 0,
      productModel: line.zzprdmodel || line.model,
      matnrCode: line.materialCode,
      organizationCode: line.organizationCode,
      ...code,
    },
    { ok: [0] },
  );
  const machines: Option[] = (found.machineCodeList ?? []).map((code: Id) => ({
    key: code,
    name: `${code}`,
  }));
  const manyTimesReturn = `${found.manyTimesReturn ?? ''}`;
  return {
    manyTimesReturn,
    // A reason that was typed for another machine isn't sent with one that has none.
    ...(manyTimesReturn !== 'true' && { duplicateCause: undefined }),
    duplicateRecord: found.duplicateRecord,
    returnTypeObj: byKey(types, found.returnTypeId),
    ...(appraised
      ? {
          identificationDate: found.finishTime,
          machineCodeList: machines,
          machineCodeObj: machines.slice(0, 1).find(({ name }) => name.startsWith(prefixOf(line))),
        }
      : { noMachineCode: false }),
  };
}

/** A machine belongs to the line only if its code begins with the line's material. */
function confirmed(entering: Entering, types: Option[], machineCode = '') {
  const prefix = prefixOf(entering.line);
  if (machineCode.startsWith(prefix)) return known(entering, types, { machineCode });
  const { length } = prefix;
  Toast.offline(`机编码前${length}位必须与物料编码前${length}位一致`);
  return Promise.resolve({ machineCode: '' });
}

/** What the chosen code begins with in place of the line's material. */
function strange(line: DefectProductLine, code = '') {
  const prefix = prefixOf(line);
  return code.startsWith(prefix) ? '' : code.slice(0, prefix.length);
}

export function machineFields(entering: Entering, types: Option[]): Field<DefectMachineEntry>[] {
  const { line, appraised, single } = entering;
  /** "请输入机编码"; where there are several, "请输入第2项的机编码". */
  const ask = (verb: string, what: string) => (_: unknown, place: number) =>
    single ? verb + what : `${verb}第${place}项的${what}`;
  const wrong: Check<DefectMachineEntry> = [
    ({ noMachineCode }) => noMachineCode,
    (_, place) => `${single ? '' : `第${place}项`}机编码错误，请重新输入`,
  ];
  return [
    {
      kind: 'text',
      key: 'crmIdentificationCode',
      label: 'CRM鉴定单号',
      max: 16,
      shown: () => appraised,
      scan: code => code,
      clears: ['identificationDate', 'machineCodeList', 'machineCodeObj', 'selectMaterialCode'],
      verify: ({ crmIdentificationCode = '' }) =>
        known(entering, types, { identificationCode: crmIdentificationCode }),
      // Without it there is no machine to choose, which is told.
      required: true,
    },
    {
      kind: 'choice',
      key: 'machineCodeObj',
      label: '机编码',
      shown: () => appraised,
      options({ machineCodeList = [] }) {
        if (!machineCodeList.length) throw new ShownError('请先输入有效的CRM鉴定单号', 'offline');
        return machineCodeList;
      },
      fills: ({ machineCodeObj }) => ({ selectMaterialCode: strange(line, machineCodeObj?.name) }),
      required: ask('请选择', '机编码'),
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
      shown: () => !appraised,
      scan: code => code,
      fills: () => ({ noMachineCode: true }),
      verify: ({ machineCode }) => confirmed(entering, types, machineCode),
      required: ask('请输入', '机编码'),
    },
    {
      kind: 'choice',
      key: 'returnTypeObj',
      label: '返机类型',
      options: types,
      required: ask('请选择', '返机类型'),
      rules: [wrong],
    },
    { kind: 'text', key: 'remark', label: '备注', placeholder: '请填写备注(不超过200字)' },
    {
      kind: 'text',
      key: 'duplicateCause',
      label: '重复发起原因',
      note: '特殊标识：多次提交',
      shown: ({ manyTimesReturn }) => manyTimesReturn === 'true',
      required: ask('请输入', '重复发起原因'),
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
  const filled = { ...line, MachineList, num: MachineList.length };
  const isIt = (other: DefectProductLine) => isSameStock(other, line, defectKeys);
  return lines.some(isIt) ? lines.map(other => (isIt(other) ? filled : other)) : [...lines, filled];
}
