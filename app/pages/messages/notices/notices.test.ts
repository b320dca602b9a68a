import { backend, signIn } from '../../../../test/backend';
import type { Notice } from '../../../api/records/messages';
import { NavigationService } from '../../../ComponentLibrary';
import { dialler } from '../../../platform/dialler';
import { followUps, userOf } from './followUp';
import { actionsOf } from './kinds';

const opened = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
const read = jest.fn();
beforeEach(() => jest.clearAllMocks());

const notice = (targetUrl: string, more: Partial<Notice> = {}): Notice => ({
  id: 1,
  status: '0',
  title: '',
  sourceId: 7,
  targetUrl,
  ...more,
});
const ticket = (qvzStatus: string) => JSON.stringify({ id: 9, code: 'WT9', qvzStatus });

test.each<[string, Partial<Notice>, string, string, object]>([
  ['informationReply', {}, '查看详情', 'Advisorydetails', { id: 7 }],
  ['claimNoticeForFunds', {}, '查看详情', 'ClaimProcessing', { type: { id: 7 } }],
  ['overageWarning', {}, '查看详情', 'StorageAge', { isWarning: 'YC' }],
  ['questionReply', { sourceUrl: ticket('') }, '待回复', 'ProblemCommunication', { id: 9 }],
  ['questionReply', { sourceUrl: ticket('EVALUATE') }, '待评价', 'ProblemCommunication', { id: 9 }],
  [
    'questionReply',
    { sourceUrl: ticket('EVALUATE'), status: '1' },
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
])('%s leads on, and is read then %#', async (targetUrl, more, label, route, params) => {
  const about = notice(targetUrl, more);
  const [action] = actionsOf(about, read);
  expect(action?.label).toBe(label);
  await action?.run?.(about);
  expect(opened).toHaveBeenCalledWith(route, params);
  expect(read).toHaveBeenCalledTimes(1);
});

test('what is to be done stays unread; without anything to open it says so', async () => {
  const activity = notice('AgencyActivities', { sourceUrl: '{"id":5}' });
  await actionsOf(activity, read)[0]?.run?.(activity);
  expect(opened).toHaveBeenCalledWith('AddAgentMarketActivity', { id: 5, type: 'edit' });

  const lost = notice('questionReply');
  await expect(actionsOf(lost, read)[0]?.run?.(lost)).rejects.toThrow('暂无数据');
  expect(read).not.toHaveBeenCalled();
  expect(actionsOf(notice('none'), read)).toEqual([]);
});

test('an order opens the page of its kind: a purchase is read at the tap, a sale once it is found', async () => {
  const standin = backend();
  await signIn(standin);
  const run = (about: Notice) => actionsOf(about, read)[0]?.run?.(about);
  await run(notice('orderStatusChange'));
  expect(opened).toHaveBeenCalledWith('NewOrderDetail', { id: 7 });
  expect(read).toHaveBeenCalledTimes(1);

  const sold = standin.world.orders.find(({ sellerId }) => sellerId === 501);
  const about = notice('salesOrderMessage', { sourceId: sold?.id ?? 0 });
  await run(about);
  expect(opened).toHaveBeenLastCalledWith('NewTheorderdetails', { id: sold?.id });
  await expect(run(notice('salesOrderMessage'))).rejects.toThrow('暂无数据');
  expect(read).toHaveBeenCalledTimes(2);
});

test.each([
  ['user@778', '0', { phoneType: 1, id: '778' }, ['查看详情', '发短信', '打电话']],
  ['user@778', '1', { phoneType: 1, id: '778' }, ['查看详情']],
  ['dmp@778@x', '0', { phoneType: 2, id: '778' }, ['发短信', '打电话']],
  ['crm@778', '0', { phoneType: 3, id: '778' }, ['打电话']],
  ['778', '0', { phoneType: 0, id: undefined }, ['发短信', '打电话']],
])('whoever may buy is reached by origin: %s, %s', (orderCode, status, user, labels) => {
  const about = notice('followUpInform', { orderCode, status });
  expect(userOf(about)).toEqual(user);
  const allowed = followUps(read, {}).filter(({ when }) => when?.(about) ?? true);
  expect(allowed.map(({ label }) => label)).toEqual(labels);
});

test('a user whom the dealer knows is written to with the phone’s own editor', async () => {
  const write = jest.spyOn(dialler, 'write').mockResolvedValue();
  const standin = backend();
  await signIn(standin);
  const known = standin.world.potentialUsers[0];
  const about = notice('followUpInform', { orderCode: `user@${known?.id}` });
  await followUps(read, {})[1]?.run?.(about);
  expect(write).toHaveBeenCalledWith(known?.phone);
  expect(read).toHaveBeenCalledTimes(1);

  // A lead brings its number with it.
  const sourceUrl = JSON.stringify({ navigate: 1, clueId: 3, userPhone: '139' });
  await followUps(read, {})[1]?.run?.({ ...about, sourceUrl });
  expect(write).toHaveBeenLastCalledWith('139');
  expect(standin.sent('findPhone')).toHaveLength(1);
});
