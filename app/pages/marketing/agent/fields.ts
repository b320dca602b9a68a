import { MainApiClient as api, options } from '../../../api';
import {
  ActivityFileupload,
  type Check,
  type Fact,
  type Field,
  isBlank,
  roundToCents,
  ShownError,
} from '../../../ComponentLibrary';
import { loadCentreOffices, loadCentres } from './load';
import { type AgentActivity, activityCosts } from './record';

/** For options that depend on the agent: throws `message` until one is chosen. */
export function requireAgent({ agent }: AgentActivity, message: string) {
  if (!agent || isBlank(agent)) throw new ShownError(message, 'info');
  return agent.key;
}
const noAgentMessage = '请选择活动承接代理（运营）商';

const allHeadFields: Field<AgentActivity>[] = [
  {
    kind: 'choice',
    key: 'centre',
    section: '承办方',
    label: '营销中心',
    options: loadCentres,
    required: '请选择营销中心',
    lookUp: async ({ centre, stored }) =>
      stored ? {} : { office: (await loadCentreOffices(centre))[0] },
  },
  {
    kind: 'choice',
    key: 'office',
    label: '办事处',
    options: ({ centre }) => loadCentreOffices(centre),
    required: '请选择办事处',
  },
  {
    kind: 'date',
    unit: 'month',
    key: 'month',
    label: '申请开始时间',
    required: '请选择申请开始时间',
  },
  {
    kind: 'find',
    key: 'agent',
    label: '承接代理（运营）商',
    placeholder: '输入名称查找',
    find: searchStr => options(api.custAgentActivity_getAgentnd_POST, { searchStr }),
    required: noAgentMessage,
    clears: ['distributors', 'shops'],
  },
  {
    kind: 'choices',
    key: 'distributors',
    label: '参与分销商',
    options: activity =>
      options(api.custAgentActivity_getDistributornd_POST, {
        agentId: requireAgent(activity, noAgentMessage),
      }),
    search: true,
  },
  {
    kind: 'choices',
    key: 'shops',
    label: '参与门店',
    options: activity =>
      options(api.custAgentActivity_getCyShopnd_POST, {
        agentId: requireAgent(activity, noAgentMessage),
      }),
    search: true,
  },
  {
    kind: 'text',
    key: 'theme',
    section: '活动安排',
    label: '活动主题',
    required: '请填写活动主题',
  },
  { kind: 'text', key: 'place', label: '活动地点', required: '请填写活动地点' },
  {
    kind: 'choice',
    key: 'attribute',
    label: '活动属性',
    options: () => options(api.custAgentActivity_getActivityAttributend_GET),
    required: '请选择活动属性',
  },
  { kind: 'amount', key: 'target', label: '活动目标(万元)', required: '请填写活动目标' },
  {
    kind: 'date',
    key: 'start',
    label: '活动开始时间',
    required: '请选择活动开始时间',
    fills: ({ start, end }) => (end < start ? { end: '' } : {}),
  },
  {
    kind: 'date',
    key: 'end',
    label: '活动结束时间',
    required: '请选择活动结束时间',
    min: ({ start }) => start,
  },
  {
    kind: 'amount',
    key: 'total',
    section: '投入申请',
    label: '各项投入合计(元)',
    required: '请输入各项投入合计(元)',
  },
  { kind: 'text', key: 'adCompany', label: '待制作广告公司', required: '请输入待制作广告公司' },
  {
    kind: 'find',
    key: 'manager',
    label: '办事处经理',
    placeholder: '输入姓名查找',
    find: searchStr => options(api.custAgentActivity_getUsersnd_POST, { searchStr }),
    required: '请选择办事处经理',
  },
  { kind: 'long', key: 'content', label: '活动申请原因', required: '请输入活动申请原因' },
];

/** Fields for these keys, in the given order. Missing values are reported in the same order. */
export const headFields = (...keys: (keyof AgentActivity)[]) =>
  keys.flatMap(key => allHeadFields.filter(field => field.key === key));

export const filesField = (key: 'pictures' | 'summaries' | 'vouchers', label: string) =>
  ({ kind: 'photos', key, label, uploader: ActivityFileupload, max: 9 }) as const;

const namesOf = (items: { name: string }[] = []) => items.map(({ name }) => name).join('、');

export const headFacts = (activity: AgentActivity): Fact[] => [
  ['营销中心', activity.centre?.name],
  ['办事处', activity.office?.name],
  ['承接代理（运营）商', activity.agent?.name],
  ['参与分销商', namesOf(activity.distributors)],
  ['参与门店', namesOf(activity.shops)],
  ['活动属性', activity.attribute?.name],
  ['活动地点', activity.place],
  ['活动目标(万元)', activity.target],
  ['活动开始时间', activity.start],
  ['活动结束时间', activity.end],
];

export const coversCosts: Check<AgentActivity> = [
  activity => Number(activity.total) < roundToCents(activityCosts(activity, 'amount')),
  '活动目标应当大于各项投入合计，单位为：元，请确认填写是否无误',
];

/** Also found while the tab with these lines is closed. */
export const groupCheck: Check<AgentActivity> = [
  ({ shares }) => shares.some(({ group }) => !group),
  '请选择物料组',
];
