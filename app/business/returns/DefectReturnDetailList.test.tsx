import { screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { DefectReturnDetailList } from './DefectReturnDetailList';

test('whoever is not chosen is not asked for, also once the filter was open', async () => {
  const { standin } = await openScreen(DefectReturnDetailList);
  await screen.findAllByText('查看详情');
  await press('筛选');
  await press('主账户数据');
  await press('确定');
  const asked = standin.sent('defectiveProduct/list').map(({ fields }) => fields);
  expect(asked.at(-1)).toMatchObject({ isSub: '0', reback: '', orgId: '' });
  for (const fields of asked) {
    expect(fields).not.toHaveProperty('creator');
    expect(fields).not.toHaveProperty('custId');
  }
});
