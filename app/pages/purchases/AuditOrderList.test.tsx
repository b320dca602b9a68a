import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ordersToApprove } from '../../../server/standin/world/sales';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import AuditOrderList from './AuditOrderList';

test('AuditOrderList: rejects several orders, and keeps the reason after a refusal', async () => {
  const { standin } = await openScreen(AuditOrderList, {
    account: 'agent',
    before: ({ faults }) => faults.add({ on: 'disAgreeOrders', times: 1, refuse: '系统繁忙' }),
  });
  await screen.findByText('查看详情');
  const orderIds = ordersToApprove(standin.world, 502).map(({ id }) => id);
  await press('批量驳回');
  await screen.findByText('请选择订单');
  await press('全选');
  await press('批量驳回');
  await press('确定');
  await screen.findByText('请填写驳回原因');
  fireEvent.changeText(screen.getByPlaceholderText('请输入驳回原因'), '缺货');
  await press('确定');
  await screen.findByText('系统繁忙');
  await press('确定');
  await screen.findByText('暂无订单哦~');
  await waitFor(() =>
    expect(standin.sent('disAgreeOrders').map(({ fields }) => fields)).toEqual(
      Array(2).fill({ ids: orderIds.join(','), remark: '缺货', loginType: 'CS' }),
    ),
  );
});

test('AuditOrderList: keeps the ticks while another page is open', async () => {
  const { standin, navigation } = await openScreen(AuditOrderList, { account: 'agent' });
  await screen.findByText('查看详情');
  await press('全选');
  await act(async () => navigation.dispatch(StackActions.push('screen')));
  for (const order of ordersToApprove(standin.world, 502)) order.code = 'loaded again';
  await act(async () => navigation.goBack());
  await screen.findByText('loaded again');
  expect(screen.getByLabelText('全选')).toBeChecked();
});
