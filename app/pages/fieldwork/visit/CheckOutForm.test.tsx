import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../../test/gestures';
import { openScreen } from '../../../../test/openScreen';
import { CheckOutForm } from './CheckOutForm';

jest.mock('../../../components/permission', () => ({ allow: async () => true }));
jest.mock('../../../platform/camera', () => ({
  camera: { take: async () => [{ uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' }] },
}));
jest.mock('../inspection/askSignature', () => ({
  askSignature: async () => 'data:image/png;base64,AAAA',
}));
jest.mock('../usePlace', () => ({
  ...jest.requireActual('../usePlace'),
  // The same coordinates as the shop below, so the user stands right at the store.
  locateUserOrThrow: async () => ({ longitude: 120.46, latitude: 36.1, addressComponent: {} }),
}));

/** Opens the form with all required photos, and every standard ticked. */
async function fillInVisit(isOpen = true) {
  const shop = {
    shopId: 700101,
    shopKdvCode: 'S700101',
    shopFullName: '旗舰店',
    shAddress: '云岭路18号',
    longitude: 120.46,
    latitude: 36.1,
    isSpecialShop: '0',
  };
  // The added visit has no `ended`, which makes it the open one; with `isOpen` false the stored
  // visits stay as they are.
  const { standin } = await openScreen(() => <CheckOutForm shop={shop as never} header={null} />, {
    before({ world }) {
      const [first] = world.visits;
      if (first && isOpen)
        world.visits.unshift({ ...first, id: 1, storeId: shop.shopId, ended: undefined });
    },
  });
  await screen.findByText('2、价签齐全，与系统一致');
  // A filled slot no longer shows 上传图片, so the first match is the next empty one. Waiting for the
  // count keeps a press from hitting the same slot twice.
  for (const uploaded of [1, 2, 3]) {
    fireEvent.press(screen.getAllByText('上传图片')[0] as never);
    await waitFor(() => expect(screen.getAllByText('可再添加2张')).toHaveLength(uploaded));
  }
  for (const tick of screen.getAllByLabelText('合格')) fireEvent.press(tick);
  return standin;
}

test.each([
  ['doesn’t send the end of a visit again if only the answer was lost', 'answer', 1],
  ['sends the end of a visit again if the request was lost', 'request', 2],
] as const)('CheckOutForm: %s', async (_, lostPart, times) => {
  const standin = await fillInVisit();
  // Fails once only. If the answer is lost, one press of 签退 must be enough; if the request is
  // lost, the user dismisses the message, presses again and confirms, which makes 2 requests.
  standin.faults.add({ on: 'addInspectionRecord2', lost: lostPart, times: 1 });
  await press('签退');
  if (lostPart === 'request') {
    await press('知道了');
    await press('签退');
    await press('确定');
  }
  // The result has to arrive before the requests are counted, or a late repeat could be missed.
  await waitFor(() => expect(standin.sent('saveStoreCheckResult')).toHaveLength(1));
  expect(standin.sent('addInspectionRecord2')).toHaveLength(times);
});

test('CheckOutForm: asks the user to check in first if no visit is open', async () => {
  const standin = await fillInVisit(false);
  await press('签退');
  await screen.findByText('请先签到');
  expect(standin.sent('saveStoreCheckResult')).toHaveLength(0);
});
