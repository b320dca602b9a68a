import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export const device = {
  brand: Device.brand ?? '',
  systemVersion: Device.osVersion ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  /**
   * The back end identifies phones by a hash of this. On Android, all phones of the same model and system
   * version share it.
   */
  fingerprint: async (): Promise<string> =>
    Platform.OS === 'android'
      ? (Device.osBuildFingerprint ?? '')
      : ((await Application.getIosIdForVendorAsync()) ?? ''),
};
