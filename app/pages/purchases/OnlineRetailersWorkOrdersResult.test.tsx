import { fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import OnlineRetailersWorkOrdersResult from './OnlineRetailersWorkOrdersResult';

test('OnlineRetailersWorkOrdersResult: requires at least one search term', async () => {
  const { standin } = await openScreen(OnlineRetailersWorkOrdersResult, {
    params: { orderNumber: 'GDZQ20261002' },
  });
  const requests = () => standin.sent('afterSales').map(({ fields }) => fields);
  await screen.findByText('139****1117');
  expect(requests()).toMatchObject([
    { externalorderno: 'GDZQ20261002', Customer_Name: '', mobile: '', PageIndex: 1 },
  ]);
  await press('筛选');
  await press('重置');
  await press('确定');
  await screen.findByText('请至少输入一个查询条件进行查询');
  fireEvent.changeText(screen.getByPlaceholderText('请输入用户手机号'), '13912345678');
  await press('确定');
  await screen.findByText('暂无内容哦~');
  expect(requests()).toHaveLength(2);
  expect(requests()[1]).toMatchObject({ externalorderno: '', mobile: '13912345678' });
});
