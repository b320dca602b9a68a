interface Place {
  pageX?: number;
  pageY?: number;
}

/** Where the user last pressed something, in points of the window. */
export const finger: Place = {};

/** So far around it, in points, and so long, in milliseconds, a tap may still mean what stood there. */
export const fingertip = 40;
export const slowTap = 500;

/** Whether it was no longer ago, in milliseconds. A phone's clock may have been put back since. */
export const isWithin = (since: number, time: number) => Math.abs(Date.now() - since) <= time;

let changed = Number.NEGATIVE_INFINITY;

/** Something else has come under the finger. */
export const changedThere = () => {
  changed = Date.now();
};

/** Whether a press was still meant for what has gone: it counts once the finger has rested. */
export function isLate({ pageX = Number.NaN, pageY = Number.NaN }: Place = {}): boolean {
  const { pageX: x = 0, pageY: y = 0 } = finger;
  const late = isWithin(changed, slowTap) && Math.hypot(pageX - x, pageY - y) < fingertip;
  if (late) changedThere();
  return late;
}
