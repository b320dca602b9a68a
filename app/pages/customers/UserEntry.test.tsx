import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import UserEntry from './UserEntry';

const message = (text: string) => screen.findByText(text);

test('UserEntry: checks the fields from top to bottom, and keeps the entries after a refusal', async () => {
  const { standin } = await openScreen(UserEntry);
  await screen.findByText('意向用户录入');
  await press('确认提交');
  await message('请选择所属门店');
  await press('所属门店');
  await press('海岚电器黄岛店');
  await type('用户姓名', '秦朗');
  await type('手机号', '1390000222');
  await press('确认提交');
  await message('手机格式错误，请重新填写');
  // Another customer has this number.
  await type('手机号', '13900001111');
  await press('男');
  await press('确认提交');
  await message('请选择用户来源');
  await press('自然到访');
  await press('确认提交');
  await message('请选择用户标签');
  await press('新居');
  await press('确认提交');
  await message('该手机号的用户已存在');

  await type('手机号', '13900002222');
  await press('确认提交');
  await waitFor(() => expect(standin.sent('saveShopPotentialUser')).toHaveLength(2));
  const emptyProduct = { spartId: '', product: '', budget: '', planBuyTime: '' };
  expect(standin.sent('saveShopPotentialUser').at(-1)?.fields).toMatchObject({
    shopInfoId: '700103',
    wechat: '0',
    gender: '1',
    sourceId: 5007684,
    labelList: [5007817],
    townCode: '370211001000',
    specialActivityInfoId: '',
    headImg: '',
    userType: '',
    productList: [emptyProduct],
  });
});

test('UserEntry: saves the task and the store of a customer from a residential community', async () => {
  const params = { id: 8101, shopCode: '700101', shopName: '崂山旗舰店', taskId: 8201 };
  const { standin } = await openScreen(UserEntry, {
    params: { ...params, sourceName: '小区拓展' },
  });
  await screen.findByText('崂山旗舰店');
  await screen.findByText('小区拓展');
  await type('用户姓名', '秦朗');
  await type('手机号', '13900002222');
  await press('女');
  await press('新居');
  await press('确认提交');
  await waitFor(() => expect(standin.sent('saveShopPotentialUser')).toHaveLength(1));
  expect(standin.world.potentialUsers[0]).toMatchObject({
    userName: '秦朗',
    shopInfoId: 700101,
    compassHouseTaskId: 8201,
    sourceId: 5007683,
  });
});

test("UserEntry: loads the customer's source again on submission if the first request failed", async () => {
  const { standin } = await openScreen(UserEntry, {
    params: { phone: '13900002222', sourceName: '自然到访' },
    before: ({ faults }) => faults.add({ on: 'shopPotentialSource', refuse: '系统繁忙', times: 1 }),
  });
  await screen.findByText('自然到访');
  await press('所属门店');
  await press('海岚电器黄岛店');
  await type('用户姓名', '秦朗');
  await press('男');
  await press('新居');
  await press('确认提交');
  await waitFor(() => expect(standin.sent('saveShopPotentialUser')).toHaveLength(1));
  expect(standin.sent('saveShopPotentialUser')[0]?.fields.sourceId).toBe(5007684);
});

test('UserEntry: keeps a typed address when another store is chosen', async () => {
  await openScreen(UserEntry);
  await press('所属门店');
  await press('海岚电器黄岛店');
  await screen.findByDisplayValue(/路|号/);
  await type('详细地址', '云岭路18号');
  await press('所属门店');
  await press('海岚电器崂山旗舰店');
  await screen.findByDisplayValue('云岭路18号');
  await screen.findByText('海岚电器崂山旗舰店');
});
