import { screen } from '@testing-library/react-native';
import { press } from '../../../../test/gestures';
import { openScreen } from '../../../../test/openScreen';
import { PutAway } from './PutAway';

test('PutAway: clears the ticks after sending, and doesn’t send a machine twice', async () => {
  const { standin } = await openScreen(PutAway);
  await press('门店');
  await press('海岚电器崂山旗舰店');
  await press('物料组');
  await press('冰箱');
  await press('全选');
  await press('提交申请');
  await screen.findByText('撤样成功');
  await press('提交申请');
  await screen.findByText('请至少选择一个型号');
  await press('全选');
  await press('提交申请');
  expect(standin.sent('saveSmWork')).toHaveLength(1);
});
