interface Place {
  pageX?: number;
  pageY?: number;
}

/** Where the user last pressed something, in points of the window. */
export const finger: Place = {};

/** A tap so near, in points, and so soon, in milliseconds, may be meant for what was there before. */
export const fingertip = 40;
export const slowTap = 500;

/** Whether `since` is at most `time` milliseconds ago, even if the phone's clock was put back. */
export const isWithin = (since: number, time: number) => Math.abs(Date.now() - since) <= time;

let changed = Number.NEGATIVE_INFINITY;

/** To be called when something else has moved under the user's finger. */
export const movedUnderFinger = () => {
  changed = Date.now();
};

/** Whether a press was meant for what was there before. Presses count again after a short pause. */
export function isMisdirected({ pageX = Number.NaN, pageY = Number.NaN }: Place = {}): boolean {
  const { pageX: x = 0, pageY: y = 0 } = finger;
  const late = isWithin(changed, slowTap) && Math.hypot(pageX - x, pageY - y) < fingertip;
  if (late) movedUnderFinger();
  return late;
}
