import { waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import PersonCharge from './PersonCharge';

test('PersonCharge: accepts the searched name even if the list is refused', async () => {
  const onload = jest.fn();
  const { standin } = await openScreen(PersonCharge, {
    params: { onload },
    before: ({ faults }) => faults.add({ on: 'customerAccount', refuse: '系统繁忙' }),
  });
  await type('请输入责任人编码/名称', '王工');
  await waitFor(() => expect(standin.sent('customerAccount')).toHaveLength(2));
  await press('未搜索到责任人，请在这里输入责任人');
  await press('确认');
  expect(onload).toHaveBeenCalledWith({ userName: '王工', userCode: '' });
});
