import dayjs from 'dayjs';
import { MainApiClient as api, ask, options, pages } from '../../api';
import type { ListedAgentActivity } from '../../api/records/agentActivities';
import {
  type Action,
  Actions,
  ActivityFileupload,
  askForm,
  Card,
  choice,
  Facts,
  ListScreen,
  MainButton,
  month,
  NavigationService,
  notice,
  palette,
  Toast,
  text,
  type UploadItem,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { fileIds } from './attachments';

const states = ['申请中', '已申请', '核销中', '已核销', '作废', '系统自动作废'];
const criteria = [
  choice('营销中心', 'marketCenter', () => options(api.custAgentActivity_getMarketCenternd_POST)),
  text('办事处', 'office'),
  text('活动承接代理商', 'agent'),
  month('活动开始时间', 'timeStart'),
  text('活动主题', 'theme'),
  text('活动地点', 'place'),
  text('参与分销商', 'distributor'),
  text('待制作广告公司', 'adCompany'),
  choice('审批状态', 'checkStatus', () => options(api.custAgentActivity_getCheckStatusnd_POST)),
  text('提报人', 'creator'),
  text('活动编码', 'activityCode'),
];

/** The back end requires every term, even if it's empty. */
const emptyTerms = {
  marketCenter: '',
  office: '',
  agent: '',
  distributor: '',
  timeStart: '',
  timeEnd: '',
  theme: '',
  place: '',
  adCompany: '',
  status: '',
  creator: '',
  checkStatus: '',
};

const isOver = ({ applyEndTime }: ListedAgentActivity) =>
  !applyEndTime || !dayjs(applyEndTime).isAfter(dayjs());

const canBeCancelled = ({ status }: ListedAgentActivity) => ['申请中', '核销中'].includes(status);

const needsVoucher = ({ dataSource, creator, writeActivityName }: ListedAgentActivity) =>
  (isOne(dataSource) || creator?.includes('岚隼')) &&
  writeActivityName === '核销发起人补充结算凭证';

async function uploadVoucher({ id, writeProcessId, writeActivityId }: ListedAgentActivity) {
  const uploadedVouchers = await askForm<{ pictures: UploadItem[] }>('上传结算凭证', {
    fields: [
      {
        kind: 'photos',
        key: 'pictures',
        label: '结算凭证',
        uploader: ActivityFileupload,
        max: 1,
        required: '请上传凭证',
      },
    ],
    initial: { pictures: [] },
    send: async ({ pictures }) => {
      const { msg } = await ask(api.custAgentActivity_agreend_POST, {
        id,
        processInstId: writeProcessId,
        activityInstId: writeActivityId,
        voucherAttachs: fileIds(pictures).map(fileId => ({ id: fileId })),
      });
      Toast.success(msg);
    },
  });
  return !!uploadedVouchers;
}

const messageOf = ({ msg }: { msg: string }) => msg;

const actions: Action<ListedAgentActivity>[] = [
  {
    label: '查看',
    run: ({ id }) => NavigationService.navigate('CheckAgentMarketActivity', { id }),
  },
  {
    label: '编辑',
    when: ({ status, checkStatus }) =>
      status === '申请中' && ['草稿', '驳回', '作废'].includes(checkStatus),
    run: ({ id }) => NavigationService.navigate('AddAgentMarketActivity', { type: 'edit', id }),
  },
  {
    label: '核销',
    main: true,
    when: activity => activity.status === '已申请' && isOver(activity),
    run: ({ id }) => NavigationService.navigate('WriteOffAgentMarketActivity', { id }),
  },
  { label: '上传凭证', main: true, when: needsVoucher, send: uploadVoucher },
  {
    label: '删除',
    when: ({ status }) => status === '作废',
    send: ({ id }) => ask(api.custAgentActivity_deleteActivityByIdnd_POST, { id }),
    done: messageOf,
  },
  {
    label: '作废',
    when: canBeCancelled,
    confirm: '您的操作将会作废该活动并且只能重新发起活动申请，请问您继续吗？',
    send: ({ id }) => ask(api.custAgentActivity_terminalActivityByIdnd_POST, { id }),
    done: messageOf,
  },
  {
    label: '作废',
    when: activity => !canBeCancelled(activity),
    run: () => notice('只有申请中和核销中的活动才可以作废，请检查活动状态', { ok: '确定' }),
  },
];

const ActivityCard = ({ activity }: { activity: ListedAgentActivity }) => (
  <Card
    title={activity.activityTheme}
    right={activity.status}
    rightColour={['作废', '已核销'].includes(activity.status) ? undefined : palette.accent}
  >
    <Facts
      small
      rows={[
        ['活动承接代理商：', activity.custInfoName],
        [`${activity.marketCenterName ?? ''}  `, activity.orgName],
        ['开始时间：', activity.applyMonth],
        ['活动地址：', activity.activityPlace],
      ]}
    />
    <Actions of={actions} row={activity} />
  </Card>
);

/** An agent's marketing activities, from the application to the write-off. */
export default function AgentMarketActivity() {
  return (
    <ListScreen<ListedAgentActivity>
      title="市场活动"
      bar={[
        choice(
          '状态',
          'status',
          states.map(name => ({ key: name, name })),
        ),
      ]}
      drawer={criteria}
      load={(terms, pageNo) =>
        pages(api.custAgentActivity_getActivityListnd_POST, {
          ...emptyTerms,
          ...terms,
          pageNo,
          pageSize: 10,
        })
      }
      row={activity => <ActivityCard activity={activity} />}
      footer={() => (
        <MainButton
          label="新增"
          onPress={() => NavigationService.navigate('AddAgentMarketActivity', { type: 'add' })}
        />
      )}
      reloadOn="focus"
      empty="当前暂无活动"
    />
  );
}
