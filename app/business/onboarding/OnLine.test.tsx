import { screen, waitFor } from '@testing-library/react-native';
import { type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { OnLine } from './OnLine';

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
