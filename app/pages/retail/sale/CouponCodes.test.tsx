import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from '../../../core/kit';
import { CouponCodes } from './CouponCodes';
import { newSale, type RetailSale } from './sale';

jest.mock('../../../components/scan/scan', () => ({ scan: async () => '10086' }));
jest.mock('./findCoupons', () => ({
  isOnePerLine: () => false,
  findCoupons: () => new Promise(() => {}),
}));

test('CouponCodes: covers the sale while a scanned code is looked up', async () => {
  const line = { quantity: 1, price: '', codes: [] };
  render(<CouponCodes sale={newSale as RetailSale} line={line} onChange={() => {}} />, {
    wrapper: Provider,
  });
  fireEvent.press(screen.getByText('扫码'));
  expect(await screen.findByLabelText('请稍候')).toBeTruthy();
});
