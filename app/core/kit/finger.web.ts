/** Where the user last lifted a finger or the mouse's button, in points; nowhere at first. */
export const finger = { x: Number.NEGATIVE_INFINITY, y: 0 };

// A browser decides at the end of a tap what it hits. If the tap counted from its beginning, whatever
// changes during it would take it away.
window.addEventListener(
  'pointerup',
  ({ pageX: x, pageY: y }) => void Object.assign(finger, { x, y }),
  true,
);

export const followFinger = {};
