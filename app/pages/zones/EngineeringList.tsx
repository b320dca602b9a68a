import { MainApiClient as api, pages } from '../../api';
import { ListScreen, type Terms } from '../../ComponentLibrary';
import { SiteCard } from './SiteCard';
import type { Site } from './sites';

/** Starts with the running sites, because most users need those. */
const states = {
  term: 'status',
  initial: '1',
  options: [
    { key: '', name: '全部' },
    { key: '0', name: '未开始' },
    { key: '1', name: '进行中' },
    { key: '2', name: '已结束' },
  ],
};

async function load(terms: Terms, pageNo: number) {
  const page = await pages(
    api.engineering_getEngineerOrdernd_GET,
    { searchStr: '', ...terms, pageNo },
    { list: 'engineeringOrders', total: 'totalRows' },
  );
  // If a site has only one product, it is selected by default.
  const list = page.list.map(site => {
    const { epInfoDetail: [line, ...others] = [] } = site;
    return line && !others.length ? { ...site, epInfoDetail: [{ ...line, select: true }] } : site;
  });
  return { ...page, list };
}

/** Building sites for which the dealer can order, with the agreed products. */
export default function EngineeringList() {
  return (
    <ListScreen<Site>
      title="工程机"
      search={{ term: 'searchStr', placeholder: '请输入项目编码/使用单位' }}
      tabs={states}
      load={load}
      row={(site, _, change) => <SiteCard site={site} change={change} />}
      empty="暂无数据"
    />
  );
}
