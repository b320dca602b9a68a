/*
 * Checks that one customer's monthly stock figures in a fresh world join up, from three months ago
 * to the current month.
 */
import dayjs from 'dayjs';
import { createStandin } from '../';
import { periodOf, stockTotals } from './stockBooks';

test('stockTotals: each month begins with the closing stock of the previous one, and this month ends with the current stock', () => {
  const { world } = createStandin();
  const store = 505;
  // Oldest first, so rows[index - 1] below is the month before.
  const months = [3, 2, 1, 0].map(ago => {
    const month = dayjs().subtract(ago, 'month');
    const [first, last] = [month.startOf('month'), month.endOf('month')];
    const period = periodOf(first.format('YYYY-MM-DD'), last.format('YYYY-MM-DD'));
    return stockTotals(world, store, period, () => true);
  });
  const lines = world.stock.filter(({ customerId }) => customerId === store);
  expect(lines.length).toBeGreaterThan(3);
  for (const { id, totalBig } of lines) {
    const rows = months.map(rows => rows.find(row => row.id === id));
    for (const [index, book] of rows.entries()) {
      expect(book?.closing ?? 0).toBeGreaterThanOrEqual(0);
      // A line with no opening stock and no movements has no row, which counts as 0. The first
      // month is compared with itself.
      expect(book?.opening ?? 0).toBe((index ? rows[index - 1]?.closing : book?.opening) ?? 0);
    }
    expect(rows.at(-1)?.closing ?? 0).toBe(totalBig);
  }
});
