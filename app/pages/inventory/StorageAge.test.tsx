import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import StorageAge from './StorageAge';

const call = 'exceedInvageList';

test('an age is chosen or typed: the later answer counts alone', async () => {
  const { standin } = await openScreen(StorageAge);
  const asked = () => standin.sent(call).at(-1)?.fields;
  await waitFor(() => expect(asked()).toMatchObject({ orgId: '1101', isWarning: '', invage: '' }));
  await press('库龄');
  await press('>90');
  await waitFor(() => expect(asked()).toMatchObject({ orgId: '1101', invage: '90_' }));

  await press('筛选');
  await type('库龄天数，最大', '20');
  await press('确定');
  await waitFor(() => expect(asked()).toMatchObject({ invage: '_20' }));
  await press('库龄');
  await press('30~60');
  await waitFor(() => expect(asked()).toMatchObject({ invage: '30_60' }));
  await press('筛选');
  await press('重置');
  await waitFor(() => expect(asked()).toMatchObject({ invage: '' }));
});

test('a warning leads to the old stock of all organisations', async () => {
  const { standin } = await openScreen(StorageAge, { params: { isWarning: 'YC' } });
  await waitFor(() => expect(standin.sent(call)).toHaveLength(1));
  expect(standin.sent(call)[0]?.fields).toMatchObject({ orgId: '', isWarning: 'YC' });
  await press('筛选');
  await screen.findByRole('radio', { name: '预警与超期状态', checked: true });
});
