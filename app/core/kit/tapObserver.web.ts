import { recordTap } from './lastTap';

// Records the end of a tap, because only then do browsers decide which element was tapped. After its beginning,
// a change on the page would block the tap itself.
window.addEventListener('pointerup', ({ pageX, pageY }) => recordTap(pageX, pageY), true);

export const tapObserver = {};
