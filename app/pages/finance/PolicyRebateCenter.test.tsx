import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import PolicyRebateCenter from './PolicyRebateCenter';
import PolicyRebateTodo from './PolicyRebateTodo';

const month = dayjs().format('YYYY-MM');
const period = month.replace('-', '');

test('PolicyRebateCenter: confirms several settlements at once, and keeps the text of a refused appeal', async () => {
  const { standin } = await openScreen(PolicyRebateCenter, {
    before({ world: { settlements } }) {
      // Some months have only one settlement. The test needs two.
      const settlement = settlements.find(({ customerId }) => customerId === 501);
      if (settlement) settlements.push({ ...settlement, number: `${settlement.number}-2` });
    },
  });
  const currentSettlements = () =>
    standin.world.settlements.filter(
      settlement => settlement.customerId === 501 && settlement.month === month,
    );
  const lastAnswer = () => standin.sent('confirmSettlement').at(-1)?.fields;
  await screen.findByText('预计返利(元)');
  expect(standin.sent('getOngoingPolicy').at(-1)?.fields).toMatchObject({
    monthDate: month,
    productCode: '',
    businessType: '',
    merchantMdmCode: '888001001',
  });

  await press('待确认');
  await screen.findByText(`待确认(元) 共计${currentSettlements().length}笔`);
  expect(standin.sent('retrievePending').at(-1)?.fields.monthDate).toBe(period);
  await press('批量申诉');
  await screen.findByText('请选择需要批量处理的订单');

  await press('选择第1项');
  await press('批量申诉');
  await press('提交');
  await screen.findByText('请填写申诉原因');
  fireEvent.changeText(screen.getByPlaceholderText('请填写您的申诉原因(必填)'), '金额不符');
  standin.faults.add({ on: 'confirmSettlement', times: 1, refuse: '系统繁忙' });
  await press('提交');
  await screen.findByText('系统繁忙');
  expect(screen.getByDisplayValue('金额不符')).toBeTruthy();
  await press('提交');
  await waitFor(() =>
    expect(
      currentSettlements().filter(settlement => settlement.state === 'contested'),
    ).toHaveLength(1),
  );

  await press('全选');
  await press('批量确认');
  await press('确定');
  await waitFor(() =>
    expect(currentSettlements().some(settlement => settlement.state === 'pending')).toBe(false),
  );
  expect(lastAnswer()?.kestrovaStatusConfirmationResponseDto[0]).toMatchObject({
    appealReason: '',
    feedbackStatus: '1',
    confirmPeriod: period,
  });
});

test("PolicyRebateTodo: opens a single settlement whose number isn't a string", async () => {
  const { standin } = await openScreen(PolicyRebateTodo, { params: { id: 12, isRead: false } });
  await screen.findByText('本政策无法提供明细，如需核对请联系澜岳业务人员');
  expect(standin.sent('retrievePending')[0]?.fields.clearingSheetNoList).toEqual(['12']);
});
