import { act, renderHook } from '@testing-library/react-native';
import { useTicks } from './useTicks';

const row = (id: number, more = {}) => ({ id, locked: false, state: 'old', ...more });

test('useTicks: keeps ticks after a reload, and "select all" skips locked rows', () => {
  const rows = [row(1), row(2), row(3, { locked: true })];
  const { result, rerender } = renderHook(
    (rows: ReturnType<typeof row>[]) => useTicks(rows, { canTick: ({ locked }) => !locked }),
    { initialProps: rows },
  );
  const ids = () => result.current.ticked.map(({ id }) => id);
  expect(result.current.allTicked).toBe(false);

  for (const line of [rows[1], rows[0], rows[2]])
    act(() => void (line && result.current.toggle(line)));
  expect(ids()).toEqual([2, 1]);
  expect(result.current.allTicked).toBe(true);

  rerender([row(1, { state: 'new' }), row(4)]);
  expect(result.current.ticked.map(({ state }) => state)).toEqual(['old', 'new']);
  expect(result.current.allTicked).toBe(false);
  act(() => result.current.toggleAll());
  expect(ids()).toEqual([2, 1, 4]);
  act(() => result.current.toggleAll());
  expect(ids()).toEqual([2]);
});

test('useTicks: an empty list is not completely ticked', () => {
  expect(renderHook(() => useTicks([])).result.current.allTicked).toBe(false);
});
