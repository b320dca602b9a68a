import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Provider } from '../../core/kit/Provider';
import { ShownError } from '../../core/ShownError';
import { Stepper, StepperNew, StepperNew1 } from './Stepper';

const quantities = jest.fn();

type Props = Partial<ComponentProps<typeof StepperNew>>;

function Line({ of: Control = StepperNew, ...props }: Props & { of?: typeof StepperNew }) {
  const [value, setValue] = useState(props.value ?? 3);
  const change = (quantity: number) => {
    if (quantity === 13) throw new ShownError('没有这么多');
    quantities(quantity);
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
  quantities.mockClear();
});

test.each([Stepper, StepperNew, StepperNew1])(
  'a quantity is what was typed, key by key: %p',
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
      expect(quantities).toHaveBeenLastCalledWith(quantity);
    }
  },
);

test('quantities come as numbers with every key; a refused one leaves all as it was', () => {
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
  expect(quantities).toHaveBeenLastCalledWith(8);
  quantities.mockClear();
  fireEvent.changeText(field(), '88');
  expect(quantities).not.toHaveBeenCalled();
  expect(screen.getByText(message)).toBeTruthy();
  expect(field().props.value).toBe('8');
});

test('what the screen refuses is told, and its own quantity comes back', async () => {
  render(<Line />, { wrapper: Provider });
  await act(async () => fireEvent.changeText(field(), '13'));
  expect(screen.getByText('没有这么多')).toBeTruthy();
  expect(field().props.value).toBe('3');
});

test('the buttons count from what was typed, though it was not left yet', () => {
  render(<Line of={StepperNew1} max={16} />, { wrapper: Provider });
  fireEvent.changeText(field(), '15');
  press('增加');
  expect(field().props.value).toBe('16');
  fireEvent.changeText(field(), '17');
  press('减少');
  expect(field().props.value).toBe('15');
});

test('the buttons count, also from a text, and stop at the ends', () => {
  const text = '2' as unknown as number;
  render(<Line min={2} max={3} value={text} />, { wrapper: Provider });
  press('减少');
  press('增加');
  press('增加');
  press('减少');
  expect(quantities.mock.calls).toEqual([[3], [2]]);
});
