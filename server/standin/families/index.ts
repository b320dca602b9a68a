import { accountFamily } from './accounts';
import { figureFamily } from './figures';
import { homeFamily } from './home';
import { lookupFamily } from './lookups';
import { mallSiteFamily } from './mallSite';
import { messageFamily } from './messages';
import { pictureFamily } from './pictures';
import { signInFamily } from './signIn';
import { uploadFamily } from './uploads';

export const families = [
  ...accountFamily,
  ...figureFamily,
  ...homeFamily,
  ...lookupFamily,
  ...mallSiteFamily,
  ...messageFamily,
  ...pictureFamily,
  ...signInFamily,
  ...uploadFamily,
];
