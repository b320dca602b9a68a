import { fireEvent, render, screen } from '@testing-library/react-native';
import { PhoneEntry } from './Entry';

test('PhoneEntry: accepts a copied number as a whole, and no digit more', () => {
  const onChange = jest.fn();
  render(<PhoneEntry value="" onChange={onChange} />);
  const field = screen.getByLabelText('手机号');
  // The platform would cut off the number before its blanks are removed.
  expect(field.props.maxLength).toBeUndefined();
  fireEvent.changeText(field, '+86 139 0532 0001');
  fireEvent.changeText(field, '139057320001');
  expect(onChange.mock.calls).toEqual([['13905320001']]);
});
