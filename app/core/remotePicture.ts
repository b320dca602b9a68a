import { HostConfig } from './HostConfig';
import { settings } from './settings';

/** The source of a picture that is not part of the app. */
export const remotePicture = (name: string) => ({
  uri: `${settings.pictureSite || `${HostConfig.imagehost}/gallery`}/${name}.png`,
});
