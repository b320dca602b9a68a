import dayjs from 'dayjs';
import {
  type CriterionValues,
  criteriaTerms,
  emptiedCriteria,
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
  ['nothing asked, nothing sent', {}, {}],
  ['all', { orgId: [{ key: '', name: '全部' }] }, { orgId: '' }],
  ['one of several', { orgId: chosen('A') }, { orgId: 'A' }],
  ['several', { shopIds: chosen('1', '2') }, { shopIds: '1,2' }],
  ['a range in one term', { createdDate: { end: may } }, { createdDate: '_2026-05-03' }],
  ['an empty range', { createdDate: {} }, { createdDate: '' }],
  ['a range in two terms', { 'start,end': { start: may } }, { start: '2026-05-03', end: '' }],
  ['numbers in one term', { age: { start: '30' } }, { age: '30_' }],
  ['a month', { month: { start: may } }, { month: '2026-05' }],
  ['a text given up', { no: undefined }, { no: '' }],
])('%s', (_, answers, terms) => {
  expect(criteriaTerms(criteria, answers)).toEqual(terms);
});

test('a new choice empties all that hang on it, but not what was chosen with it', () => {
  const before = { orgId: chosen('A'), shopIds: chosen('1'), matkl: chosen('fridge') };
  expect(criteriaTerms(criteria, withAnswers(criteria, before, { orgId: chosen('B') }))).toEqual({
    orgId: 'B',
    shopIds: '',
    matkl: '',
  });
  // The same choice from another load of the options is still the same.
  expect(withAnswers(criteria, before, { orgId: chosen('A') })).toEqual(before);
  const both = withAnswers(criteria, before, { orgId: chosen('B'), shopIds: chosen('2') });
  expect(criteriaTerms(criteria, both)).toEqual({ orgId: 'B', shopIds: '2', matkl: '' });
});

test('a list begins with what its criteria say', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 31, 12) });
  const terms = criteriaTerms(criteria, initialAnswers(criteria));
  expect(terms).toEqual({ start: '2026-02-28', end: '2026-03-31' });
});

test('an emptied drawer: what always stands goes back to its beginning, what the list was opened for ends', () => {
  const account = choice('账户', 'account', chosen('A', 'B'), { required: true });
  const all = [organisation, account, openedFor('taskId', '7')];
  const begun = initialAnswers(all);
  expect(criteriaTerms(all, begun)).toEqual({ account: 'A', taskId: '7' });
  const other = withAnswers(all, begun, { account: chosen('B'), orgId: chosen('X') });
  expect(criteriaTerms(all, withAnswers(all, other, emptiedCriteria(all)))).toEqual({
    account: 'A',
    orgId: '',
    taskId: '',
  });
  // A second tap on the option that stands takes nothing away.
  expect(criteriaTerms([account], withAnswers([account], other, { account: [] }))).toEqual({
    account: 'A',
  });
});
