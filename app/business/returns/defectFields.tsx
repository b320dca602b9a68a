import type { Option } from '../../api';
import type { Field } from '../../components/screen/form/fields';
import {
  appraisals,
  type Defect,
  loadDefectGroups,
  loadDefectOffices,
  loadReturnAddresses,
} from './defects';

async function groupChanges(organisation?: Option, group?: Option): Promise<Partial<Defect>> {
  const addresses = group ? await loadReturnAddresses(organisation, group) : [];
  return { group, addresses, address: addresses[0] };
}

/** Selects the organisation's first group with its first address, and the first office. */
async function organisationChanges({ organisation }: Defect): Promise<Partial<Defect>> {
  const [groups, offices] = await Promise.all([
    loadDefectGroups(organisation),
    loadDefectOffices(organisation),
  ]);
  return { groups, offices, office: offices[0], ...(await groupChanges(organisation, groups[0])) };
}

/** Machines are picked from the stock of one organisation and group. */
const clearLines = () => ({ lines: [] });

interface DefectFieldOptions {
  /** Label of the party that gets the invoice. */
  party: string;
  /** Organisation and group depend on the goods, and can't be changed. */
  given?: boolean;
}

/** All fields of a form to return damaged machines, except the machines. */
export const defectFields = ({ party, given }: DefectFieldOptions): Field<Defect>[] => [
  {
    kind: 'choice',
    key: 'party',
    label: party,
    section: '基本信息',
    options: ({ parties }) => parties,
    required: `请选择${party}`,
  },
  {
    kind: 'choice',
    key: 'organisation',
    label: '销售组织',
    options: ({ organisations }) => organisations,
    required: '请选择销售组织',
    disabled: () => given,
    fills: clearLines,
    lookUp: organisationChanges,
  },
  {
    kind: 'choice',
    key: 'office',
    label: '所属办事处',
    options: ({ offices, organisation }) => offices ?? loadDefectOffices(organisation),
    required: '请选择所属办事处',
  },
  {
    kind: 'choice',
    key: 'group',
    label: '物料组',
    options: ({ groups }) => groups,
    required: '请选择物料组',
    disabled: () => given,
    fills: clearLines,
    lookUp: ({ organisation, group }) => groupChanges(organisation, group),
  },
  {
    kind: 'choice',
    key: 'address',
    label: '退货地址',
    options: ({ addresses, organisation, group }) =>
      addresses ?? loadReturnAddresses(organisation, group),
    required: '请选择退货地址',
  },
  { kind: 'text', key: 'contact', label: '联系人', required: '请输入联系人' },
  { kind: 'text', key: 'phone', label: '联系电话', required: '请输入联系电话' },
  {
    kind: 'chips',
    key: 'pickUp',
    label: '拉货方式',
    options: ({ pickUps }) => pickUps,
    required: '请选择拉货方式',
  },
  {
    kind: 'chips',
    key: 'appraised',
    label: '鉴定单号',
    section: '商品信息',
    options: appraisals,
    inline: true,
    note: '残次退只能退T批次单机',
    question: (_, { items }) =>
      items?.some(({ num }) => num) ? '重新选择鉴定单号会清空退机申请，是否继续？' : undefined,
    // With an appraisal, machines are entered in another way.
    fills: ({ items }) => ({
      lines: [],
      items: items?.map(item => ({ ...item, num: 0, units: [] })),
    }),
  },
];
