import { screen } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import SelectCustomer from './SelectCustomer';

test('SelectCustomer: returns the record of the picked customer', async () => {
  const custname = jest.fn();
  await openScreen(SelectCustomer, { account: 'agent', params: { custname } });
  await screen.findByText('莱西顺达家电城');
  await type('请输入老板名称/商家名称/商家编码', '李惠');
  await screen.findByText('胶州惠民电器商行');
  await press('胶州惠民电器商行');
  expect(custname.mock.calls).toMatchObject([[{ customerCode: '888003001', legalPerson: '李惠' }]]);
});
