import type { PickedFile } from './camera';
import type { Position } from './location';

/** Values that users give the app with their phone. */
interface HandedValues {
  file: PickedFile;
  code: string;
  place: Position;
}
type Part = keyof HandedValues;

const waiting: { [part in Part]: HandedValues[part][] } = { file: [], code: [], place: [] };
const listeners: { [part in Part]?: (thing: HandedValues[part]) => void } = {};

/** Replaces the phone in tests: sets the next picked file, scanned code or place. */
export function inject<P extends Part>(part: P, thing: HandedValues[P]) {
  const listener = listeners[part];
  if (listener) listener(thing);
  else waiting[part].push(thing);
}

export const injected = <P extends Part>(part: P): HandedValues[P] | undefined =>
  waiting[part].shift();
export const isInjected = (part: Part) => waiting[part].length > 0;

/** Listens for values that come by themselves, as from a camera; returns the release. */
export function onInjected<P extends Part>(part: P, listener: (thing: HandedValues[P]) => void) {
  for (const thing of waiting[part].splice(0)) listener(thing);
  Object.assign(listeners, { [part]: listener });
  return () => {
    delete listeners[part];
  };
}

// Browser journeys reach it from outside; release builds leave it out.
if (process.env.EXPO_PUBLIC_DEV_PAGES === '1') Object.assign(globalThis, { inject });
