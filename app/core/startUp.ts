import { locationKit } from '../platform/location';
import { isIOS } from './PlatformFlags';
import { settings } from './settings';
import { store } from './store';

/** Starts everything that must begin before the first render. */
export function startUp() {
  const { systemModel } = store.getActions();
  locationKit.init(isIOS ? settings.mapKeyIos : settings.mapKeyAndroid);
  systemModel.initLoad();
  setTimeout(() => systemModel.setSplashVisible(false), 1000);
}
