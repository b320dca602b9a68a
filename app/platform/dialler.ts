import { Linking } from 'react-native';

/** Opens the phone's own apps with a number; the user still has to call or send. */
export const dialler = {
  call: (number: string | number): Promise<void> => Linking.openURL(`tel:${number}`),
  write: (number: string | number): Promise<void> => Linking.openURL(`sms:${number}`),
};
