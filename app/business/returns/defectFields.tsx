import type { Option } from '../../api';
import type { Field } from '../../components/screen/form/fields';
import { addressesOf, appraisals, type Defect, defectGroups, defectOffices } from './defects';

async function ofGroup(organisation?: Option, group?: Option): Promise<Partial<Defect>> {
  const addresses = group ? await addressesOf(organisation, group) : [];
  return { group, addresses, address: addresses[0] };
}

/** An organisation comes with its first family, that one's first address, and its first office. */
async function ofOrganisation({ organisation }: Defect): Promise<Partial<Defect>> {
  const [groups, offices] = await Promise.all([
    defectGroups(organisation),
    defectOffices(organisation),
  ]);
  return { groups, offices, office: offices[0], ...(await ofGroup(organisation, groups[0])) };
}

/** Machines are picked from the stock of one organisation and family. */
const withoutLines = () => ({ lines: [] });

interface DefectFieldOptions {
  /** What the application calls the party that gets the invoice. */
  party: string;
  /** Organisation and family follow from the goods. */
  given?: boolean;
}

/** What every application to give damaged machines back asks, but for the machines. */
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
    fills: withoutLines,
    follow: ofOrganisation,
  },
  {
    kind: 'choice',
    key: 'office',
    label: '所属办事处',
    options: ({ offices, organisation }) => offices ?? defectOffices(organisation),
    required: '请选择所属办事处',
  },
  {
    kind: 'choice',
    key: 'group',
    label: '物料组',
    options: ({ groups }) => groups,
    required: '请选择物料组',
    disabled: () => given,
    fills: withoutLines,
    follow: ({ organisation, group }) => ofGroup(organisation, group),
  },
  {
    kind: 'choice',
    key: 'address',
    label: '退货地址',
    options: ({ addresses, organisation, group }) => addresses ?? addressesOf(organisation, group),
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
    beside: true,
    note: '残次退只能退T批次单机',
    // Machines are entered in another way with an appraisal.
    fills: ({ items }) => ({
      lines: [],
      items: items?.map(item => ({ ...item, num: 0, units: [] })),
    }),
  },
];
