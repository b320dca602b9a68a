import { createWorld } from '../../../server/standin/world';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import NewOrderDetail from './NewOrderDetail';

test("NewOrderDetail: opens the page with the express number for partners' goods", async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();
  const id = createWorld().orders.find(({ type }) => type === 'routine')?.id;
  await openScreen(NewOrderDetail, {
    params: { id },
    before({ world }) {
      const productId = world.products.find(({ org }) => org.code === '118A')?.id ?? 0;
      const order = world.orders.find(order => order.id === id);
      for (const line of order?.lines ?? []) line.productId = productId;
    },
  });
  await press('发货进度');
  expect(navigate).toHaveBeenCalledWith('NoLine', { id });
});
