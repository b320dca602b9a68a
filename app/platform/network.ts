import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network';

let hasNoNetwork = false;
let waiting: (() => void)[] = [];

function update({ type }: NetworkState) {
  hasNoNetwork = type === NetworkStateType.NONE;
  if (hasNoNetwork) return;
  for (const resume of waiting) resume();
  waiting = [];
}
addNetworkStateListener(update);
getNetworkStateAsync().then(update, () => {});

/** Whether the device knows that it has no network. */
export const isOffline = () => hasNoNetwork;

/** Resolves when the device has a network again. */
export const networkReturns = () => new Promise<void>(resolve => waiting.push(resolve));
