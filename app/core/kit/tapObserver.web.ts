/** The user's last tap: its position in points of the window, and when it was. */
export const lastTap = { x: Number.NEGATIVE_INFINITY, y: 0, time: 0 };

// Records the end of a tap, because only then do browsers decide which element was tapped. After its beginning,
// a change on the page would block the tap itself.
window.addEventListener(
  'pointerup',
  ({ pageX: x, pageY: y }) => void Object.assign(lastTap, { x, y, time: performance.now() }),
  true,
);

export const tapObserver = {};
