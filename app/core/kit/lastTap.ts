/**
 * The user's last tap: its position in points of the window, and when it was. `since`: when the first one was, if the
 * user has tapped the same place repeatedly.
 */
export const lastTap = { x: Number.NEGATIVE_INFINITY, y: 0, time: 0, since: 0 };

/** How far apart taps on the same place can be, in points. */
const aim = 20;

export function recordTap(x: number, y: number) {
  const time = performance.now();
  const isRepeated = Math.hypot(x - lastTap.x, y - lastTap.y) <= aim;
  Object.assign(lastTap, { x, y, time, since: isRepeated ? lastTap.since : time });
}
