import { Linking } from 'react-native';
import { allowLink } from './askBeforeUnload';

function open(address: string): Promise<void> {
  allowLink();
  return Linking.openURL(address);
}

/** Opens the phone's call or message app with a number. The call or message is started by the user. */
export const dialler = {
  call: (number: string | number) => open(`tel:${number}`),
  write: (number: string | number) => open(`sms:${number}`),
};
