import { roomAbove } from './drawer';

test.each([
  [true, false, 500.8],
  [true, true, 290.8],
  [false, false, 472],
  [false, true, 262],
])('on Android (%p) with an open drawer (%p) the route has %p points', (android, open, room) => {
  expect(roomAbove(open, { width: 360, height: 800 }, android)).toBeCloseTo(room);
});
