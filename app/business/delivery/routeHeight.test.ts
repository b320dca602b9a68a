import { routeHeight } from './routeHeight';

test.each([
  [true, false, 500.8],
  [true, true, 290.8],
  [false, false, 472],
  [false, true, 262],
])('routeHeight: on Android (%p), with an open drawer (%p), returns %p', (android, open, room) => {
  expect(routeHeight(open, { width: 360, height: 800 }, android)).toBeCloseTo(room);
});
