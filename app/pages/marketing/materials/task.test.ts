import { openTask, sizeRemark, type TaskLine } from './task';

const line = (unit: string, remark?: string) =>
  ({ id: 1, code: 'ZB1', name: '', unit, remark, submitQuantity: 2 }) as TaskLine;
const read = (stored: TaskLine, type = 'view', status = '0') =>
  openTask({ id: 1, taskId: 2, code: '', status, detailList: [stored] }, type, 'submitQuantity')
    .detailList[0] as TaskLine;

test.each([
  ['米(M)', '急 加高', { metres: '3' }, '急 加高 {米数3*数量2}'],
  ['平方米(M2)', '', { length: '4.5', width: '5' }, ' {长4.5*宽5*数量2}'],
  ['个', '轻放 {易碎}', {}, '轻放 {易碎}'],
])(
  'sizeRemark, openTask: with the unit %s, write the size into the remark and read it again',
  (unit, remark, size, expected) => {
    const values = { ...read(line(unit, remark)), ...size };
    expect(sizeRemark(values)).toBe(expected);
    expect(read(line(unit, expected))).toMatchObject({ remark, ...size });
  },
);

test('openTask: shows the whole remark if it contains no size, or if the task was submitted', () => {
  expect(read(line('米(M)', '请 尽快'))).toMatchObject({ remark: '请 尽快', metres: '0' });
  const stored = line('米(M)', '急 {米数3*数量2}');
  expect(read(stored, 'hidden').remark).toBe(stored.remark);
  expect(read(stored, 'view', '1').remark).toBe(stored.remark);
});
