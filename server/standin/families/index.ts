import { accountFamily } from './accounts';
import { lookupFamily } from './lookups';
import { mallSiteFamily } from './mallSite';
import { signInFamily } from './signIn';
import { uploadFamily } from './uploads';

export const families = [
  ...signInFamily,
  ...lookupFamily,
  ...uploadFamily,
  ...accountFamily,
  ...mallSiteFamily,
];
