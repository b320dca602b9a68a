import dayjs from 'dayjs';
import type { Contact, Opportunity } from '../../api/records/potentialUsers';
import { answerText } from '../../components/screen/list/answers';
import { streetOf } from './address';
import { contactEntry } from './contacts/contactEntry';
import { followUp, returnVisit } from './contacts/kinds';
import { categoryIcon } from './icon';
import { dueDate } from './opportunity';
import { entryPeriod } from './period';
import { machineName } from './user/Homes';

const contact = (finish: Contact['finish']): Contact => ({
  id: 1,
  finish,
  visitWayName: '电话',
  finishVisitWayName: '到店',
  visitDateStr: '计划日',
  createDateStr: '创建日',
});

test.each([
  ['未完成', followUp, '电话跟进（计划）', '计划日'],
  ['未完成', returnVisit, '电话回访（计划）', '计划日'],
  ['超时', followUp, '未电话跟进', '创建日'],
  ['完成', followUp, '已到店跟进', '创建日'],
  ['完成', returnVisit, '已到店回访', '创建日'],
  ['新建', followUp, '电话', '创建日'],
] as const)(
  'contactEntry: returns the title and the type of date for status "%s"',
  (finish, kind, title, note) => {
    expect(contactEntry(contact(finish), kind)).toMatchObject({
      title,
      note,
      highlighted: finish === '未完成',
    });
  },
);

const lines = [5, 4, 6].map(month => ({
  spartId: '1',
  planBuyTimeStr: `2024-0${month}-01`,
  planBuyTime: Date.UTC(2024, month - 1),
}));
const opportunity = (changes: Partial<Opportunity>): Opportunity => ({
  id: 1,
  userId: 1,
  status: '3',
  planBuyTimeStr: '2024-07-01',
  detailList: lines,
  ...changes,
});

test('dueDate: returns the earliest date of several products, or the date of a single one', () => {
  expect(dueDate(opportunity({ type: '套购' }))).toBe('2024-04-01');
  const datesAsTexts = lines.map(line => ({ ...line, planBuyTime: line.planBuyTimeStr }));
  expect(dueDate(opportunity({ type: '套购', detailList: datesAsTexts }))).toBe('2024-04-01');
  expect(dueDate(opportunity({ type: '单品' }))).toBe('2024-07-01');
  const undated = [{ spartId: '1', planBuyTimeStr: '待定' }, ...lines];
  expect(dueDate(opportunity({ type: '套购', detailList: undated }))).toBe('待定');
});

test('streetOf: removes the region', () => {
  const region = {
    provinceCode: '37',
    provinceName: '山东省',
    cityCode: '3702',
    cityName: '青岛市',
  };
  expect(streetOf(opportunity({ ...region, addressFull: '山东省青岛市云岭路18号' }))).toBe(
    '云岭路18号',
  );
  expect(streetOf(opportunity({ ...region, addressFull: '云岭路18号' }))).toBe('云岭路18号');
  expect(streetOf(opportunity({ ...region, address: '', addressFull: '山东省青岛市' }))).toBe('');
});

test('categoryIcon, machineName: return the picture and the name of an appliance', () => {
  expect(categoryIcon('电视', true)).toMatch(/\/assets\/images\/potential\/ds1\.png$/);
  expect(categoryIcon('生态商品')).toMatch(/potential\/2\.png$/);
  const fridge = { spartId: '1', spartName: '冰箱' };
  expect(machineName({ ...fridge, brand: '澜岳', product: 'BCD' })).toBe('冰箱(澜岳-BCD)');
  expect(machineName({ ...fridge, brand: '澜岳' })).toBe('冰箱(澜岳)');
  expect(machineName(fridge)).toBe('冰箱');
});

test('entryPeriod: ends today by default, and is empty without a start', () => {
  const write = entryPeriod.toTerms as (span?: object) => object;
  const start = dayjs('2024-01-05');
  const today = dayjs().format('YYYY-MM-DD');
  expect(write({ start })).toEqual({ inCreatedDate: `2024-01-05_${today}` });
  expect(write({ start, end: dayjs('2024-02-04') })).toEqual({
    inCreatedDate: '2024-01-05_2024-02-04',
  });
  expect(write({ end: start })).toEqual({ inCreatedDate: '' });
  expect(answerText(entryPeriod, { end: start })).toBe('');
});
