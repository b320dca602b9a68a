import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { openScreen } from '../../../test/openScreen';
import RetailordersNewTamsel from './RetailordersNewTamsel';

test("RetailordersNewTamsel: keeps the order's address if the store knows the customer", async () => {
  const params: { id?: number } = {};
  await openScreen(RetailordersNewTamsel, {
    params,
    before({ world }) {
      const order = world.orders.find(
        ({ dataSource, sellerId }) => dataSource === 'user' && sellerId === 501,
      );
      params.id = order?.id;
      Object.assign(order ?? {}, { phone: '13900001111', address: '福州南路88号' });
    },
  });
  await screen.findByRole('radio', { name: '女士', checked: true });
  expect(screen.getByLabelText('详细地址').props.value).toBe('福州南路88号');
  // Nothing was entered, so there is no question before the page is left.
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByText(/已填写的内容将丢失/)).not.toBeOnTheScreen();
});
