import { HostConfig } from './HostConfig';
import { settings } from './settings';

/** A picture that the app does not carry itself. */
export const remotePicture = (name: string) => ({
  uri: `${settings.pictureSite || `${HostConfig.imagehost}/gallery`}/${name}.png`,
});
