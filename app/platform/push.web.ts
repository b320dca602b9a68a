import type { PushEvent } from './push';

/** Browsers get no push of this service: no client id ever arrives and no event. */
const silent = (_listener: (event: PushEvent) => void) => () => {};

export const push = {
  ask: async () => {},
  clientId: async () => '',
  onReceived: silent,
  onClicked: silent,
};
