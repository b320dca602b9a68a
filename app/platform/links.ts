import { BackHandler, Linking } from 'react-native';

export const links = {
  /** Leaves an address to whichever app of the phone takes it. */
  async open(address: string): Promise<void> {
    if (!(await Linking.canOpenURL(address))) throw new Error(`Can't handle url: ${address}`);
    await Linking.openURL(address);
  },
  exitApp: () => BackHandler.exitApp(),
};
