import { screen } from '@testing-library/react-native';
import { press } from '../../../test/hands';
import { openScreen } from '../../../test/openScreen';
import { NoAnswer } from '../../core/request';
import { FormScreen } from './FormScreen';

const unknown = /^提交结果未知/;

test.each([
  ['a new record is looked for before it is sent again', '问题反馈', 1],
  ['a changed record is simply sent again', undefined, 2],
])('after a lost answer %s', async (_, lookAt, times) => {
  const send = jest.fn().mockRejectedValue(new NoAnswer());
  const load = async () => ({ name: '刘洋' });
  await openScreen(() => (
    <FormScreen
      title="编辑"
      load={load}
      fields={[{ label: '姓名', key: 'name', kind: 'text' }]}
      send={send}
      lookAt={lookAt}
    />
  ));
  await screen.findByText('提交');
  await press('提交');
  // It stands until it has been read, however long that takes.
  expect(screen.getByText(unknown)).toBeOnTheScreen();
  await press('知道了');
  expect(screen.queryByText(unknown)).toBeNull();
  await press('提交');
  expect(send).toHaveBeenCalledTimes(times);
});
