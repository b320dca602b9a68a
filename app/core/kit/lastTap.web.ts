/** The user's last tap: its position in points of the window, and when it was. */
export const lastTap = { x: Number.NEGATIVE_INFINITY, y: 0, time: 0 };

// Browsers decide at the end of a tap what was hit. If it counted from its beginning, a change during the tap
// would already block it.
window.addEventListener(
  'pointerup',
  ({ pageX: x, pageY: y }) => void Object.assign(lastTap, { x, y, time: performance.now() }),
  true,
);

export const tapObserver = {};
