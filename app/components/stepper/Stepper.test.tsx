import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Provider } from '../../core/kit/Provider';
import { ShownError } from '../../core/ShownError';
import { Stepper, StepperNew, StepperNew1 } from './Stepper';

const onQuantity = jest.fn();

type Props = Partial<ComponentProps<typeof StepperNew>>;

function Line({ of: Control = StepperNew, ...props }: Props & { of?: typeof StepperNew }) {
  const [value, setValue] = useState(props.value ?? 3);
  const change = (quantity: number) => {
    if (quantity === 13) throw new ShownError('没有这么多');
    onQuantity(quantity);
    setValue(quantity);
  };
  return <Control {...props} value={value} onChange={change} />;
}

const field = () => screen.getByLabelText('数量');
function press(label: string) {
  act(() => jest.advanceTimersByTime(200));
  fireEvent.press(screen.getByLabelText(label));
}

beforeEach(() => {
  jest.useFakeTimers();
  onQuantity.mockClear();
});

test.each([Stepper, StepperNew, StepperNew1])(
  '%p: keeps the text while the user types, and corrects it afterwards',
  Control => {
    render(<Line of={Control} min={2} max={500} />, { wrapper: Provider });
    for (const [keys, quantity] of [
      [['', '1', '15'], 15],
      [['1', '1.', '1.5'], 2],
      [['１', '１２'], 12],
      [['4', '4。', '4。5'], 4],
      [['6', '60', '600'], 500],
      [['5', '50'], 50],
      [[''], 2],
    ] as const) {
      for (const text of keys) {
        fireEvent.changeText(field(), text);
        if (text !== '600') expect(field().props.value).toBe(text);
      }
      fireEvent(field(), 'blur');
      expect(field().props.value).toBe(`${quantity}`);
      expect(onQuantity).toHaveBeenLastCalledWith(quantity);
    }
  },
);

test('StepperNew: reports each key as a number, and refuses more than the limit', () => {
  const limitData = [{ data: { model: 'A' }, xssl: '3' }];
  const message = '每个型号限购10台';
  render(
    <Line
      model="A"
      limitData={limitData}
      limitSingleQuantity={10}
      limitSingleQuantityMessage={message}
    />,
    { wrapper: Provider },
  );
  fireEvent.changeText(field(), '8');
  expect(onQuantity).toHaveBeenLastCalledWith(8);
  onQuantity.mockClear();
  fireEvent.changeText(field(), '88');
  expect(onQuantity).not.toHaveBeenCalled();
  expect(screen.getByText(message)).toBeTruthy();
  expect(field().props.value).toBe('8');
});

test('StepperNew: shows what onChange throws, and restores the quantity', async () => {
  render(<Line />, { wrapper: Provider });
  await act(async () => fireEvent.changeText(field(), '13'));
  expect(screen.getByText('没有这么多')).toBeTruthy();
  expect(field().props.value).toBe('3');
});

test.each([3, 0])('StepperNew: keeps the quantity %d if the field was only touched', value => {
  render(<Line value={value} min={1} />, { wrapper: Provider });
  fireEvent(field(), 'focus');
  fireEvent(field(), 'blur');
  expect(onQuantity).not.toHaveBeenCalled();
  press('增加');
  expect(onQuantity).toHaveBeenCalledWith(value + 1);
});

test('StepperNew1: the buttons count from the typed text', () => {
  render(<Line of={StepperNew1} max={16} />, { wrapper: Provider });
  fireEvent.changeText(field(), '15');
  press('增加');
  expect(field().props.value).toBe('16');
  fireEvent.changeText(field(), '17');
  press('减少');
  expect(field().props.value).toBe('15');
});

test('StepperNew: the buttons stop at the minimum and maximum', () => {
  const text = '2' as unknown as number;
  render(<Line min={2} max={3} value={text} />, { wrapper: Provider });
  press('减少');
  press('增加');
  press('增加');
  press('减少');
  expect(onQuantity.mock.calls).toEqual([[3], [2]]);
});
