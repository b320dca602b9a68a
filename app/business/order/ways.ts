import type { Id } from '../../api/records/common';
import type { OfferedWay } from '../../api/records/orderForms';
import { byKey } from '../../core/CommonUtils';

/** What a way of delivery asks of an order. */
interface Demands {
  /** It goes to an address that the order names: region, street and store. */
  toUser: boolean;
  /** The order tells who the end user is, and at what price the dealer sells. */
  endUser: boolean;
  /** It goes on to a distributor. */
  toDistributor?: boolean;
  /** The chosen warehouse's address must be complete. */
  shipToCheck: boolean;
  /** What must be known before anybody can say when it arrives. */
  arrival: 'never' | 'county' | 'town' | 'always';
}

export interface Method extends OfferedWay, Demands {
  code: string;
  name: string;
  /** The delivery is charged by itself. */
  fee: boolean;
}

const toWarehouse: Demands = {
  toUser: false,
  endUser: false,
  shipToCheck: true,
  arrival: 'always',
};
const toDoor: Demands = { toUser: true, endUser: true, shipToCheck: false, arrival: 'town' };
const others: Demands = { ...toWarehouse, shipToCheck: false };

const byCode: Record<string, Demands> = {
  '01': { ...toWarehouse, arrival: 'never' },
  '02': { ...toWarehouse, arrival: 'county' },
  '04': toDoor,
  '08': toDoor,
};

/** Orders for building sites ask the carrier the other way round, and can go to the site itself. */
const toSite: Record<string, Demands> = {
  ...byCode,
  '01': { ...toWarehouse, arrival: 'county' },
  '02': { ...toWarehouse, arrival: 'never' },
  '07': { ...toDoor, endUser: false },
};

/** Some orders only say where they go. */
const byName: Record<string, Demands> = {
  直配到用户: { ...others, toUser: true },
  直配到分销商: { ...others, toDistributor: true },
};

function methodOf(offered: OfferedWay, demands = others): Method {
  const { code = offered.propertyValue ?? '', propertyName, name = '', haveDeliveryFee } = offered;
  return {
    ...offered,
    ...demands,
    code,
    name: propertyName ?? name,
    fee: Number(haveDeliveryFee) === 1,
  };
}

export const methodsOf = (offered: OfferedWay[] = []): Method[] =>
  offered.map(method => methodOf(method, byCode[method.code ?? '']));

/** A sale goes to whoever bought it, by whatever way. */
const sold: Demands = { ...others, toUser: true, arrival: 'town' };
const ofSale: Record<string, Demands> = {
  '04': toDoor,
  '08': toDoor,
  '10': { ...sold, arrival: 'never' },
};

export const saleMethods = (offered: OfferedWay[] = []): Method[] =>
  offered.map(method => methodOf(method, ofSale[method.code ?? ''] ?? sold));

/** One of them is the choice until the user makes another. */
const choosing = (methods: Method[], chosen = methods[0]): Method[] =>
  methods.map(method => ({ ...method, check: method === chosen ? 1 : 0 }));

export const siteMethods = (offered: OfferedWay[] = []): Method[] =>
  choosing(offered.map(method => methodOf(method, toSite[`${method.id}`.slice(-2)])));

/** Told apart by their names; `chosen` is the id of the usual one. */
export function namedMethods(offered: OfferedWay[] = [], chosen?: Id): Method[] {
  const methods = offered.map(method => methodOf(method, byName[method.propertyName ?? '']));
  return choosing(methods, byKey(methods, chosen, 'id'));
}
