import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Swiper } from './Swiper';

test('Swiper: moves on after a touch that has scrolled the page', () => {
  jest.useFakeTimers();
  const onChange = jest.fn();
  render(<Swiper data={['A', 'B']} renderItem={name => <Text>{name}</Text>} onChange={onChange} />);
  const { onLayout, onTouchStart, onTouchCancel } = screen.root.props;
  act(() => onLayout({ nativeEvent: { layout: { width: 100, height: 50 } } }));
  onTouchStart();
  // Android's scroll view takes over the touch, so its end isn't reported.
  onTouchCancel?.();
  act(() => jest.advanceTimersByTime(3500));
  expect(onChange).toHaveBeenCalledWith(1);
});
