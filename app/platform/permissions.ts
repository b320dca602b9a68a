import { Camera } from 'expo-camera';
import * as Location from 'expo-location';
import * as Album from 'expo-media-library/legacy';
import { Linking, PermissionsAndroid } from 'react-native';
import { type PermissionAnswer, permissionResult } from './permissionResult';

export type PermissionName =
  | 'CAMERA'
  | 'PHOTO_LIBRARY'
  | 'WRITE_EXTERNAL_STORAGE'
  | 'READ_PHONE_STATE'
  | 'LOCATION_WHEN_IN_USE'
  | 'LOCATION_ALWAYS'
  | 'MICROPHONE';

interface Permission {
  check: () => Promise<PermissionAnswer>;
  request: () => Promise<PermissionAnswer>;
}

/** The app only adds pictures to the album. Choosing one needs no permission. */
const album: Permission = {
  check: () => Album.getPermissionsAsync(true),
  request: () => Album.requestPermissionsAsync(true),
};

const { PERMISSIONS, RESULTS } = PermissionsAndroid;
/** Android only reveals after a request whether it will ask again, so the result is kept for `check`. */
let isPhoneBlocked = false;

const phone: Permission = {
  check: async () => ({
    granted: await PermissionsAndroid.check(PERMISSIONS.READ_PHONE_STATE),
    canAskAgain: !isPhoneBlocked,
  }),
  async request() {
    const answer = await PermissionsAndroid.request(PERMISSIONS.READ_PHONE_STATE);
    isPhoneBlocked = answer === RESULTS.NEVER_ASK_AGAIN;
    return { granted: answer === RESULTS.GRANTED, canAskAgain: !isPhoneBlocked };
  },
};

const byName: Record<PermissionName, Permission> = {
  CAMERA: {
    check: Camera.getCameraPermissionsAsync,
    request: Camera.requestCameraPermissionsAsync,
  },
  PHOTO_LIBRARY: album,
  WRITE_EXTERNAL_STORAGE: album,
  READ_PHONE_STATE: phone,
  LOCATION_WHEN_IN_USE: {
    check: Location.getForegroundPermissionsAsync,
    request: Location.requestForegroundPermissionsAsync,
  },
  LOCATION_ALWAYS: {
    check: Location.getBackgroundPermissionsAsync,
    request: Location.requestBackgroundPermissionsAsync,
  },
  MICROPHONE: {
    check: Camera.getMicrophonePermissionsAsync,
    request: Camera.requestMicrophonePermissionsAsync,
  },
};

export const permissions = {
  /** Doesn't ask the user. */
  check: async (name: PermissionName) => permissionResult(await byName[name].check()),
  request: async (name: PermissionName) => permissionResult(await byName[name].request()),
  openSettings: () => Linking.openSettings(),
};
