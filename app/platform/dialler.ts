import { Linking } from 'react-native';

/** Opens the phone's call or message app with a number. The call or message is started by the user. */
export const dialler = {
  call: (number: string | number): Promise<void> => Linking.openURL(`tel:${number}`),
  write: (number: string | number): Promise<void> => Linking.openURL(`sms:${number}`),
};
