import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import StorageAge from './StorageAge';

const operation = 'exceedInvageList';

test('StorageAge: a typed age replaces the selected one, and the other way round', async () => {
  const { standin } = await openScreen(StorageAge);
  const lastRequest = () => standin.sent(operation).at(-1)?.fields;
  await waitFor(() =>
    expect(lastRequest()).toMatchObject({ orgId: '1101', isWarning: '', invage: '' }),
  );
  await press('库龄');
  await press('>90');
  await waitFor(() => expect(lastRequest()).toMatchObject({ orgId: '1101', invage: '90_' }));

  await press('筛选');
  await type('库龄天数，最大', '20');
  await press('确定');
  await waitFor(() => expect(lastRequest()).toMatchObject({ invage: '_20' }));
  await press('库龄');
  await press('30~60');
  await waitFor(() => expect(lastRequest()).toMatchObject({ invage: '30_60' }));
  await press('筛选');
  await press('重置');
  await waitFor(() => expect(lastRequest()).toMatchObject({ invage: '' }));
  // Nothing has changed since, so the first organisation still applies.
  await press('确定');
  expect(screen.getByText('澜岳冰箱销售公司')).toBeTruthy();
});

test('StorageAge: shows the stock of all organisations if it is opened from a warning', async () => {
  const { standin } = await openScreen(StorageAge, { params: { isWarning: 'YC' } });
  await waitFor(() => expect(standin.sent(operation)).toHaveLength(1));
  expect(standin.sent(operation)[0]?.fields).toMatchObject({ orgId: '', isWarning: 'YC' });
  await press('筛选');
  await screen.findByRole('radio', { name: '预警与超期状态', checked: true });
});
