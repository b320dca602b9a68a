import { locationKit } from '../platform/location';
import { isIOS } from './PlatformFlags';
import { settings } from './settings';
import { store } from './store';

/** What begins before anything is drawn. */
export function startUp() {
  const { systemModel } = store.getActions();
  locationKit.init(isIOS ? settings.mapKeyIos : settings.mapKeyAndroid);
  systemModel.initLoad();
  setTimeout(() => systemModel.setSplashVisible(false), 1000);
}
