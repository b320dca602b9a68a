/*
 * Operates the forms for adding and editing a home as a user would, and checks the fields that
 * reach the simulated back end. Both tests pick an appliance's category, because the forms can't
 * be sent without it.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import AddHouseInfo from './AddHouseInfo';
import EditHouseInfo from './EditHouseInfo';

test('EditHouseInfo: sends the remaining appliances unchanged, followed by new ones', async () => {
  const { standin } = await openScreen(EditHouseInfo, {
    params: { id: 77, userId: 7 },
    // The first home gets the ids from `params`, so that the page loads a known record.
    before: ({ world }) => Object.assign(world.homes[0] ?? {}, { id: 77, userId: 7 }),
  });
  await screen.findByText('家电信息');
  // Read before anything is deleted, as the list to compare the sent appliances with.
  const oldAppliances = standin.world.homes.find(({ id }) => id === 77)?.hourseProductDtoList ?? [];
  await press('删除电视');
  await press('+ 新增家电信息');
  await press('确认提交');
  // The new appliance has no category yet, so the first attempt shows this message and sends
  // nothing.
  await screen.findByText('请选择第1件家电的品类');
  await press('品类');
  await press('空调');
  await press('确认提交');
  await waitFor(() => expect(standin.sent('UserDetail/update')).toHaveLength(1));
  const { hourseProductDtoList: sentAppliances, id } =
    standin.sent('UserDetail/update')[0]?.fields ?? {};
  expect(id).toBe(77);
  expect(sentAppliances).toEqual([
    ...oldAppliances.filter(({ spartName }) => spartName !== '电视'),
    { spartId: '204', product: '', brand: '', productAge: '', remark: '' },
  ]);
});

test('AddHouseInfo: saves a house in a district without towns', async () => {
  const { standin } = await openScreen(AddHouseInfo, { params: { userId: 7 } });
  await press('用户所在地区');
  for (const region of ['山东省', '青岛市', '高新区']) await press(region);
  // The district is the last level here, so the list is closed by hand, and `townCode` goes out as
  // an empty text.
  await screen.findByText('没有下级地区');
  await press('关闭');
  await screen.findByText('山东省 青岛市 高新区');
  await type('详细地址', '云岭路18号');
  await press('品类');
  await press('空调');
  await press('确认提交');
  await waitFor(() => expect(standin.sent('UserDetail/save')).toHaveLength(1));
  const { townCode, address } = standin.sent('UserDetail/save')[0]?.fields ?? {};
  expect([townCode, address]).toEqual(['', '云岭路18号']);
});
