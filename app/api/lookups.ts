import { ask } from './ask';
import { dms } from './dms';
import { lookupsEndpoints } from './main/lookups';
import { ordersEndpoints } from './main/orders';
import { storesEndpoints } from './main/stores';
import { mergeRequests } from './mergeRequests';
import { type Option, options, optionsOf } from './options';

/** The lists of the general dictionary, by the id of their parent entry. */
export const dictionaries = {
  deliveryMethods: 50200,
  accountCancellationReasons: 90700,
  houseTypes: 90800,
  notifications: 101000,
  todos: 102000,
  positions: 14181287560,
  boothDemands: 14182400533,
  budgets: 14927471376,
  potentialUserTypes: 14927471377,
  projectSalesTypes: 14934002578,
  orderCancellationReasons: 14963960650,
  invoiceTypes: 14963960652,
  defectiveReturnTypes: 15029395643,
  followUpWays: 17378751205,
} as const;

interface FilterOptions {
  all?: boolean | string;
}

/** Loads a list of the general dictionary as options. */
export const dict = (
  list: keyof typeof dictionaries,
  { all, type = '' }: FilterOptions & { type?: string | number } = {},
): Promise<Option[]> =>
  options(lookupsEndpoints.comm_dictnd_GET, { pid: dictionaries[list], type }, { all });

/** The codes of the dealer's own lists at the gateway. */
export const baseDataTypes = {
  materialGroups: 'wlz',
  qualityGrades: 'kczt',
  outboundWarehouses: 'ckck',
  inboundWarehouses: 'cgrkrkck',
  purchaseWarehouses: 'cglrrkck',
  purchaseSellers: 'cglrywy',
  suppliers: 'gys',
  invoicingParties: 'kpf',
  sellers: 'ywy',
  stores: 'ssmd',
  documentTypes: 'djlx',
  oldMachineKinds: 'xsddjjpl',
  oldMachineWays: 'xsddjjcltj',
  agents: 'agent',
} as const;

interface BaseData {
  orgId?: string;
  warehouseType?: string;
  /** Sends the dealer's account instead of the user's. */
  as?: 'dealer';
  /** Another account than the user's own. */
  userAccount?: string;
}

/** Loads one of the dealer's own lists as options; some depend on an organisation. */
export const baseData = (
  list: keyof typeof baseDataTypes,
  { all, as, ...fields }: FilterOptions & BaseData = {},
): Promise<Option[]> =>
  options(dms('findBaseData', { type: baseDataTypes[list], ...fields }, { as }), { all });

/** Loads the options of a field in one of the gateway's forms. */
export const conditions = (formCode: string, field: string, as?: 'dealer'): Promise<Option[]> =>
  options(dms('getConditionOptions', { field, formCode }, { as }));

const orderMaps = {
  groups: 'productGroupMap',
  organisations: 'fwOrgsGroupMap',
  agents: 'agentMap',
} as const;

/** The organisations and product groups from which the dealer buys. One answer contains both lists. */
export const purchaseLists = async (list: 'groups' | 'organisations'): Promise<Option[]> => {
  const answer = await mergeRequests('purchase lists', () =>
    ask(lookupsEndpoints.comm_queryOrgAndMatklnd_GET),
  );
  return optionsOf(answer, { from: orderMaps[list] });
};

/** The lists by which orders can be filtered. One answer contains all three. */
export const orderLists = async (list: keyof typeof orderMaps, type: 1 | 2): Promise<Option[]> => {
  const answer = await mergeRequests(`order lists ${type}`, () =>
    ask(ordersEndpoints.order_orderListnd_POST, { type }),
  );
  return optionsOf(answer, { from: orderMaps[list] });
};

/** The options for the registration of new merchants. One answer contains provinces and product lines. */
export const registrationLists = () =>
  mergeRequests('registration', () =>
    ask(storesEndpoints.IntentionCust_applyhtm_GET, { source: 'b2b' }),
  );
