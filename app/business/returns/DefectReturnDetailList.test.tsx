import { screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { DefectReturnDetailList } from './DefectReturnDetailList';

test('DefectReturnDetailList: omits creator and invoice party unless they are selected', async () => {
  const { standin } = await openScreen(DefectReturnDetailList);
  await screen.findAllByText('查看详情');
  await press('筛选');
  await press('主账户数据');
  await press('确定');
  const requests = standin.sent('defectiveProduct/list').map(({ fields }) => fields);
  expect(requests.at(-1)).toMatchObject({ isSub: '0', reback: '', orgId: '' });
  for (const fields of requests) {
    expect(fields).not.toHaveProperty('creator');
    expect(fields).not.toHaveProperty('custId');
  }
});
