import { HostConfig } from '../../core/HostConfig';
import { session } from '../../core/store';

/** The site identifies accounts by their ids. */
export const annualPage = (name: keyof typeof HostConfig.annualSites) => {
  const site = HostConfig.annualSites[name];
  return site && `${site}#/${name}?accountId=${session().account?.id ?? ''}`;
};
