import { getNetworkStateAsync, NetworkStateType } from 'expo-network';

/** Whether the device knows that it has no network. False if it can't tell. */
export const isOffline = (): Promise<boolean> =>
  getNetworkStateAsync().then(
    ({ type }) => type === NetworkStateType.NONE,
    () => false,
  );
