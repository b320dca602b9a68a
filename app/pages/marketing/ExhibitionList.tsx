import { MainApiClient as api, type Option, options, pages } from '../../api';
import type { ListedBoothReport } from '../../api/records/booths';
import {
  type Action,
  Actions,
  Card,
  choice,
  choices,
  DetailScreen,
  Facts,
  ListScreen,
  MainButton,
  month,
  NavigationService,
  palette,
  text,
} from '../../ComponentLibrary';
import { loadGroupsIn, loadOrganisations, loadPlanProjects, loadStoresIn } from './booth/lookups';

/** Drafts and rejected reports can be edited. */
const isEditable = ({ checkStatus }: ListedBoothReport) => ['暂存', '驳回'].includes(checkStatus);

const actions: Action<ListedBoothReport>[] = [
  { label: '查看详情', run: ({ id }) => NavigationService.navigate('ExhibitionDetail', { id }) },
  {
    label: '编辑',
    main: true,
    when: isEditable,
    run: ({ id }) => NavigationService.navigate('ExhibitionExtend', { type: 'edit', id }),
  },
];

const ReportCard = ({ report }: { report: ListedBoothReport }) => {
  const half = true;
  return (
    <Card
      title={report.projectSupplyName}
      right={report.checkStatus}
      rightColour={isEditable(report) ? undefined : palette.accent}
    >
      <Facts
        small
        rows={[
          ['单号：', report.supplyCode, { half }],
          ['提报日期：', report.submitDateStr, { half }],
          ['立项组织：', report.orgDto?.name],
          ['物料组：', report.matkls, { half }],
          ['提报人：', report.creator, { half }],
          ['计划项目：', report.projectPlanText],
          ['驳回原因：', report.rejectReason, { when: report.rejectReason, colour: palette.alert }],
        ]}
      />
      <Actions of={actions} row={report} />
    </Card>
  );
};

const emptyTerms = {
  checkStatusName: '',
  submitter: '',
  submitDate: '',
  orgId: '',
  customerShopId: '',
  materialGroupIdList: [],
  planProjectNameCode: '',
  demandCode: '',
};

const Reports = ({ projects }: { projects: Option[] }) => (
  <ListScreen<ListedBoothReport>
    terms={emptyTerms}
    search={{ term: 'submitter', placeholder: '请输入提报人' }}
    bar={[
      choice('流程状态', 'checkStatusName', () =>
        options(api.distributeBoothReport_findProcessStatend_GET),
      ),
    ]}
    drawer={[
      month('提报日期', 'submitDate'),
      choice('立项组织', 'orgId', loadOrganisations),
      choice('门店', 'customerShopId', ({ orgId }) => loadStoresIn(`${orgId}`), {
        dependsOn: 'orgId',
      }),
      choices(
        '物料组',
        'materialGroupIdList',
        async ({ customerShopId, orgId }) =>
          customerShopId ? loadGroupsIn(`${customerShopId}`, `${orgId}`) : [],
        {
          dependsOn: 'customerShopId',
          toTerms: (groups: Option[] = []) => ({
            materialGroupIdList: groups.map(({ key }) => key),
          }),
        },
      ),
      choice('计划项目名称', 'planProjectNameCode', projects.length ? projects : loadPlanProjects, {
        initial: () => projects.slice(0, 1),
      }),
      text('需求提报单号', 'demandCode'),
    ]}
    resetsAtOnce
    load={(terms, pageNo) =>
      pages(api.distributeBoothReport_findPagend_POST, { ...terms, pageNo, pageSize: 10 })
    }
    row={report => <ReportCard report={report} />}
    reloadOn="focus"
    empty="暂无数据"
    footer={() => (
      <MainButton
        label="新增"
        onPress={() => NavigationService.navigate('ExhibitionExtend', { type: 'add' })}
      />
    )}
  />
);

/** A dealer's requests for booths, filtered by the first plan project until the user changes that. */
export default function ExhibitionList() {
  return (
    <DetailScreen noScroll title="展台需求提报" load={() => loadPlanProjects().catch(() => [])}>
      {projects => <Reports projects={projects} />}
    </DetailScreen>
  );
}
