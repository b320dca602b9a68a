import dayjs from 'dayjs';
import { MainApiClient as api, pages } from '../../api';
import type { Id } from '../../api/records/common';
import type { ListedSiteReport } from '../../api/records/siteReports';
import {
  Actions,
  Card,
  choices,
  dateRange,
  Facts,
  ListScreen,
  MainButton,
  momentOf,
  NavigationService,
} from '../../ComponentLibrary';
import { Demands } from './Demands';
import { loadProductTypes } from './report';

const colours: Record<string, string> = { 审核中: '#FF7474', 作废: '#9BB1D2', 草稿: '#FF9F59' };

const bar = [
  choices('物料组', 'matklList', async () =>
    (await loadProductTypes()).map(type => ({ ...type, key: `${type.id}` })),
  ),
  dateRange('选择时间', 'createStartTime', 'createEndTime', {
    calendar: () => ({ max: dayjs() }),
  }),
];

const edit = (id?: Id) =>
  NavigationService.navigate('EngineeringReportAdd', {
    ...(id !== undefined && { id }),
    title: id === undefined ? '新增工程报备' : '编辑工程报备',
  });

const isDraft = ({ status }: ListedSiteReport) => status === '草稿';

const actions = [
  { label: '编辑', main: true, when: isDraft, run: ({ id }: ListedSiteReport) => edit(id) },
  {
    label: '查看详情',
    when: (row: ListedSiteReport) => !isDraft(row),
    run: ({ id }: ListedSiteReport) =>
      NavigationService.navigate('EngineeringReportDetail', { id }),
  },
];

/** The building sites that the dealer has reported to the maker. */
export default function EngineeringReportList() {
  return (
    <ListScreen<ListedSiteReport>
      title="工程报备"
      search={{ term: 'orderName', placeholder: '请输入使用单位/意向单编码' }}
      bar={bar}
      load={(terms, page) =>
        pages(
          api.engineeringReport_getEngineeringReportListForMobilend_POST,
          {
            matklList: '',
            orderName: '',
            createStartTime: '',
            createEndTime: '',
            ...terms,
            page,
            pageSize: 10,
          },
          { list: 'data.content', total: 'data.totalRows' },
        )
      }
      row={row => (
        <Card
          title={row.orderName}
          right={row.status}
          rightColour={colours[row.status ?? ''] ?? '#18D1BC'}
        >
          <Facts
            small
            rows={[
              ['营销中心：', row.tradeCompany],
              ['意向单：', row.intentionCode],
              ['提交人：', row.creator],
              ['提交时间：', momentOf(row.createdDate)],
            ]}
          />
          {!!row.matklList?.length && <Demands demands={row.matklList} />}
          <Actions of={actions} row={row} />
        </Card>
      )}
      reloadOn="focus"
      empty="暂无数据"
      emptyText="暂无内容哦~"
      footer={() => <MainButton label="新增工程报备" onPress={() => edit()} />}
    />
  );
}
