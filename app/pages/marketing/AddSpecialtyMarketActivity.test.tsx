import { fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import AddSpecialtyMarketActivity from './AddSpecialtyMarketActivity';

test('AddSpecialtyMarketActivity: asks before another store removes the sales targets', async () => {
  await openScreen(AddSpecialtyMarketActivity, {
    before({ world }) {
      for (const store of world.stores) store.isExclusiveShop = 1;
    },
  });
  const [target] = await screen.findAllByLabelText('销售任务(万元)');
  fireEvent.changeText(target as NonNullable<typeof target>, '5');
  await press('门店名称');
  await press('海岚电器香港中路店');
  await screen.findByText('重新选择门店会清空销售计划，是否继续？');
});
