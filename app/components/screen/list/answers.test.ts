import dayjs from 'dayjs';
import {
  answersAfterReset,
  type CriterionValues,
  criteriaTerms,
  initialAnswers,
  withAnswers,
} from './answers';
import {
  choice,
  choices,
  dateRange,
  lastMonth,
  month,
  numberRange,
  openedFor,
  text,
} from './criteria';

const organisation = choice('销售组织', 'orgId', []);
const stores = choices('门店', 'shopIds', [], { dependsOn: 'orgId' });
const groups = choice('物料组', 'matkl', [], { dependsOn: 'shopIds' });
const created = dateRange('创建时间', 'createdDate');
const ordered = dateRange('订单日期', 'start', 'end', { initial: lastMonth });
const age = numberRange('库龄天数', 'age');
const criteria = [
  organisation,
  stores,
  groups,
  created,
  ordered,
  age,
  month('月份', 'month'),
  text('单号', 'no'),
];

const chosen = (...names: string[]) => names.map(name => ({ key: name, name }));
const may = dayjs('2026-05-03');

test.each<[string, CriterionValues, object]>([
  ['no answer', {}, {}],
  ['the option for all', { orgId: [{ key: '', name: '全部' }] }, { orgId: '' }],
  ['one option', { orgId: chosen('A') }, { orgId: 'A' }],
  ['several options', { shopIds: chosen('1', '2') }, { shopIds: '1,2' }],
  ['a range in one term', { createdDate: { end: may } }, { createdDate: '_2026-05-03' }],
  ['an empty range', { createdDate: {} }, { createdDate: '' }],
  ['a range in two terms', { 'start,end': { start: may } }, { start: '2026-05-03', end: '' }],
  ['numbers in one term', { age: { start: '30' } }, { age: '30_' }],
  ['a month', { month: { start: may } }, { month: '2026-05' }],
  ['a cleared text', { no: undefined }, { no: '' }],
])('criteriaTerms: %s', (_, answers, terms) => {
  expect(criteriaTerms(criteria, answers)).toEqual(terms);
});

test('withAnswers: clears dependent answers, unless they were changed together', () => {
  const previous = { orgId: chosen('A'), shopIds: chosen('1'), matkl: chosen('fridge') };
  expect(criteriaTerms(criteria, withAnswers(criteria, previous, { orgId: chosen('B') }))).toEqual({
    orgId: 'B',
    shopIds: '',
    matkl: '',
  });
  // Options that were loaded again have other objects, but the same keys.
  expect(withAnswers(criteria, previous, { orgId: chosen('A') })).toEqual(previous);
  const both = withAnswers(criteria, previous, { orgId: chosen('B'), shopIds: chosen('2') });
  expect(criteriaTerms(criteria, both)).toEqual({ orgId: 'B', shopIds: '2', matkl: '' });
});

test('initialAnswers: contains the initial values of the criteria', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 31, 12) });
  const terms = criteriaTerms(criteria, initialAnswers(criteria));
  expect(terms).toEqual({ start: '2026-02-28', end: '2026-03-31' });
});

test('answersAfterReset: restores required choices and clears all others', () => {
  const account = choice('账户', 'account', chosen('A', 'B'), { required: true });
  const testCriteria = [organisation, account, openedFor('taskId', '7')];
  const initial = initialAnswers(testCriteria);
  expect(criteriaTerms(testCriteria, initial)).toEqual({ account: 'A', taskId: '7' });
  const changed = withAnswers(testCriteria, initial, { account: chosen('B'), orgId: chosen('X') });
  expect(
    criteriaTerms(
      testCriteria,
      withAnswers(testCriteria, changed, answersAfterReset(testCriteria)),
    ),
  ).toEqual({
    account: 'A',
    orgId: '',
    taskId: '',
  });
  // A required choice can't be cleared.
  expect(criteriaTerms([account], withAnswers([account], changed, { account: [] }))).toEqual({
    account: 'A',
  });
});
