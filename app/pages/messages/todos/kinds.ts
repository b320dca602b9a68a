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
import { type SourceData, sourceOf } from '../message';
import { clockInTarget, contractTarget, showElsewhere, visitTarget } from './targets';

/** How the to-dos of one type are opened, before and after they are done. */
interface ToDoKind {
  open: (todo: ToDo, isDone: boolean) => MessageTarget | Promise<MessageTarget>;
  /** The to-do can't be opened any more once it is done. */
  hiddenWhenDone?: boolean;
  labels?: [waiting: string, done: string];
}

const defaultLabels = ['待处理', '查看详情'] as const;

/** With "hidden", a report that was already submitted can't be changed. */
const reportParams = (todo: ToDo) => ({
  sourceId: todo.sourceId,
  type: `${todo.status}` === '1' ? 'hidden' : 'view',
});

/** Opens a page with params from the to-do's source data. Opens nothing without these data. */
const toSource =
  (route: RouteName, paramsOf: (source: SourceData, todo: ToDo) => Params) =>
  (todo: ToDo): MessageTarget => {
    const source = sourceOf(todo);
    return Object.keys(source).length ? { route, params: paramsOf(source, todo) } : undefined;
  };

/** By `targetUrl`. Other to-dos can't be opened. */
const kinds: Record<string, ToDoKind> = {
  financialToDo: { open: showElsewhere, labels: ['去签署', '查看详情'] },
  contractToDo: { open: contractTarget, labels: ['去签署', '预览'] },
  consultationToDo: { open: toPage('Tododetails', ({ id }, isDone) => ({ id, type: isDone })) },
  shopTourToDo: { open: (todo, isDone) => (isDone ? visitTarget(todo) : clockInTarget(todo)) },
  rectificationNotice: {
    open: toPage('Rectification', ({ id, sourceId, taskStatus }) => ({
      id,
      sourceId,
      read: taskStatus === '待业务员整改',
    })),
    hiddenWhenDone: true,
  },
  receivingAndReporting: { open: toPage('SubmitReportDetail', reportParams) },
  purchasePlanSubmission: { open: toPage('TakeGoodDetail', reportParams) },
  assessmentNotice: {
    open: ({ sourceId: id, sourceUrl }) => ({
      route: sourceUrl === 'SINGLE' ? 'AssessInfoDetail' : 'AssessInfoDetail2x',
      params: { id },
    }),
  },
  ToDoActivities: { open: toPage('AgentMarketActivity') },
  AgencyActivities: {
    open: toSource('WriteOffAgentMarketActivity', ({ id }) => ({ id })),
    hiddenWhenDone: true,
  },
  specialtyTodo: {
    open: toSource('SpecialtyTodo', (sourceUrl, { id }) => ({ id, sourceUrl })),
    hiddenWhenDone: true,
  },
  OldMachineOrders: {
    open: toPage('OldMachineOrdersDetail', ({ sourceUrl }) => ({ id: sourceUrl })),
    hiddenWhenDone: true,
  },
  ReportingAndRepairing: {
    open: ({ sourceUrl = '' }) => repairDraft(sourceUrl),
    hiddenWhenDone: true,
  },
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
    hiddenWhenDone: true,
  },
};

/** Accepts or rejects a colleague's request to cancel their account. */
const cancellationAction = (label: string, type: 'agree' | 'disagree'): Action<ToDo> => ({
  label,
  async send({ id: taskId }) {
    const { code } = await ask(api.account_cancelAccountnd_POST, { taskId, type });
    if (`${code}` !== '0') throw new ShownError('操作失败');
  },
  done: '操作成功',
  leavesPage: true,
  main: type === 'agree',
});

/** The actions of a to-do. Empty for to-dos that can't be opened. */
export function todoActions({ targetUrl }: ToDo, isDone: boolean): Action<ToDo>[] {
  if (targetUrl === 'cancellationToDo' && !isDone)
    return [cancellationAction('驳回', 'disagree'), cancellationAction('通过', 'agree')];
  const kind = kinds[targetUrl];
  if (!kind || (isDone && kind.hiddenWhenDone)) return [];
  const [openLabel, doneLabel] = kind.labels ?? defaultLabels;
  return [
    {
      label: isDone ? doneLabel : openLabel,
      run: todo => followMessage(() => kind.open(todo, isDone)),
      // The user may have done the to-do on the opened page.
      reloads: true,
      main: !isDone,
    },
  ];
}
