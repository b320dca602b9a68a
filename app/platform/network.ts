import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network';

let hasNoNetwork = false;

function update({ type }: NetworkState) {
  hasNoNetwork = type === NetworkStateType.NONE;
}
addNetworkStateListener(update);
getNetworkStateAsync().then(update, () => {});

/** Whether the device knows that it has no network. */
export const isOffline = () => hasNoNetwork;
