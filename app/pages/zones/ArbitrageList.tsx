import { MainApiClient as api, options, pages } from '../../api';
import { choice, choices, ListScreen, type Terms } from '../../ComponentLibrary';
import type { PageOf } from '../../core/frames/usePages';
import { PackageCard } from './PackageCard';
import type { ProductPackage } from './packages';

const bar = [
  choice(
    '状态',
    'status',
    { init: '未开始', begin: '进行中', end: '已结束' },
    { required: true, initial: () => [{ key: 'begin', name: '进行中' }] },
  ),
  choice(
    '排序',
    'sortName',
    { modifyDate: '发布时间', startDate: '开始时间', endDate: '结束时间' },
    { required: true },
  ),
  choices('销售组织', 'orgIds', () => options(api.comm_queryOrgnd_GET, {}, { from: 'orgList' })),
  choices('物料组', 'matklIds', () => options(api.comm_queryMatklnd_GET)),
];

const load = (terms: Terms, page: number): Promise<PageOf<ProductPackage>> =>
  pages(
    api.packageActivity_queryActivityListnd_GET,
    {
      searchStr: '',
      orgIds: '',
      matklIds: '',
      ...terms,
      sortType: 'desc',
      formCode: 'packageList',
      page,
    },
    { total: 'totalCount' },
  );

/** Packages that the maker sells at a discount. */
export default function ArbitrageList() {
  return (
    <ListScreen<ProductPackage>
      title="套购"
      search={{ term: 'searchStr', placeholder: '请输入商品型号/套购编码/套购名称' }}
      bar={bar}
      load={load}
      row={(offer, _, change) => <PackageCard offer={offer} change={change} />}
      empty="暂无数据"
    />
  );
}
