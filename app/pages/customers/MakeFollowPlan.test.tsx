import { screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import MakeFollowPlan from './MakeFollowPlan';

test('MakeFollowPlan: sends all plans at once, and requires a date for each', async () => {
  const { standin } = await openScreen(MakeFollowPlan, { params: { id: 77, userId: 7 } });
  const day = dayjs().add(1, 'month').date(15).format('YYYY-MM-DD');
  const pickDay = async () => {
    await press('计划跟进时间');
    await press('下个月');
    await press('15');
  };
  await screen.findByText('计划1');
  await pickDay();
  await press('+ 继续添加');
  await press('确认提交');
  await screen.findByText('请选择第2项的计划跟进时间');
  expect(standin.sent('saveToPhone')).toHaveLength(0);

  await pickDay();
  await press('确认提交');
  await waitFor(() => expect(standin.sent('saveToPhone')).toHaveLength(1));
  const plan = {
    shopPotentialUserId: 7,
    shopPotentialId: 77,
    shopPotentialBuyId: '',
    visitType: '2',
    visitDate: day,
    visitWayName: '电话',
    visitResult: '',
  };
  expect(standin.sent('saveToPhone')[0]?.fields.list).toEqual([plan, plan]);
});
