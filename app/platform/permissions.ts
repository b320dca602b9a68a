import { Camera } from 'expo-camera';
import * as Location from 'expo-location';
import * as Album from 'expo-media-library/legacy';
import { Linking, PermissionsAndroid } from 'react-native';
import { type PermissionAnswer, permissionOutcome } from './outcomes';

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

/** Adding pictures is all that this app does in the album; choosing one needs no permission. */
const album: Permission = {
  check: () => Album.getPermissionsAsync(true),
  request: () => Album.requestPermissionsAsync(true),
};

const { PERMISSIONS, RESULTS } = PermissionsAndroid;
/** Only a request shows that the system won't ask again: the result is kept for the next check. */
let phoneBlocked = false;

const phone: Permission = {
  check: async () => ({
    granted: await PermissionsAndroid.check(PERMISSIONS.READ_PHONE_STATE),
    canAskAgain: !phoneBlocked,
  }),
  async request() {
    const answer = await PermissionsAndroid.request(PERMISSIONS.READ_PHONE_STATE);
    phoneBlocked = answer === RESULTS.NEVER_ASK_AGAIN;
    return { granted: answer === RESULTS.GRANTED, canAskAgain: !phoneBlocked };
  },
};

const known: Record<PermissionName, Permission> = {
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
  /** Never asks the user. */
  check: async (name: PermissionName) => permissionOutcome(await known[name].check()),
  request: async (name: PermissionName) => permissionOutcome(await known[name].request()),
  openSettings: () => Linking.openSettings(),
};
