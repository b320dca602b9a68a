import dayjs from 'dayjs';
import type { Option } from '../../../api';
import {
  ActivityFileupload,
  choose,
  confirm,
  Facts,
  type Field,
  Fold,
  ShownError,
} from '../../../ComponentLibrary';
import {
  loadDispatchTypes,
  loadGroupFacts,
  loadGroupsIn,
  loadOrganisations,
  loadPlanProjects,
  loadStoreFacts,
  loadStoresIn,
  searchSuppliers,
} from './lookups';
import { type Booth, type BoothReport, parks, withDeletedBooths } from './record';

async function pickOrganisation({ organisation }: BoothReport) {
  const newOrganisation = await choose('立项组织', await loadOrganisations(), {
    selected: organisation,
    search: true,
  });
  return newOrganisation?.key === organisation?.key ? undefined : newOrganisation;
}

/** Questions about dispatch types that are only meant for special cases, by their keys. */
const dispatchWarnings: Record<string, string> = {
  1: '仅限于总部重点门店建店使用，不会自动派单，将由总部建店负责人在Vantrel直接派工至总部指定搭建方，请再次确认！',
  2: '仅针对连锁渠道指定商家（如：顶、地制作），请再次确认是否要进行连锁统装派单？如选择此项，后期将纳入审计重点核查门店！',
};

async function pickDispatch({ dispatch }: Booth) {
  const newDispatch = await choose('派单类型', await loadDispatchTypes(), { selected: dispatch });
  const warning = newDispatch && dispatchWarnings[newDispatch.key];
  return !warning || (await confirm(warning)) ? newDispatch : undefined;
}

const byChain = ({ dispatch }: Booth) => `${dispatch?.key}` === '2';

const digitsField = (key: keyof Booth, label: string): Field<Booth> => ({
  kind: 'digits',
  key,
  label,
  required: true,
});

/** Data that follows from the store and its material group. */
const DerivedFacts = ({ booth }: { booth: Booth }) => {
  const half = true;
  return (
    <Facts
      small
      rows={[
        ['是否专卖店：', booth.special?.name, { half, fallback: '由门店带出' }],
        ['门店等级：', booth.level, { half, fallback: '自动带出' }],
        ['需求类型：', booth.demand?.name],
        ['分销商网络规模：', booth.size, { fallback: '由门店带出' }],
        ['所属办事处：', booth.office?.name, { fallback: '由物料组带出' }],
      ]}
    />
  );
};

const maxYears = 10;

const alwaysVisibleFields = (orgId?: Option['key']): Field<Booth>[] => [
  {
    kind: 'block',
    key: 'code',
    draw: ({ code }) => <Facts small rows={[['需求子单号：', code, { fallback: '自动生成' }]]} />,
  },
  {
    kind: 'choice',
    key: 'store',
    label: '门店',
    required: true,
    search: true,
    async options() {
      const stores = await loadStoresIn(orgId);
      if (!stores.length) throw new ShownError('该立项组织下暂无门店');
      return stores;
    },
    clears: ['special', 'group', 'office'],
    lookUp: loadStoreFacts,
  },
];

const foldableFields = (orgId?: Option['key']): Field<Booth>[] => [
  {
    kind: 'choice',
    key: 'group',
    label: '物料组',
    required: true,
    search: true,
    options({ store }) {
      if (!store) throw new ShownError('请先选择门店', 'info');
      return loadGroupsIn(store.key, orgId);
    },
    clears: ['office'],
    lookUp: loadGroupFacts,
  },
  { kind: 'block', key: 'special', draw: booth => <DerivedFacts booth={booth} /> },
  // Filled in from the store's record, which may have decimals.
  { kind: 'amount', key: 'area', label: '展厅面积(m²)', required: true },
  digitsField('metres', '展厅延米(m)'),
  { kind: 'chips', key: 'park', label: '是否品牌园', required: true, options: parks },
  {
    kind: 'pick',
    key: 'dispatch',
    label: '派单类型',
    required: true,
    text: ({ dispatch }) => dispatch?.name ?? '',
    pick: pickDispatch,
    fills: ({ dispatch, supplier }) => ({
      supplier: dispatch && dispatchWarnings[dispatch.key] ? undefined : supplier,
    }),
  },
  { kind: 'find', key: 'supplier', label: '供应商', shown: byChain, find: searchSuppliers },
  digitsField('cost', '费用预估(元)'),
  {
    kind: 'date',
    key: 'finish',
    label: '要求完成时间',
    required: true,
    min: () => dayjs().add(1, 'day'),
  },
  digitsField('pieces', '进场起一年内目标销量(台)'),
  digitsField('amount', '进场起一年内目标销售额(万元)'),
  {
    kind: 'date',
    unit: 'year',
    key: 'from',
    label: '展台使用期限(年)',
    placeholder: '开始年份',
    required: true,
    min: () => dayjs(),
    max: () => dayjs().add(maxYears, 'year'),
    fills: ({ from = '', until = '' }) => (until < from ? { until: undefined } : {}),
  },
  {
    kind: 'date',
    unit: 'year',
    key: 'until',
    label: '至',
    placeholder: '结束年份',
    required: true,
    min: ({ from }) => from || dayjs(),
    max: () => dayjs().add(maxYears, 'year'),
  },
  {
    kind: 'long',
    key: 'remark',
    label: '说明',
    placeholder: '请填写备注(不超过40字)',
    required: true,
    max: 40,
  },
];

const boothFields = ({ organisation }: BoothReport): Field<Booth>[] => [
  ...alwaysVisibleFields(organisation?.key),
  ...foldableFields(organisation?.key).map(
    (field): Field<Booth> => ({
      ...field,
      shown: booth => !booth.folded && (!field.shown || field.shown(booth)),
    }),
  ),
  {
    kind: 'block',
    key: 'folded',
    draw: ({ folded }, set) => <Fold open={!folded} onPress={() => set({ folded: !folded })} />,
  },
];

export const boothReportFields: Field<BoothReport>[] = [
  {
    kind: 'pick',
    key: 'organisation',
    section: '基本信息',
    label: '立项组织',
    required: true,
    text: ({ organisation }) => organisation?.name ?? '',
    pick: pickOrganisation,
    // Booths belong to stores of one organisation.
    fills: () => ({ booths: [] }),
  },
  { kind: 'text', key: 'name', label: '需求项目名称', required: true },
  {
    kind: 'choice',
    key: 'project',
    label: '计划项目名称',
    required: true,
    options: loadPlanProjects,
  },
  { kind: 'long', key: 'description', label: '说明' },
  { kind: 'photos', key: 'pictures', label: '附件', uploader: ActivityFileupload, max: 9 },
  {
    kind: 'block',
    key: 'otherFiles',
    shown: ({ otherFiles }) => otherFiles.length,
    draw: ({ otherFiles }) => (
      <Facts
        small
        rows={[['请于PC端查看：', otherFiles.map(({ attachName }) => attachName).join('、')]]}
      />
    ),
  },
  {
    kind: 'lines',
    key: 'booths',
    label: '需求子单',
    fields: boothFields,
    newLine({ organisation, blankBooth }): Booth {
      if (!organisation) throw new ShownError('请先选择立项组织', 'info');
      return { ...blankBooth };
    },
    confirmRemoval: '确定要删除该需求子单吗？',
    fills: withDeletedBooths,
  },
];
