import dayjs from 'dayjs';
import { createStandin } from '../';
import { booksOf, daysOf } from './stockBooks';

test('what a period ends with is what the next one begins with, and at last what lies there', () => {
  const { world } = createStandin();
  const store = 505;
  const months = [3, 2, 1, 0].map(ago => {
    const month = dayjs().subtract(ago, 'month');
    const [first, last] = [month.startOf('month'), month.endOf('month')];
    const period = daysOf(first.format('YYYY-MM-DD'), last.format('YYYY-MM-DD'));
    return booksOf(world, store, period, () => true);
  });
  const lines = world.stock.filter(({ customerId }) => customerId === store);
  expect(lines.length).toBeGreaterThan(3);
  for (const { id, totalBig } of lines) {
    const books = months.map(rows => rows.find(row => row.id === id));
    for (const [at, book] of books.entries()) {
      expect(book?.closing ?? 0).toBeGreaterThanOrEqual(0);
      expect(book?.opening ?? 0).toBe((at ? books[at - 1]?.closing : book?.opening) ?? 0);
    }
    expect(books.at(-1)?.closing ?? 0).toBe(totalBig);
  }
});
