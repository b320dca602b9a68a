import { NativeModules } from 'react-native';
import { push } from './push';

interface Native {
  /** Starts the push service of iOS, which must wait until the privacy policy is accepted. */
  GetuiModuleInit: () => Promise<unknown>;
  /** Opens the training academy for an account; the time is a text of milliseconds. */
  School_login?: (account: string, token: string, time: string) => Promise<unknown>;
}

/** The app's own native module. Browsers have none, and neither has a build that leaves it out. */
export const Bridge: Native = NativeModules.Bridge ?? { GetuiModuleInit: push.ask };
