import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export const device = {
  brand: Device.brand ?? '',
  systemVersion: Device.osVersion ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  /** Identifies the phone; the back end binds accounts to a hash of it. */
  fingerprint: async (): Promise<string> =>
    Platform.OS === 'android'
      ? (Device.osBuildFingerprint ?? '')
      : ((await Application.getIosIdForVendorAsync()) ?? ''),
};
