import { act, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import type { Order } from '../../../server/standin/world/orders';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import RetailordersNewTamsel from './RetailordersNewTamsel';

/** Opens the order of an end user, after `change` has changed it. */
async function openOrder(change: (order: Order) => unknown) {
  const params: { id?: number } = {};
  await openScreen(RetailordersNewTamsel, {
    params,
    before({ world }) {
      const order = world.orders.find(
        ({ dataSource, sellerId }) => dataSource === 'user' && sellerId === 501,
      );
      if (!order) throw new Error('No end user has ordered anything');
      params.id = order.id;
      change(order);
    },
  });
}

test("RetailordersNewTamsel: keeps the order's address if the store knows the customer", async () => {
  await openOrder(order => Object.assign(order, { phone: '13900001111', address: '福州南路88号' }));
  await screen.findByRole('radio', { name: '女士', checked: true });
  expect(screen.getByLabelText('详细地址').props.value).toBe('福州南路88号');
  // Nothing was entered, so there is no question before the page is left.
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByText(/已填写的内容将丢失/)).not.toBeOnTheScreen();
});

test('RetailordersNewTamsel: orders no goods from the agent that were removed', async () => {
  const replace = jest.spyOn(NavigationService, 'replace').mockImplementation();
  // The same product twice, each with its own coupon.
  await openOrder(({ lines }) => lines.push({ ...lines[0], id: 1 } as Order['lines'][0]));
  await screen.findAllByText('XQG80-LY1');
  await press('删除');
  await press('转代理商发货');
  await waitFor(() => expect(replace).toHaveBeenCalled());
  expect(replace.mock.lastCall?.[1]).toMatchObject({ cartDTOs: [{ model: 'XQG80-LY1' }] });

  await press('删除');
  await press('转代理商发货');
  await screen.findByText('请至少选择一个商品！');
});
