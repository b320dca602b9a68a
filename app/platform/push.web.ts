import type { PushEvent } from './push';

/** Browsers get no push notifications: there is no client id, and no event ever occurs. */
const ignore = (_listener: (event: PushEvent) => void) => () => {};

export const push = {
  ask: async () => {},
  clientId: async () => '',
  onReceived: ignore,
  onClicked: ignore,
};
