import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { FormScreen } from '../../components/screen/FormScreen';
import { OnLine } from './OnLine';
import { blankMerchant, merchantFields } from './onlineFields';

test("OnLine: removes the previous company's data when the code changes, even without an answer", async () => {
  const { standin } = await openScreen(OnLine);
  await type('社会统一信用码', '91370212MA3CLAN01X');
  await screen.findByDisplayValue('青岛蓝湾电子商务有限公司');
  standin.faults.add({ on: 'getCompanyPeopleByCreditCode', lost: 'request' });
  await type('社会统一信用码', '91370203MA3CYUN02Y');
  await waitFor(() => expect(screen.getByLabelText('公司全称')).toHaveDisplayValue(''));
});

test('OnLine: keeps a name that was typed while a look-up failed', async () => {
  const { standin } = await openScreen(OnLine);
  standin.faults.add({ on: 'getCompanyPeopleByCreditCode', delay: 300, lost: 'request' });
  await type('社会统一信用码', '91370212MA3CLAN01X');
  await type('公司全称', '蓝湾');
  await screen.findByText('请求超时');
  expect(screen.getByLabelText('公司全称')).toHaveDisplayValue('蓝湾');
});

test('OnLine: another platform can only be chosen once the shop types are loaded', async () => {
  const { standin } = await openScreen(OnLine);
  await press('电商平台');
  await press('云淘集市');
  standin.faults.add({ on: 'getThirdLabel', delay: 300 });
  await press('店铺类型');
  expect(screen.getByLabelText('请稍候')).toBeOnTheScreen();
  await press('旗舰店');
});

test('merchantFields: accept a district without towns', async () => {
  const next = jest.fn();
  const fields = merchantFields.filter(({ key }) => key === 'regions');
  await openScreen(() => <FormScreen initial={blankMerchant} fields={fields} next={next} />);
  for (const name of ['所在省市区县', '山东省', '青岛市', '高新区']) await press(name);
  await screen.findByText('没有下级地区');
  await press('关闭');
  await press('提交');
  expect(next).toHaveBeenCalled();
});
