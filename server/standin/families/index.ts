import { accountFamily } from './accounts';
import { activityFamily } from './activities';
import { cartFamily } from './cart';
import { catalogueFamily } from './catalogue';
import { dashboardFamily } from './dashboards';
import { deliveryFamily } from './delivery';
import { evaluationFamily } from './evaluations';
import { feeFamily } from './fees';
import { figureFamily } from './figures';
import { fileFamily } from './files';
import { homeFamily } from './home';
import { inventoryFamily } from './inventory';
import { lookupFamily } from './lookups';
import { mallSiteFamily } from './mallSite';
import { manualFamily } from './manuals';
import { messageFamily } from './messages';
import { orderFamily } from './orders';
import { pictureFamily } from './pictures';
import { placeFamily } from './places';
import { potentialUserFamily } from './potentialUsers';
import { problemFamily } from './problems';
import { rebateFamily } from './rebates';
import { signInFamily } from './signIn';
import { terminalSiteFamily } from './terminalSite';
import { uploadFamily } from './uploads';

export const families = [
  ...accountFamily,
  ...activityFamily,
  ...cartFamily,
  ...catalogueFamily,
  ...dashboardFamily,
  ...deliveryFamily,
  ...evaluationFamily,
  ...feeFamily,
  ...figureFamily,
  ...fileFamily,
  ...homeFamily,
  ...inventoryFamily,
  ...lookupFamily,
  ...mallSiteFamily,
  ...manualFamily,
  ...messageFamily,
  ...orderFamily,
  ...pictureFamily,
  ...placeFamily,
  ...potentialUserFamily,
  ...problemFamily,
  ...rebateFamily,
  ...signInFamily,
  ...terminalSiteFamily,
  ...uploadFamily,
];
