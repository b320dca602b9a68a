import type { PickedFile } from './camera';
import type { Position } from './location';

/** Values that come from the phone's camera and GPS. */
interface InjectedValues {
  file: PickedFile;
  code: string;
  place: Position;
}
type Kind = keyof InjectedValues;

const waiting: { [kind in Kind]: InjectedValues[kind][] } = { file: [], code: [], place: [] };
const listeners: { [kind in Kind]?: (value: InjectedValues[kind]) => void } = {};

/** For tests: sets the next picked file, scanned code or position. */
export function inject<P extends Kind>(kind: P, value: InjectedValues[P]) {
  const listener = listeners[kind];
  if (listener) listener(value);
  else waiting[kind].push(value);
}

export const injected = <P extends Kind>(kind: P): InjectedValues[P] | undefined =>
  waiting[kind].shift();
export const isInjected = (kind: Kind) => waiting[kind].length > 0;

/** Calls `listener` with each injected value; returns a function that removes it. */
export function onInjected<P extends Kind>(kind: P, listener: (value: InjectedValues[P]) => void) {
  for (const value of waiting[kind].splice(0)) listener(value);
  Object.assign(listeners, { [kind]: listener });
  return () => {
    delete listeners[kind];
  };
}

// Browser journeys call it from outside the app. Release builds don't include it.
if (process.env.EXPO_PUBLIC_DEV_PAGES === '1') Object.assign(globalThis, { inject });
