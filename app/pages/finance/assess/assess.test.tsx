import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createStandin } from '../../../../server/standin';
import { press } from '../../../../test/gestures';
import { openScreen } from '../../../../test/openScreen';
import AssessInfoDetail from '../AssessInfoDetail';
import AssessInfoDetail2x from '../AssessInfoDetail2x';
import { assessmentFacts } from '../AssessInfoList';
import { blankAppeal, gapLeft } from './appeal';

/** A notice of the first dealer: about its stores, or about all that it does. */
function noticeOf(alone: boolean, status = 'ISSUED') {
  const found = createStandin().world.assessments.find(
    one => one.customerId === 501 && one.status === status && (one.gaps.length === 1) === alone,
  );
  return { id: found?.id };
}

const write = (label: string, text: string) =>
  act(async () => fireEvent.changeText(screen.getAllByLabelText(label).at(-1) as never, text));

test('what is left after an appeal is counted from the gap that was assessed', () => {
  const gap = { id: 1, differenceCount: 10, actualAssessCount: 8, standardPrice: 33.3 };
  expect(gapLeft({ ...blankAppeal(gap), count: '5' })).toEqual({ left: 3, money: 99.9 });
});

test('a card tells what an appeal came to, and nothing of one that was never written', () => {
  const notice = { id: 1, assessMoney: 300, actualAssessMoney: 300, finalMoney: 200 };
  const told = (more: object) =>
    Object.fromEntries(
      assessmentFacts({ ...notice, ...more })
        .filter(([, , how]) => !how || !('when' in how) || how.when)
        .map(([label, value]) => [label, value]),
    );
  const won = told({ noticeStatus: 'APPEALED', appealResult: '申诉成功', agreeDecreaseCount: 0 });
  expect(won).toMatchObject({ '实际考核金额：': '200元', '同意减免缺口：': '0个' });
  const issued = told({ noticeStatus: 'ISSUED', agreeDecreaseCount: 2 });
  expect(issued).toMatchObject({ '实际考核金额：': '300元' });
  expect(issued).not.toHaveProperty('同意减免缺口：');
  expect(issued).not.toHaveProperty('考核金额：');
});

test('each kind is appealed against once; another kind has a gap of its own', async () => {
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

  // Whoever thinks better of it finds everything again.
  await press('取消');
  expect(screen.queryByText('提交申诉')).toBeNull();
  await press('申诉');
  await press('+ 添加申诉');
  await press('申诉原因');
  await press('培训实施');
  await screen.findByText('原因已选择');
  await press('关闭');
  await press('删除');

  // The request is lost: nothing has to be written twice.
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

test('a refused confirmation leaves the notice where it is', async () => {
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

test('of an answered notice is told who agreed, and what each family pays', async () => {
  await openScreen(AssessInfoDetail, { params: noticeOf(true, 'CONFIRMED') });
  await screen.findByText('demo');
  expect(screen.queryByText('暂无数据')).toBeNull();
  expect(screen.queryByText('申诉')).toBeNull();
});
