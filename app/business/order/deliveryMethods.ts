import type { Id } from '../../api/records/common';
import type { OfferedWay } from '../../api/records/orderForms';
import { byKey } from '../../core/CommonUtils';

/** The data that an order needs for a delivery method. */
interface Requirements {
  /** The goods go to an address that is entered in the order: region, street and store are needed. */
  toUser: boolean;
  /** The order needs the end user's details and retail prices. */
  endUser: boolean;
  /** The goods are forwarded to a distributor. */
  toDistributor?: boolean;
  /** The address of the selected warehouse must be complete. */
  shipToCheck: boolean;
  /** What must be known before the arrival date can be requested; "never": it can't be. */
  arrival: 'never' | 'county' | 'town' | 'always';
}

export interface DeliveryMethod extends OfferedWay, Requirements {
  code: string;
  name: string;
  /** The delivery is charged separately. */
  fee: boolean;
}

const toWarehouse: Requirements = {
  toUser: false,
  endUser: false,
  shipToCheck: true,
  arrival: 'always',
};
const toDoor: Requirements = { toUser: true, endUser: true, shipToCheck: false, arrival: 'town' };
const defaults: Requirements = { ...toWarehouse, shipToCheck: false };

const byCode: Record<string, Requirements> = {
  '01': { ...toWarehouse, arrival: 'never' },
  '02': { ...toWarehouse, arrival: 'county' },
  '04': toDoor,
  '08': toDoor,
};

/**
 * For building sites, methods 01 and 02 swap their rules about the arrival, and 07 goes to
 * the site.
 */
const byCodeForSites: Record<string, Requirements> = {
  ...byCode,
  '01': { ...toWarehouse, arrival: 'county' },
  '02': { ...toWarehouse, arrival: 'never' },
  '07': { ...toDoor, endUser: false },
};

/** Some orders recognise their methods by name instead of code. */
const byName: Record<string, Requirements> = {
  直配到用户: { ...defaults, toUser: true },
  直配到分销商: { ...defaults, toDistributor: true },
};

function methodOf(offered: OfferedWay, requirements = defaults): DeliveryMethod {
  const { code = offered.propertyValue ?? '', propertyName, name = '', haveDeliveryFee } = offered;
  return {
    ...offered,
    ...requirements,
    code,
    name: propertyName ?? name,
    fee: Number(haveDeliveryFee) === 1,
  };
}

export const methodsOf = (offered: OfferedWay[] = []): DeliveryMethod[] =>
  offered.map(method => methodOf(method, byCode[method.code ?? '']));

/** Sales go to the buyer with every method. */
const toBuyer: Requirements = { ...defaults, toUser: true, arrival: 'town' };
const byCodeForSales: Record<string, Requirements> = {
  '04': toDoor,
  '08': toDoor,
  '10': { ...toBuyer, arrival: 'never' },
};

export const saleMethods = (offered: OfferedWay[] = []): DeliveryMethod[] =>
  offered.map(method => methodOf(method, byCodeForSales[method.code ?? ''] ?? toBuyer));

/** Marks the method that is selected at first. */
const withDefault = (methods: DeliveryMethod[], selected = methods[0]): DeliveryMethod[] =>
  methods.map(method => ({ ...method, check: method === selected ? 1 : 0 }));

export const siteMethods = (offered: OfferedWay[] = []): DeliveryMethod[] =>
  withDefault(offered.map(method => methodOf(method, byCodeForSites[`${method.id}`.slice(-2)])));

/** Methods that are recognised by name. `defaultId` is the id of the one that is selected at first. */
export function namedMethods(offered: OfferedWay[] = [], defaultId?: Id): DeliveryMethod[] {
  const methods = offered.map(method => methodOf(method, byName[method.propertyName ?? '']));
  return withDefault(methods, byKey(methods, defaultId, 'id'));
}
