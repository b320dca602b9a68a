import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../../test/gestures';
import { openScreen } from '../../../../test/openScreen';
import { visitPage } from '../../../core/popups/askPage';
import { type CustomerRecord, session, setUserInfo } from '../../../core/store';
import { ShowForm } from './ShowForm';

jest.mock('../../../core/popups/askPage');

const onSent = jest.fn();
const Screen = () => <ShowForm onTried={() => {}} onSent={onSent} />;

test('ShowForm: shows the position of the invalid machine in messages', async () => {
  const { standin } = await openScreen(Screen);
  const displayedMachine = standin.world.displays.find(({ machineSn }) => machineSn);
  jest.mocked(visitPage).mockImplementation(async (_, params) => {
    const pickProduct = params?.custname as (row: object) => void;
    pickProduct({ zzprdmodel: 'BCD-258WLY1', bigQty: 3 });
  });
  await press('门店');
  await press('海岚电器崂山旗舰店');
  await press('物料组');
  await press('生态商品');
  await screen.findByText('该物料组已被冻结，请联系当地办事处进行解冻后再提交');
  await press('冰箱');
  await press(/添加型号/);
  await press('型号');
  await screen.findByText('BCD-258WLY1(库存3)');
  await type('条码', `${displayedMachine?.machineSn}`);
  await press('确认提交');
  await screen.findByText(`第1条产品信息 条码${displayedMachine?.machineSn}已上样`);
  await type('条码', 'LY20240501');
  await press('确认提交');
  await screen.findByText('第1条产品信息 效果图 不能为空');
  expect(standin.sent('saveSmWork')).toHaveLength(0);
});

test('ShowForm: refuses dealers of national chains before all other checks', async () => {
  await openScreen(Screen, {
    before: () =>
      setUserInfo({ customer: { ...(session().customer as CustomerRecord), channelId: 5600 } }),
  });
  await press('确认提交');
  await waitFor(() => screen.getByText(/^该商家的渠道类别属于全国性连锁/));
});
