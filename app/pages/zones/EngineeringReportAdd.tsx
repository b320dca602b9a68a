import dayjs from 'dayjs';
import { MainApiClient as api, ask, type Option } from '../../api';
import type { SiteDemand, SiteKind } from '../../api/records/siteReports';
import {
  addressFields,
  askPage,
  type Field,
  FormScreen,
  recognitionField,
  useParams,
} from '../../ComponentLibrary';
import { byKey, isSameKey } from '../../core/CommonUtils';
import { Demands } from './Demands';
import { loadMarketers, loadSiteReportForm, type SiteReportForm, saveSiteReport } from './report';

const asOptions = (categories: SiteKind[] = []): Option[] =>
  categories.map(({ code, ...kind }) => ({ ...kind, key: code }));

const loadCategories = async () =>
  asOptions(await ask(api.engineeringReport_getChannelTypeItemsnd_GET));

const subcategoriesOf = (category?: Option) =>
  asOptions((category?.children ?? category?.list) as SiteKind[] | undefined);

const demandFields: Field<SiteDemand>[] = [
  { kind: 'block', key: 'matklId', draw: demand => <Demands demands={[demand]} /> },
];

const fields: Field<SiteReportForm>[] = [
  {
    kind: 'text',
    key: 'orderName',
    label: '使用单位',
    section: '使用单位',
    required: '请输入使用单位',
  },
  {
    kind: 'choice',
    key: 'kind',
    label: '工程分类',
    options: loadCategories,
    required: '请选择工程分类',
    // A category without subcategories is its own subcategory.
    fills: ({ kind: category }) => ({
      subKind: subcategoriesOf(category).length ? undefined : category,
    }),
  },
  {
    kind: 'choice',
    key: 'subKind',
    label: '二级分类',
    options: async ({ kind }) =>
      subcategoriesOf(kind?.children ? kind : byKey(await loadCategories(), kind?.key)),
    shown: ({ kind, subKind }) => kind && !isSameKey(kind.key, subKind?.key),
    required: '请选择工程分类',
  },
  { kind: 'switch', key: 'crosses', label: '是否跨营销中心' },
  recognitionField as Field<SiteReportForm>,
  ...addressFields<SiteReportForm>('regions', 'street', {
    label: '使用单位地址',
    missing: ['请选择使用单位地址', '请输入详细地址'],
  }),
  { kind: 'text', key: 'contact', label: '使用联系人' },
  { kind: 'phone', key: 'phone', label: '联系方式' },
  {
    kind: 'lines',
    key: 'demands',
    label: '产品需求',
    fields: demandFields,
    async pick({ demands }, previousDemand?: SiteDemand) {
      const demand = await askPage<SiteDemand>('AddProductDemand', { demand: previousDemand });
      if (!demand) return undefined;
      return previousDemand
        ? demands.map(other => (other === previousDemand ? demand : other))
        : [...demands, demand];
    },
    rules: [[({ demands }) => !demands.length, '请添加产品需求']],
  },
  {
    kind: 'date',
    key: 'day',
    label: '期望送货日期',
    section: '其他信息',
    min: () => dayjs(),
    required: '请选择预计交货日期',
  },
  { kind: 'switch', key: 'isBid', label: '是否招投标' },
  { kind: 'switch', key: 'isImage', label: '是否为形象工程' },
  {
    kind: 'choice',
    key: 'marketer',
    label: '对接销售员',
    options: loadMarketers,
    search: true,
    required: '请选择对接销售员',
  },
  {
    kind: 'text',
    key: 'linkPerson',
    label: '联系人',
    section: '承包单位信息',
    required: '请输入承包单位联系人',
  },
  { kind: 'phone', key: 'tel', label: '联系电话', required: '请输入承包单位联系电话' },
  { kind: 'long', key: 'remark', label: '备注' },
];

/** Form to report a building site to the maker before anything is ordered for it. */
export default function EngineeringReportAdd() {
  const { id } = useParams<'EngineeringReportAdd'>();
  return (
    <FormScreen<SiteReportForm>
      title="新增工程报备"
      load={() => loadSiteReportForm(id)}
      fields={fields}
      secondButton={{
        label: '暂存',
        checks: [[({ orderName }) => !orderName, '请输入使用单位']],
        send: report => saveSiteReport(report, false),
        done: '暂存成功',
      }}
      send={report => saveSiteReport(report, true)}
      done="提交成功"
      lookAt={{ name: '工程报备', route: 'EngineeringReportList' }}
    >
      {({ demands }) => demands.length > 1 && <Demands demands={demands} />}
    </FormScreen>
  );
}
