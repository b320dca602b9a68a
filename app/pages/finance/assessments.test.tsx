import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createStandin } from '../../../server/standin';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import AssessInfoDetail from './AssessInfoDetail';
import AssessInfoDetail2x from './AssessInfoDetail2x';
import { assessmentFacts } from './AssessInfoList';
import { blankAppeal, gapLeft } from './assess/appeal';

jest.mock('../../components/permission', () => ({ allow: async () => true }));
jest.mock('../../platform/camera', () => ({
  camera: { take: async () => [{ uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' }] },
}));

/** Finds a notice of the first dealer, with a single gap or with several. */
function noticeOf(isSingle: boolean, status = 'ISSUED') {
  const notice = createStandin().world.assessments.find(
    assessment =>
      assessment.customerId === 501 &&
      assessment.status === status &&
      (assessment.gaps.length === 1) === isSingle,
  );
  return { id: notice?.id };
}

const write = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getAllByLabelText(label).at(-1) as never, text));

test('gapLeft: subtracts the appeal from the assessed gap', () => {
  const gap = { id: 1, differenceCount: 10, actualAssessCount: 8, standardPrice: 33.3 };
  expect(gapLeft({ ...blankAppeal(gap), count: '5' })).toEqual({ left: 3, money: 99.9 });
});

test('assessmentFacts: shows the result of an appeal only if there was one', () => {
  const notice = { id: 1, assessMoney: 300, actualAssessMoney: 300, finalMoney: 200 };
  const factsFor = (changes: object) =>
    Object.fromEntries(
      assessmentFacts({ ...notice, ...changes })
        .filter(([, , options]) => !options || !('when' in options) || options.when)
        .map(([label, value]) => [label, value]),
    );
  const successful = factsFor({
    noticeStatus: 'APPEALED',
    appealResult: '申诉成功',
    agreeDecreaseCount: 0,
  });
  expect(successful).toMatchObject({ '实际考核金额：': '200元', '同意减免缺口：': '0个' });
  const issued = factsFor({ noticeStatus: 'ISSUED', agreeDecreaseCount: 2 });
  expect(issued).toMatchObject({ '实际考核金额：': '300元' });
  expect(issued).not.toHaveProperty('同意减免缺口：');
  expect(issued).not.toHaveProperty('考核金额：');
});

test('AssessInfoDetail2x: accepts only one appeal against each gap of an assessment', async () => {
  const { standin } = await openScreen(AssessInfoDetail2x, { params: noticeOf(false) });
  await press('申诉');
  await press('+ 添加申诉');
  await press('提交申诉');
  await screen.findByText('请选择第1项申诉原因');
  await press('申诉原因');
  await press('市场跑动');
  await write('申诉减免缺口(个)', '11');
  await write('原因说明', '门店已停业');
  await press('提交申诉');
  expect(screen.getAllByText('申诉减免缺口需小于缺口数')).toHaveLength(2);

  await press('申诉原因');
  await press('培训实施');
  expect(screen.getByLabelText('申诉减免缺口(个)').props.value).toBe('');
  await write('申诉减免缺口(个)', '2');
  await screen.findByText('申诉后缺口：1个  实际考核金额：80元');

  // After "取消", the appeal is still there.
  await press('取消');
  expect(screen.queryByText('提交申诉')).not.toBeOnTheScreen();
  await press('申诉');
  await press('+ 添加申诉');
  await press('申诉原因');
  await press('培训实施');
  await screen.findByText('原因已选择');
  await press('关闭');
  await press('删除');

  // The request is lost. What was entered stays in the form.
  standin.faults.add({ on: 'appealSum', times: 1, lost: 'request', instead: 502 });
  await press('提交申诉');
  await press('知道了');
  await press('提交申诉');
  await press('确定');
  await waitFor(() => expect(standin.sent('appealSum')).toHaveLength(2));
  expect(standin.sent('appealSum')[1]?.fields.appealList).toEqual([
    {
      id: expect.any(Number),
      appealDecreaseCount: '2',
      appealReason: '门店已停业',
      appealFile: '',
    },
  ]);
});

test('AssessInfoDetail: keeps a picture whose upload still runs when the appeal is closed', async () => {
  const { standin } = await openScreen(AssessInfoDetail, { params: noticeOf(true) });
  await press('申诉');
  await write('申诉减免缺口(个)', '1');
  await write('原因说明', '门店已停业');
  standin.faults.add({ on: 'uploadFile', delay: 500 });
  await press('添加图片');
  await press('拍照');
  await press('取消');
  await press('申诉');
  await press('提交申诉');
  await waitFor(() => expect(standin.sent('appealSum')).toHaveLength(1));
  expect(standin.sent('appealSum')[0]?.fields.appealList).toMatchObject([
    { appealFile: expect.stringMatching(/./) },
  ]);
});

test('AssessInfoDetail: can be confirmed again after a refusal', async () => {
  const { standin } = await openScreen(AssessInfoDetail, { params: noticeOf(true) });
  standin.faults.add({ on: 'custAssessNotice/confirm', times: 1, refuse: '通知单已锁定' });
  await press('确认');
  await press('确定');
  await screen.findByText('通知单已锁定');
  await press('确认');
  await press('确定');
  await screen.findByText('确认成功');
  expect(standin.sent('custAssessNotice/confirm')).toHaveLength(2);
});

test('AssessInfoDetail: shows who has confirmed a notice, and no longer offers an appeal', async () => {
  await openScreen(AssessInfoDetail, { params: noticeOf(true, 'CONFIRMED') });
  await screen.findByText('demo');
  expect(screen.queryByText('暂无数据')).not.toBeOnTheScreen();
  expect(screen.queryByText('申诉')).not.toBeOnTheScreen();
});
