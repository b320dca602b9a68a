import { appointmentText, isOver, slots } from './appointment';
import { blankReportLine } from './load';
import {
  productOf,
  type ReportLine,
  reportOfOne,
  reportOfSeveral,
  type ServiceReport,
  serviceOf,
} from './report';

const [morning, afternoon, , allDay] = slots as [(typeof slots)[0], ...typeof slots];
const day = '2024-05-03';

const fridge = {
  model: 'BCD-520',
  colour: '灰',
  spart: '冰箱',
  documentDate: '2024-04-01',
  buyId: 7,
};
const washers = { id: 203, spartName: '洗衣机', spartCode: 'XYJ' };
const drum = { ...washers, id2: 31, spartName2: '滚筒洗衣机', spartCode2: 'XYJ1' };

const line = (more: Partial<ReportLine>): ReportLine => ({
  ...blankReportLine(),
  appointment: { day, slot: morning },
  ...more,
});
const report = (...lines: ReportLine[]): ServiceReport => ({
  phone: '13900001111',
  contact: '林晓',
  street: '云岭路18号',
  storePhone: '0532-1',
  lines,
  regions: { town: { key: '370212001000', name: '中韩街道' } },
  store: { key: 'S700101', name: '旗舰店' },
});

test.each<[string, Partial<ReportLine>, object]>([
  [
    'identifies a purchase by its model',
    { product: productOf(fridge), buyDate: '2024-04-01' },
    {
      id: '',
      productCode: 'BCD-520',
      logSpartName: '冰箱',
      spartId: '',
      spartItemId: '',
      buyId: 7,
      buyDateStr: '2024-04-01 00:00:00',
      reportRange: 2,
      reportDateStr: '2024-05-03 12:30:00',
      describe: undefined,
      scripUrl: '',
      num: 1,
    },
  ],
  [
    'identifies a type of product by its family',
    { product: productOf(drum), appointment: { day, slot: allDay as (typeof slots)[0] } },
    {
      id: 203,
      productCode: '',
      spartId: 203,
      spartName: '洗衣机',
      spartItemId: 31,
      buyDateStr: '',
      reportRange: 1,
      reportDateStr: '2024-05-03 00:00:00',
    },
  ],
  [
    'keeps the id of a draft if another product is chosen',
    { service: serviceOf(2), draft: 88, product: productOf(drum), text: '不脱水' },
    { id: 88, spartId: 203, installRepairType: 2, describe: '不脱水' },
  ],
])('reportOfSeveral: %s', (_, changes, expected) => {
  expect(reportOfSeveral(report(line(changes))).productList).toEqual([
    expect.objectContaining(expected),
  ]);
});

test('reportOfOne: puts product fields at the top level', () => {
  const payload = reportOfOne(report(line({ product: productOf(fridge) })));
  expect(payload).toMatchObject({
    userPhone: '13900001111',
    townCode: '370212001000',
    shopKdvCode: 'S700101',
    shopId: '',
    productCode: 'BCD-520',
    colour: '灰',
    describe: '',
  });
  expect(payload).not.toHaveProperty('num');
});

test('isOver: compares the end of the time slot with the current time', () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 3, 12, 30) });
  expect(isOver({ day, slot: morning })).toBe(true);
  expect(isOver({ day, slot: afternoon as (typeof slots)[0] })).toBe(false);
  expect(isOver({ day: '2024-05-04', slot: morning })).toBe(false);
  jest.useRealTimers();
  expect(appointmentText({ day, slot: morning })).toBe('05月03日[周五]08:30-12:30(上午)');
});
