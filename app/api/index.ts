import './coreCalls';
import { eStatementEndpoints } from './eStatement';
import { dmsEndpoints } from './gateway/entrance';
import { accountsEndpoints } from './main/accounts';
import { activitiesEndpoints } from './main/activities';
import { cartEndpoints } from './main/cart';
import { financeEndpoints } from './main/finance';
import { homeEndpoints } from './main/home';
import { lookupsEndpoints } from './main/lookups';
import { ordersEndpoints } from './main/orders';
import { potentialUsersEndpoints } from './main/potentialUsers';
import { productsEndpoints } from './main/products';
import { relaysEndpoints } from './main/relays';
import { reportsEndpoints } from './main/reports';
import { serviceEndpoints } from './main/service';
import { signInEndpoints } from './main/signIn';
import { storesEndpoints } from './main/stores';
import { policyRebateEndpoints } from './policyRebate';
import { storeInspectionEndpoints } from './storeInspection';

export { ask, raw, succeeded } from './ask';
export { dashboardPage } from './dashboardPage';
export { dms, dmsPages, submit } from './dms';
export {
  baseData,
  conditions,
  dict,
  orderLists,
  registrationLists,
} from './lookups';
export { type Option, optionFor, options, optionsOf } from './options';
export { pageOf, pages } from './pages';
export { finance, financePage, mall, terminal } from './relays';
export { type MallShopAccount, ShopMallSession } from './ShopMallSession';

/**
 * All endpoints of the main back end, also those that no page uses. Pages pass them to the callers above, which
 * add the common fields and return the payload, or throw an error with a message for users. A new endpoint is one
 * line in the file for its subject.
 */
export const MainApiClient = {
  ...accountsEndpoints,
  ...activitiesEndpoints,
  ...cartEndpoints,
  ...financeEndpoints,
  ...homeEndpoints,
  ...lookupsEndpoints,
  ...ordersEndpoints,
  ...potentialUsersEndpoints,
  ...productsEndpoints,
  ...relaysEndpoints,
  ...reportsEndpoints,
  ...serviceEndpoints,
  ...signInEndpoints,
  ...storesEndpoints,
};
export const DmsGatewayClient = dmsEndpoints;
export const StoreInspectionClient = storeInspectionEndpoints;
export const EStatementClient = eStatementEndpoints;
export const PolicyRebateClient = policyRebateEndpoints;
