import { ask } from './ask';
import { lookupsEndpoints } from './main/lookups';
import { ordersEndpoints } from './main/orders';
import { storesEndpoints } from './main/stores';
import { type Option, options, optionsOf } from './options';
import { dms } from './relays';
import { together } from './together';

/** The general dictionary's lists, by the id above their entries. */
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

interface Narrowing {
  all?: boolean | string;
}

/** One list of the general dictionary as choices. */
export const dict = (
  list: keyof typeof dictionaries,
  { all, type = '' }: Narrowing & { type?: string | number } = {},
): Promise<Option[]> =>
  options(lookupsEndpoints.comm_dictnd_GET, { pid: dictionaries[list], type }, { all });

/** The dealer's own lists at the gateway. */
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
  /** Asks in the dealer's name; without it in the signed-in user's. */
  as?: 'dealer';
  /** For another account than the user's own. */
  userAccount?: string;
}

/** One of the dealer's own lists as choices; some depend on an organisation. */
export const baseData = (
  list: keyof typeof baseDataTypes,
  { all, as, ...fields }: Narrowing & BaseData = {},
): Promise<Option[]> =>
  options(dms('findBaseData', { type: baseDataTypes[list], ...fields }, { as }), { all });

/** The options of a field in one of the gateway's forms. */
export const conditions = (formCode: string, field: string, as?: 'dealer'): Promise<Option[]> =>
  options(dms('getConditionOptions', { field, formCode }, { as }));

const orderMaps = {
  groups: 'productGroupMap',
  organisations: 'fwOrgsGroupMap',
  agents: 'agentMap',
} as const;

/** The organisations and product groups that the dealer buys from. One answer holds both lists. */
export const tradedWith = async (list: 'groups' | 'organisations'): Promise<Option[]> => {
  const answer = await together('traded with', () =>
    ask(lookupsEndpoints.comm_queryOrgAndMatklnd_GET),
  );
  return optionsOf(answer, { from: orderMaps[list] });
};

/** What orders can be filtered by. One answer holds all three lists. */
export const orderLists = async (list: keyof typeof orderMaps, type: 1 | 2): Promise<Option[]> => {
  const answer = await together(`order lists ${type}`, () =>
    ask(ordersEndpoints.order_orderListnd_POST, { type }),
  );
  return optionsOf(answer, { from: orderMaps[list] });
};

/** What merchants without an account register with. One answer holds provinces and product lines. */
export const registrationLists = () =>
  together('registration', () =>
    ask(storesEndpoints.IntentionCust_applyhtm_GET, { source: 'b2b' }),
  );
