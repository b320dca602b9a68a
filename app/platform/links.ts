import { BackHandler, Linking } from 'react-native';

export const links = {
  /** Opens an address in another app of the phone. */
  async open(address: string): Promise<void> {
    if (!(await Linking.canOpenURL(address))) throw new Error(`Can't handle url: ${address}`);
    await Linking.openURL(address);
  },
  exitApp: () => BackHandler.exitApp(),
};
