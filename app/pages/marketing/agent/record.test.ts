import { coversCosts } from './fields';
import {
  activityOf,
  applicationPayload,
  costTotals,
  withDeletedLines,
  writeOffPayload,
} from './record';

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

test('costTotals: includes the pieces of lines without a price', () => {
  expect(costTotals(activity.matkl)).toEqual({ num: 5, amount: 25, realNum: 0, realAmount: 0 });
});

test.each([
  ['3.3', false],
  ['3.29', true],
])('coversCosts: 3 × 1.1 yuan exceed a total of %s: %s', (total, exceeds) => {
  const [line] = activity.matkl;
  const matkl = [{ ...line, num: 3, price: '1.1' }] as typeof activity.matkl;
  expect(coversCosts[0]({ ...activity, total, matkl }, 1)).toBe(exceeds);
});

test('applicationPayload: contains subtotals, and deleted lines in the order of deletion', () => {
  const [first, second] = activity.matkl;
  const edit = (changes: Partial<typeof activity>, before = activity) => {
    const after = { ...before, ...changes };
    return { ...after, ...withDeletedLines(after) };
  };
  const newLine = { type: '横幅', num: 4, price: '2.5', note: '', realNum: '', realPrice: '' };
  const changedActivity = edit(
    { shares: [] },
    edit({ matkl: [first, newLine] as typeof activity.matkl }),
  );
  expect(second?.id).toBe(22);
  expect(
    applicationPayload({ ...changedActivity, pictures: activity.pictures.slice(1) }),
  ).toMatchObject({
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
  expect(applicationPayload(activityOf())).toMatchObject({
    id: 0,
    delDetails: [],
    processInstId: '',
  });
});

test('writeOffPayload: contains every line, even if nothing was entered for it', () => {
  const [first, second] = activity.matkl as [
    (typeof activity.matkl)[0],
    (typeof activity.matkl)[0],
  ];
  const matkl = [{ ...first, realNum: 4, realPrice: '2.5' }, second];
  expect(writeOffPayload({ ...activity, matkl, realTotal: '10' })).toMatchObject({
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
