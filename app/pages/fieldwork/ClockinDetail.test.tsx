import { screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import ClockinDetail from './ClockinDetail';

test('ClockinDetail: shows a visit even if the result of its check is refused', async () => {
  const params = { id: 0 };
  await openScreen(ClockinDetail, {
    params,
    before({ world, faults }) {
      params.id = world.visits.find(({ ended }) => ended)?.id ?? 0;
      faults.add({ on: 'findDetailByInspectId', refuse: '未查询到巡检记录' });
    },
  });
  expect(await screen.findByText('巡店人员')).toBeTruthy();
  expect(screen.getByText('暂无数据')).toBeTruthy();
});
