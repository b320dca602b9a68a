/*
 * Tests the actions of notices without drawing any cards: their labels, the pages they open and
 * whether they mark the notice as read. Navigation is replaced by a spy and `markAsRead` by a
 * mock, which the tests share and which are cleared before each one. `markNoticeAsRead` itself
 * isn't run. Tests that load data first create a test back end and sign in, and only then run an
 * action.
 */
import { backend, signIn } from '../../../../test/backend';
import type { Notice } from '../../../api/records/messages';
import { NavigationService } from '../../../ComponentLibrary';
import { dialler } from '../../../platform/dialler';
import { followUpActions, userOf } from './followUp';
import { noticeActions } from './kinds';

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
const markAsRead = jest.fn();
// Clears the recorded calls, so that counts start at 0 in each test, but keeps the empty
// implementation of `navigate`.
beforeEach(() => jest.clearAllMocks());

/**
 * An unread notice by default. `fields` comes last, so it can replace any default, including the
 * `sourceId` 7 that many expected params contain.
 */
const notice = (targetUrl: string, fields: Partial<Notice> = {}): Notice => ({
  id: 1,
  status: '0',
  title: '',
  sourceId: 7,
  targetUrl,
  ...fields,
});
/**
 * The id 9 differs from the default `sourceId` 7, which proves that a ticket's page gets its id
 * from the source.
 */
const ticketSource = (qvzStatus: string) => JSON.stringify({ id: 9, code: 'WT9', qvzStatus });

// Each row has the `targetUrl`, the changed fields, the label, the route and its params. The three
// tickets show that the label depends on both `qvzStatus` and the notice's status. The last row
// has a plain address as its `sourceUrl`, which is passed on as it is.
test.each<[string, Partial<Notice>, string, string, object]>([
  ['informationReply', {}, '查看详情', 'Advisorydetails', { id: 7 }],
  ['claimNoticeForFunds', {}, '查看详情', 'ClaimProcessing', { type: { id: 7 } }],
  ['overageWarning', {}, '查看详情', 'StorageAge', { isWarning: 'YC' }],
  ['questionReply', { sourceUrl: ticketSource('') }, '待回复', 'ProblemCommunication', { id: 9 }],
  [
    'questionReply',
    { sourceUrl: ticketSource('EVALUATE') },
    '待评价',
    'ProblemCommunication',
    { id: 9 },
  ],
  [
    'questionReply',
    { sourceUrl: ticketSource('EVALUATE'), status: '1' },
    '查看详情',
    'ProblemCommunication',
    { id: 9 },
  ],
  [
    'ActivityPlanNotification',
    { sourceUrl: 'https://example.com/plan' },
    '查看详情',
    'PublicWebview',
    { url: 'https://example.com/plan', title: '政策方案通知' },
  ],
])(
  'noticeActions: opens the page for %s, and marks the notice as read (%#)',
  async (targetUrl, fields, label, route, params) => {
    const testedNotice = notice(targetUrl, fields);
    const [action] = noticeActions(testedNotice, markAsRead);
    expect(action?.label).toBe(label);
    await action?.run?.(testedNotice);
    expect(navigate).toHaveBeenCalledWith(route, params);
    // Also holds for the row with status 1, because `noticeActions` doesn't look at the status
    // before it calls `markAsRead`.
    expect(markAsRead).toHaveBeenCalledTimes(1);
  },
);

test('noticeActions: keeps to-dos unread, and fails for notices without data', async () => {
  const activity = notice('AgencyActivities', { sourceUrl: '{"id":5}' });
  await noticeActions(activity, markAsRead)[0]?.run?.(activity);
  expect(navigate).toHaveBeenCalledWith('AddAgentMarketActivity', { id: 5, type: 'edit' });

  // Without a `sourceUrl` there is no ticket id, so `open` returns undefined and the action
  // rejects.
  const noticeWithoutSource = notice('questionReply');
  await expect(
    noticeActions(noticeWithoutSource, markAsRead)[0]?.run?.(noticeWithoutSource),
  ).rejects.toThrow('暂无数据');
  // Covers both runs: the first kind is never marked by opening it, and the second failed before
  // the marking.
  expect(markAsRead).not.toHaveBeenCalled();
  expect(noticeActions(notice('none'), markAsRead)).toEqual([]);
});

test('noticeActions: opens the page for the type of an order', async () => {
  const standin = backend();
  await signIn(standin);
  const run = (orderNotice: Notice) =>
    noticeActions(orderNotice, markAsRead)[0]?.run?.(orderNotice);
  await run(notice('orderStatusChange'));
  expect(navigate).toHaveBeenCalledWith('NewOrderDetail', { id: 7 });
  expect(markAsRead).toHaveBeenCalledTimes(1);

  const sale = standin.world.orders.find(({ sellerId }) => sellerId === 501);
  const saleNotice = notice('salesOrderMessage', { sourceId: sale?.id ?? 0 });
  await run(saleNotice);
  expect(navigate).toHaveBeenLastCalledWith('NewTheorderdetails', { id: sale?.id });
  // The default id 7 opened a purchase order above, but there is no sales order for it.
  await expect(run(notice('salesOrderMessage'))).rejects.toThrow('暂无数据');
  // One call for the purchase order and one for the sale. The failed run adds none, since sales
  // are marked after opening.
  expect(markAsRead).toHaveBeenCalledTimes(2);
});

// Each row has the order code, the status, the expected user and the labels of the allowed
// actions. `dmp@778@x` shows that a third part is ignored, and `778` that a code without an origin
// has no id but can still offer messages and calls.
test.each([
  ['user@778', '0', { phoneType: 1, id: '778' }, ['查看详情', '发短信', '打电话']],
  ['user@778', '1', { phoneType: 1, id: '778' }, ['查看详情']],
  ['dmp@778@x', '0', { phoneType: 2, id: '778' }, ['发短信', '打电话']],
  ['crm@778', '0', { phoneType: 3, id: '778' }, ['打电话']],
  ['778', '0', { phoneType: 0, id: undefined }, ['发短信', '打电话']],
])(
  'userOf, followUpActions: return the user and the actions for order code %s and status %s',
  (orderCode, status, user, labels) => {
    const testedNotice = notice('followUpInform', { orderCode, status });
    expect(userOf(testedNotice)).toEqual(user);
    // `run` doesn't check `when`, so the test applies it here. The empty object is a caller number
    // that nobody has entered yet.
    const allowed = followUpActions(markAsRead, {}).filter(
      ({ when }) => when?.(testedNotice) ?? true,
    );
    expect(allowed.map(({ label }) => label)).toEqual(labels);
  },
);

test("followUpActions: opens the phone's messages app to write to the dealer's potential users", async () => {
  const write = jest.spyOn(dialler, 'write').mockResolvedValue();
  const standin = backend();
  await signIn(standin);
  const potentialUser = standin.world.potentialUsers[0];
  const testedNotice = notice('followUpInform', { orderCode: `user@${potentialUser?.id}` });
  // Index 1 is the text message. The origin `user` gives type 1, the only one that uses
  // `dialler.write`.
  await followUpActions(markAsRead, {})[1]?.run?.(testedNotice);
  expect(write).toHaveBeenCalledWith(potentialUser?.phone);
  expect(markAsRead).toHaveBeenCalledTimes(1);

  // The phone number of a lead is part of the notice.
  const sourceUrl = JSON.stringify({ navigate: 1, clueId: 3, userPhone: '139' });
  // `navigate: 1` turns the same notice into a lead.
  await followUpActions(markAsRead, {})[1]?.run?.({ ...testedNotice, sourceUrl });
  expect(write).toHaveBeenLastCalledWith('139');
  // The one request is from the first run; the lead's run made none.
  expect(standin.sent('findPhone')).toHaveLength(1);
});
