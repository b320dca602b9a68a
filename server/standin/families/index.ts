import { accountFamily } from './accounts';
import { activityFamily } from './activities';
import { cartFamily } from './cart';
import { catalogueFamily } from './catalogue';
import { deliveryFamily } from './delivery';
import { evaluationFamily } from './evaluations';
import { feeFamily } from './fees';
import { figureFamily } from './figures';
import { homeFamily } from './home';
import { lookupFamily } from './lookups';
import { mallSiteFamily } from './mallSite';
import { messageFamily } from './messages';
import { orderFamily } from './orders';
import { pictureFamily } from './pictures';
import { potentialUserFamily } from './potentialUsers';
import { rebateFamily } from './rebates';
import { signInFamily } from './signIn';
import { uploadFamily } from './uploads';

export const families = [
  ...accountFamily,
  ...activityFamily,
  ...cartFamily,
  ...catalogueFamily,
  ...deliveryFamily,
  ...evaluationFamily,
  ...feeFamily,
  ...figureFamily,
  ...homeFamily,
  ...lookupFamily,
  ...mallSiteFamily,
  ...messageFamily,
  ...orderFamily,
  ...pictureFamily,
  ...potentialUserFamily,
  ...rebateFamily,
  ...signInFamily,
  ...uploadFamily,
];
