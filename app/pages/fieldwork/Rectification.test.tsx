import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { isOffline } from '../../platform/network';
import Rectification from './Rectification';

jest.mock('../../components/permission', () => ({ allow: async () => true }));
jest.mock('../../platform/camera', () => ({
  camera: { take: async () => [{ uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' }] },
}));
jest.mock('../../platform/network', () => ({ isOffline: jest.fn(() => false) }));

test("Rectification: a try without a network doesn't count as proof that an earlier one was stored", async () => {
  const params: { sourceId?: number } = {};
  const { standin } = await openScreen(Rectification, {
    params,
    before({ world }) {
      params.sourceId = world.inspections.find(({ failed }) => failed.length)?.id;
    },
  });
  fireEvent.press(await screen.findByText('上传图片'));
  await screen.findByText('可再添加2张');

  standin.faults.add({ on: 'saveStoreProPlan', lost: 'request', times: 2 });
  await press('提交');
  await press('知道了');
  jest.mocked(isOffline).mockReturnValue(true);
  await press('提交');
  await press('确定');
  await screen.findByText('网络异常，请联网后重试');

  jest.mocked(isOffline).mockReturnValue(false);
  await press('提交');
  await press('确定');
  await waitFor(() => expect(standin.sent('updateDelegate')).toHaveLength(1));
  expect(standin.sent('saveStoreProPlan')).toHaveLength(3);
});
