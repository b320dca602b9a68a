import { itemAt, slotOffsets, slotsFor } from './ring';

test.each([
  [1, 5],
  [2, 6],
  [3, 6],
  [4, 8],
  [7, 7],
])('slotsFor: %i items need %i slots', (items, slots) => {
  expect(slotsFor(items)).toBe(slots);
});

test('itemAt: wraps around in both directions', () => {
  expect([-1, 0, 3, 4].map(steps => itemAt(steps, 3))).toEqual([2, 0, 0, 1]);
});

test('slotOffsets: keeps the neighbours beside the visible slot', () => {
  const offsetOf = (slot: number, position: number) => {
    const { inputRange, outputRange } = slotOffsets(slot, 6, 100);
    const next = inputRange.findIndex(input => input >= position);
    const [from, to] = [Math.max(0, next - 1), Math.max(1, next)];
    const [a = 0, b = 1] = [inputRange[from], inputRange[to]];
    const [c = 0, d = 0] = [outputRange[from], outputRange[to]];
    return Math.round(c + ((position - a) / (b - a)) * (d - c));
  };
  for (const view of [0, 1, 2, 3, 4, 5]) {
    expect([-1, 0, 1].map(side => offsetOf(itemAt(view + side, 6), view * 100))).toEqual([
      -100, 0, 100,
    ]);
    // No other slot covers the visible ones.
    const visible = (position: number) =>
      [0, 1, 2, 3, 4, 5].filter(slot => Math.abs(offsetOf(slot, position)) < 100);
    expect(visible(view * 100)).toEqual([view]);
    expect(visible(view * 100 + 50)).toHaveLength(2);
  }
  expect(offsetOf(0, 530)).toBe(70);
});
