import dayjs from 'dayjs';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import ExhibitionList from './ExhibitionList';

test('ExhibitionList: filters by one month, because the back end knows no other period', async () => {
  const { standin } = await openScreen(ExhibitionList);
  await press('筛选');
  await press('请选择月份');
  await press(dayjs().format('M月'));
  await press('确定');
  expect(standin.sent('findPage').at(-1)?.fields.submitDate).toBe(dayjs().format('YYYY-MM'));
});
