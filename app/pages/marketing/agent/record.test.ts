import { invested } from './head';
import { activityOf, costTotals, planOf, withDeletedLines, writeOffOf } from './record';

const stored = {
  id: 7,
  processInstId: 'P1',
  fxCust: ['V1,V2'],
  fxCustName: '甲,乙',
  attachs: [
    { id: 1, attachPath: 'a' },
    { id: 2, attachPath: 'b' },
  ],
  productLineDtoList: [{ id: 11, matklId: 201, matklName: '冰箱', applyCost: 300 }],
  matklDtoList: [
    { id: 21, type: '拱门', num: 2, price: 12.5, remark: '红' },
    { id: 22, type: '单页', num: 3 },
  ],
};
const activity = activityOf(stored);

test('lines without a price count as pieces, and as nothing in the amount', () => {
  expect(costTotals(activity.matkl)).toEqual({ num: 5, amount: 25, realNum: 0, realAmount: 0 });
});

test.each([
  ['3.3', false],
  ['3.29', true],
])('three lines of 1.1 yuan cost more than %s: %s', (total, more) => {
  const [line] = activity.matkl;
  const matkl = [{ ...line, num: 3, price: '1.1' }] as typeof activity.matkl;
  expect(invested[0]({ ...activity, total, matkl }, 1)).toBe(more);
});

test('a plan is sent with its subtotals, and with what is gone, in the order in which it went', () => {
  const [first, second] = activity.matkl;
  const without = (changes: Partial<typeof activity>, before = activity) => {
    const after = { ...before, ...changes };
    return { ...after, ...withDeletedLines(after) };
  };
  const added = { type: '横幅', num: 4, price: '2.5', note: '', realNum: '', realPrice: '' };
  const changed = without(
    { shares: [] },
    without({ matkl: [first, added] as typeof activity.matkl }),
  );
  expect(second?.id).toBe(22);
  expect(planOf({ ...changed, pictures: activity.pictures.slice(1) })).toMatchObject({
    id: 7,
    processInstId: 'P1',
    fxCust: ['V1', 'V2'],
    delDetails: [22, 11],
    attachs: [{ id: 2 }],
    deleteAttachs: [stored.attachs[0]],
    productLineDtoList: [],
    mediaDtoList: [],
    matklDtoList: [
      { id: 21, type: '拱门', num: 2, price: 12.5, total: 25, remark: '红' },
      { id: '', type: '横幅', num: 4, price: '2.5', total: 10, remark: '' },
    ],
  });
  expect(planOf(activityOf())).toMatchObject({ id: 0, delDetails: [], processInstId: '' });
});

test('a write-off keeps every line, also those about which nothing was entered', () => {
  const [first, second] = activity.matkl as [
    (typeof activity.matkl)[0],
    (typeof activity.matkl)[0],
  ];
  const matkl = [{ ...first, realNum: 4, realPrice: '2.5' }, second];
  expect(writeOffOf({ ...activity, matkl, realTotal: '10' })).toMatchObject({
    id: 7,
    realTotalMoney: '10',
    delDetails: [],
    matklDtoList: [
      { id: 21, total: 25, realNum: 4, realPrice: '2.5', realTotal: 10 },
      { id: 22, total: 0, realNum: 0, realPrice: '', realTotal: 0 },
    ],
    productLineDtoList: [{ id: 11, matklId: 201, matklName: '冰箱', writeOffAmount: '' }],
  });
});
