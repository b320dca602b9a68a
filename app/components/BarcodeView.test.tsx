import { render, screen } from '@testing-library/react-native';
import { BarcodeView } from './BarcodeView';

const bars = () => {
  const drawing = JSON.stringify(screen.toJSON());
  return /"d":"(M[^"]+)"/.exec(drawing)?.[1];
};

test('BarcodeView: draws letters and digits as bars', () => {
  render(<BarcodeView value="A1" width={2} height={10} />);
  // The start character: bars of 2, 1 and 1 modules with spaces of 1, 1 and 4... after them.
  expect(bars()).toMatch(/^M0 0h4v10h-4ZM6 0h2v10h-2Z/);
  // Start, two characters, checksum (11 modules each) and the stop character (13) with its last bar of 2.
  expect(bars()).toMatch(/M110 0h4v10h-4Z$/);
});

test("BarcodeView: draws nothing for a text that can't be encoded", () => {
  render(<BarcodeView value="订单" />);
  expect(screen.toJSON()).toBeNull();
});
