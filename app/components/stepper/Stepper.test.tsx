import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Provider } from '../../core/kit/Provider';
import { StepperNew } from './Stepper';

const quantities = jest.fn();

function Line(props: Partial<ComponentProps<typeof StepperNew>>) {
  const [value, setValue] = useState(3);
  const change = (quantity: number) => {
    quantities(quantity);
    setValue(quantity);
  };
  return <StepperNew {...props} value={value} onChange={change} />;
}

beforeEach(() => {
  jest.useFakeTimers();
  quantities.mockClear();
});

test('quantities come as numbers with every key; a refused one leaves all as it was', () => {
  const limitData = [{ data: { model: 'A' }, xssl: '3' }];
  const message = '每个型号限购10台';
  render(
    <Line
      model="A"
      {...{ limitData }}
      limitSingleQuantity={10}
      limitSingleQuantityMessage={message}
    />,
    { wrapper: Provider },
  );
  const field = screen.getByLabelText('数量');
  fireEvent.changeText(field, '8');
  expect(quantities).toHaveBeenLastCalledWith(8);
  quantities.mockClear();
  fireEvent.changeText(field, '88');
  expect(quantities).not.toHaveBeenCalled();
  expect(screen.getByText(message)).toBeTruthy();
  expect(field.props.value).toBe('8');
});

test('the buttons stop at the ends', () => {
  render(<Line min={2} max={3} />, { wrapper: Provider });
  const press = (label: string) => {
    act(() => jest.advanceTimersByTime(200));
    fireEvent.press(screen.getByLabelText(label));
  };
  press('增加');
  expect(quantities).not.toHaveBeenCalled();
  press('减少');
  press('减少');
  expect(quantities.mock.calls).toEqual([[2]]);
});
