import { backend, signIn } from '../../../../test/backend';
import type { ToDo } from '../../../api/records/messages';
import { NavigationService } from '../../../ComponentLibrary';
import { todoActions } from './kinds';

jest.mock('../../../components/getPosition', () => ({
  getPosition: async () => ({ longitude: 120.4, latitude: 36.1 }),
}));

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
beforeEach(() => jest.clearAllMocks());

const todo = (targetUrl: string, fields: Partial<ToDo> = {}): ToDo => ({
  id: 1,
  status: '0',
  title: '标题',
  sourceId: 7,
  targetUrl,
  ...fields,
});
const labels = (testedTodo: ToDo, isDone: boolean) =>
  todoActions(testedTodo, isDone).map(({ label }) => label);
const runFirstAction = (testedTodo: ToDo, isDone = false) =>
  todoActions(testedTodo, isDone)[0]?.run?.(testedTodo);

test.each([
  ['contractToDo', ['去签署'], ['预览']],
  ['financialToDo', ['去签署'], ['查看详情']],
  ['PolicyRebate', ['待处理'], ['查看详情']],
  ['rectificationNotice', ['待处理'], []],
  ['cancellationToDo', ['驳回', '通过'], []],
  ['somethingNew', [], []],
])('todoActions: for %s returns %j, and %j once it is done', (kind, openLabels, doneLabels) => {
  expect(labels(todo(kind), false)).toEqual(openLabels);
  expect(labels(todo(kind), true)).toEqual(doneLabels);
});

test.each<[string, Partial<ToDo>, boolean, string, object | undefined]>([
  ['consultationToDo', {}, true, 'Tododetails', { id: 1, type: true }],
  ['assessmentNotice', { sourceUrl: 'SINGLE' }, false, 'AssessInfoDetail', { id: 7 }],
  ['assessmentNotice', { sourceUrl: '' }, true, 'AssessInfoDetail2x', { id: 7 }],
  ['receivingAndReporting', {}, false, 'SubmitReportDetail', { sourceId: 7, type: 'view' }],
  [
    'purchasePlanSubmission',
    { status: '1' },
    true,
    'TakeGoodDetail',
    { sourceId: 7, type: 'hidden' },
  ],
  [
    'rectificationNotice',
    { taskStatus: '待业务员整改' },
    false,
    'Rectification',
    { id: 1, sourceId: 7, read: true },
  ],
  [
    'specialtyTodo',
    { sourceUrl: '{"checkId":9}' },
    false,
    'SpecialtyTodo',
    { id: 1, sourceUrl: { checkId: 9 } },
  ],
  ['AgencyActivities', { sourceUrl: '{"id":5}' }, false, 'WriteOffAgentMarketActivity', { id: 5 }],
  [
    'PolicyRebate',
    { sourceUrl: '2024-05', sourceId: '1,2' },
    true,
    'PolicyRebateTodo',
    { title: '标题', monthDate: '2024-05', id: '1,2', isRead: true },
  ],
  ['ServiceFeeReceipt', { sourceUrl: 'FWF1' }, false, 'SinglePay', { feeCode: 'FWF1' }],
  ['shopTourToDo', { sourceId: '7,42' }, true, 'ClockinDetail', { id: '42' }],
  ['shopTourToDo', { sourceId: '7' }, true, 'Clockin', undefined],
])('todoActions: for %s %j, done: %s, opens %s', async (kind, fields, isDone, route, params) => {
  await runFirstAction(todo(kind, fields), isDone);
  expect(navigate.mock.calls).toEqual([[route, params && expect.objectContaining(params)]]);
});

test('todoActions: opens nothing without readable source data', async () => {
  await expect(runFirstAction(todo('specialtyTodo', { sourceUrl: '{"checkId"' }))).rejects.toThrow(
    '暂无数据',
  );
  expect(navigate).not.toHaveBeenCalled();
});

test("clockInTarget: opens the to-do's store, or the list of visits if the store isn't nearby", async () => {
  const standin = backend();
  await signIn(standin);
  await runFirstAction(todo('shopTourToDo', { orgName: '海岚电器黄岛店' }));
  expect(navigate).toHaveBeenLastCalledWith('Newclock', {
    shop: expect.objectContaining({ shopFullName: '海岚电器黄岛店' }),
  });
  await runFirstAction(todo('shopTourToDo', { orgName: '别处' }));
  expect(navigate).toHaveBeenLastCalledWith('Clockin', undefined);
  await expect(runFirstAction(todo('shopTourToDo', { sourceId: '' }))).rejects.toThrow(
    '当前门店无法打卡',
  );
});

test('todoActions: opens the draft of a repair with its data', async () => {
  const standin = backend();
  await signIn(standin);
  const draft = standin.world.repairs.find(repair => repair.draft && repair.customerId === 501);
  await runFirstAction(todo('ReportingAndRepairing', { sourceUrl: `${draft?.id}` }));
  expect(navigate).toHaveBeenCalledWith(
    'ReportingAndRepairingAdd2',
    expect.objectContaining({
      type: '4',
      store: { fullName: '海岚电器崂山旗舰店', kdvCode: 'S700101' },
      productArr: [expect.objectContaining({ id: `${draft?.id}`, repairFlag: 1, num: 1 })],
    }),
  );
});

test('contractTarget: opens the address that the back end returns', async () => {
  const standin = backend();
  await signIn(standin);
  const openTodo = standin.world.messages.todos.find(
    candidate => candidate.to === 501 && candidate.targetUrl === 'contractToDo',
  );
  const testedTodo = todo('contractToDo', { id: openTodo?.id });
  await runFirstAction(testedTodo);
  expect(navigate).toHaveBeenLastCalledWith('Contractissigned', {
    uri: expect.stringContaining(`/contract/${openTodo?.id}`),
  });
  await runFirstAction(testedTodo, true);
  expect(standin.sent('task/link').map(({ fields }) => fields.type)).toEqual([
    'docDetail',
    'docView',
  ]);
});
