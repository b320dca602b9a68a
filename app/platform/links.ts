import { BackHandler, Linking } from 'react-native';

export const links = {
  /** Opens an address in the app that the phone has for it. */
  async open(address: string): Promise<void> {
    if (!(await Linking.canOpenURL(address))) throw new Error(`Can't handle url: ${address}`);
    await Linking.openURL(address);
  },
  exitApp: () => BackHandler.exitApp(),
};
