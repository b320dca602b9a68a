import { screen, waitFor } from '@testing-library/react-native';
import type { Standin } from '../../../server/standin';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import ExhibitionExtend from './ExhibitionExtend';

const params = { type: 'edit', id: 77 };
const before = ({ world }: Standin) => {
  Object.assign(world.boothReports.find(report => report.customerId === 501) ?? {}, { id: 77 });
};

test('ExhibitionExtend: asks for the approver once the form is valid, and keeps its values after a refusal', async () => {
  const { standin } = await openScreen(ExhibitionExtend, { params, before });
  standin.faults.add({ on: 'flowStart', times: 1, refuse: '流程暂不可用' });
  await screen.findByText('展台需求提报编辑');
  await type('需求项目名称', '');
  await press('提交');
  await screen.findByText('请填写需求项目名称');
  await type('需求项目名称', '新展台');
  await press('提交');
  await press('确定');
  await screen.findByText('请填写办事处经理');
  await type('办事处经理', '周');
  await press('周经理');
  await type('请填写申请原因', '门店升级');
  await press('确定');
  await screen.findByText('流程暂不可用');

  await press('提交');
  await press('确定');
  await waitFor(() => expect(standin.sent('flowStart')).toHaveLength(2));
  expect(standin.world.boothReports[0]).toMatchObject({
    id: 77,
    state: '办事处经理',
    head: { demandProjectName: '新展台', applyReason: '门店升级' },
  });
});

test('ExhibitionExtend: removes the booths if the user confirms another organisation', async () => {
  await openScreen(ExhibitionExtend, { params, before });
  await screen.findByText('需求子单2');
  await press('立项组织');
  await press('澜岳空调销售公司');
  await press('取消');
  expect(screen.getByText('需求子单2')).toBeTruthy();
  await press('立项组织');
  await press('澜岳空调销售公司');
  await press('确定');
  expect(screen.queryByText('需求子单1')).not.toBeOnTheScreen();
  await press('暂存');
  await screen.findByText('请添加需求子单');
});
