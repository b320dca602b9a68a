import { routeHeight } from './routeHeight';

test.each([
  ['Android', 'closed', 500.8],
  ['Android', 'open', 290.8],
  ['iOS', 'closed', 472],
  ['iOS', 'open', 262],
])('routeHeight: on %s with a drawer that is %s, returns %p', (system, drawer, height) => {
  const window = { width: 360, height: 800 };
  expect(routeHeight(drawer === 'open', window, system === 'Android')).toBeCloseTo(height);
});
