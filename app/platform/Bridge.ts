import { NativeModules } from 'react-native';
import { push } from './push';

interface Native {
  /** Starts the push service on iPhones; call it only after the user has accepted the privacy policy. */
  GetuiModuleInit: () => Promise<unknown>;
  /** Opens the training academy for an account; `time` is the current time in milliseconds. */
  School_login?: (account: string, token: string, time: string) => Promise<unknown>;
}

/** The app's own native module. Browsers don't have it, and a build may leave it out. */
export const Bridge: Native = NativeModules.Bridge ?? { GetuiModuleInit: push.ask };
