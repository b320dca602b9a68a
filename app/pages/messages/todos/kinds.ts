import { MainApiClient as api, ask } from '../../../api';
import type { ToDo } from '../../../api/records/messages';
import {
  type Action,
  followMessage,
  type MessageTarget,
  repairDraft,
  ShownError,
  toPage,
} from '../../../ComponentLibrary';
import type { Params, RouteName } from '../../../core/NavigationService';
import { type Source, sourceOf } from '../message';
import { clockIn, contract, tellWhere, visit } from './openings';

/** A to-do leads to the page where it is done, and where that is seen afterwards. */
interface ToDoKind {
  open: (todo: ToDo, done: boolean) => MessageTarget | Promise<MessageTarget>;
  /** Nothing more is to be seen of it once it is done. */
  once?: boolean;
  labels?: [waiting: string, done: string];
}

const usual = ['待处理', '查看详情'] as const;

/** What was handed in can be looked at, and no longer changed. */
const handedIn = (todo: ToDo) => ({
  sourceId: todo.sourceId,
  type: `${todo.status}` === '1' ? 'hidden' : 'view',
});

/** What it is about stands in its source; nothing opens without that. */
const toSource =
  (route: RouteName, paramsOf: (source: Source, todo: ToDo) => Params) =>
  (todo: ToDo): MessageTarget => {
    const source = sourceOf(todo);
    return Object.keys(source).length ? { route, params: paramsOf(source, todo) } : undefined;
  };

/** By `targetUrl`. To-dos of any other kind are only read. */
const kinds: Record<string, ToDoKind> = {
  financialToDo: { open: tellWhere, labels: ['去签署', '查看详情'] },
  contractToDo: { open: contract, labels: ['去签署', '预览'] },
  consultationToDo: { open: toPage('Tododetails', ({ id }, done) => ({ id, type: done })) },
  shopTourToDo: { open: (todo, done) => (done ? visit(todo) : clockIn(todo)) },
  rectificationNotice: {
    open: toPage('Rectification', ({ id, sourceId, taskStatus }) => ({
      id,
      sourceId,
      read: taskStatus === '待业务员整改',
    })),
    once: true,
  },
  receivingAndReporting: { open: toPage('SubmitReportDetail', handedIn) },
  purchasePlanSubmission: { open: toPage('TakeGoodDetail', handedIn) },
  assessmentNotice: {
    open: ({ sourceId: id, sourceUrl }) => ({
      route: sourceUrl === 'SINGLE' ? 'AssessInfoDetail' : 'AssessInfoDetail2x',
      params: { id },
    }),
  },
  ToDoActivities: { open: toPage('AgentMarketActivity') },
  AgencyActivities: {
    open: toSource('WriteOffAgentMarketActivity', ({ id }) => ({ id })),
    once: true,
  },
  specialtyTodo: {
    open: toSource('SpecialtyTodo', (sourceUrl, { id }) => ({ id, sourceUrl })),
    once: true,
  },
  OldMachineOrders: {
    open: toPage('OldMachineOrdersDetail', ({ sourceUrl }) => ({ id: sourceUrl })),
    once: true,
  },
  ReportingAndRepairing: { open: ({ sourceUrl = '' }) => repairDraft(sourceUrl), once: true },
  PolicyRebate: {
    open: toPage('PolicyRebateTodo', ({ title, sourceUrl, sourceId }, isRead) => ({
      title,
      monthDate: sourceUrl,
      id: sourceId,
      isRead,
    })),
  },
  ServiceFeeReceipt: {
    open: toPage('SinglePay', ({ sourceUrl }) => ({ feeCode: sourceUrl })),
    once: true,
  },
};

/** Whether a colleague's account is given up. */
const cancellation = (label: string, type: 'agree' | 'disagree'): Action<ToDo> => ({
  label,
  async send({ id: taskId }) {
    const { code } = await ask(api.account_cancelAccountnd_POST, { taskId, type });
    if (`${code}` !== '0') throw new ShownError('操作失败');
  },
  done: '操作成功',
  leavesPage: true,
  main: type === 'agree',
});

/** What leads from a to-do to where it is done; nothing for those that are only read. */
export function todoActions({ targetUrl }: ToDo, done: boolean): Action<ToDo>[] {
  if (targetUrl === 'cancellationToDo' && !done)
    return [cancellation('驳回', 'disagree'), cancellation('通过', 'agree')];
  const kind = kinds[targetUrl];
  if (!kind || (done && kind.once)) return [];
  const [waiting, seen] = kind.labels ?? usual;
  return [
    {
      label: done ? seen : waiting,
      run: todo => followMessage(() => kind.open(todo, done)),
      // What was shown on the page itself may be done now.
      reloads: true,
      main: !done,
    },
  ];
}
