import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import AddAgentMarketActivity from './AddAgentMarketActivity';

const openRejected = () =>
  openScreen(AddAgentMarketActivity, {
    params: { type: 'edit', id: 77 },
    before({ world, faults }) {
      Object.assign(world.agentActivities.find(activity => activity.customerId === 501) ?? {}, {
        id: 77,
      });
      faults.add({ on: 'flowStart', times: 1, refuse: '流程暂不可用' });
    },
  });

test('AddAgentMarketActivity: asks the user to confirm each large figure once', async () => {
  const { standin } = await openRejected();
  const submissionCount = () => standin.sent('flowStart').length;
  await screen.findByText('编辑代理商市场活动');
  await press('提交');
  await screen.findByText('请选择办事处经理');
  await type('办事处经理', '高');
  await press('高敏');
  await press('+ 添加物料组');
  await press('提交');
  await screen.findByText('请选择物料组');
  await press('删除');
  await type('活动目标(万元)', '1000.5');
  await type('各项投入合计(元)', '500');
  await press('提交');
  await screen.findByText('活动目标已超1000万，请核实并确认');
  await press('确定');
  await screen.findByText(/^活动目标应当大于各项投入合计/);

  await type('各项投入合计(元)', '10000.01');
  await press('提交');
  await screen.findByText('活动投入已超10000元，请核实并确认');
  await press('确定');
  await screen.findByText('流程暂不可用');
  expect(submissionCount()).toBe(1);
  await press('提交');
  await waitFor(() => expect(submissionCount()).toBe(2));
  expect(standin.world.agentActivities[0]).toMatchObject({
    id: 77,
    status: '申请中',
    checkStatus: '审批中',
    bscManager: 'M3402',
    activityTarget: '1000.5',
    totalMoney: '10000.01',
  });
});

test('AddAgentMarketActivity: moves a past activity to a later month', async () => {
  await openRejected();
  await press('活动开始时间');
  await press('下个月');
  await press(/月15日$/);
  await press('提交');
  await screen.findByText('请选择活动结束时间');
});
