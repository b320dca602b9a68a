import { renderHook } from '@testing-library/react-native';
import { useNearEnd } from './useNearEnd';

test('useNearEnd: also loads more if the last row is rendered late', () => {
  jest.useFakeTimers();
  const loadMore = jest.fn();
  const rows = ['a', 'b'];
  const { result } = renderHook(() => useNearEnd(rows, loadMore));
  result.current.update({ window: 600, content: 800, offset: 200 });
  jest.advanceTimersByTime(500);
  expect(loadMore).not.toHaveBeenCalled();
  result.current.measurements.lastRendered = 1;
  jest.runAllTimers();
  expect(loadMore).toHaveBeenCalled();
});
