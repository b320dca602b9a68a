import type { Option } from '../../api/options';
import type { Id } from '../../api/records/common';
import type { RetailRule } from '../../api/records/orderForms';
import type { Region } from '../../components/region/cascade';
import { cents, sum } from '../../components/screen/figures';
import { byKey } from '../../core/utilities/records';
import { type EndUser, newUser } from './endUser';
import type { Method } from './ways';

/** Where the dealer has goods sent. */
export interface Address extends Option {
  contactPerson?: string;
  contactPersonTel?: string;
  shareWarehouseId?: Id;
  consigneeAddressCounty?: string;
}

/** The store that a sale to an end user counts for. */
export interface CreditedStore extends Option {
  id?: Id;
  code?: string;
  kdvCode?: string;
  /** The dealer behind it, and whether that is a distributor. */
  customerInfoId?: Id;
  ifDistributorShop?: string;
}

/** Somebody who takes goods at an address. */
export interface Keeper extends Option {
  contact?: string;
  phone?: string;
}

/** An agent that can supply the order. */
export interface Supplier extends Option {
  orgId?: Id;
  code?: string;
  kdvCode?: string;
}

/** What an agent agreed with the dealer for one building site. */
interface Project extends Option {
  orgId: Id;
  customerName: string;
}

/** What an order names one of, out of a list. */
export interface ChoiceTypes {
  billTo: Option;
  address: Address;
  keeper: Keeper;
  office: Option;
  store: CreditedStore;
  week: Option;
  warehouse: Option;
  materialGroup: Option;
  /** The maker's organisation that sells. */
  organisation: Option;
  supplier: Supplier;
  /** The building site that it is for. */
  project: Project;
  /** To whom it goes on. */
  distributor: Option;
  distributorAddress: Address;
  /** Who enters the purchase. */
  clerk: Option;
}
export type ChoiceKind = keyof ChoiceTypes;
export type Lists = { [K in ChoiceKind]?: ChoiceTypes[K][] };
export type ChosenOptions = { [K in ChoiceKind]?: ChoiceTypes[K] };

export interface OrderLine {
  id: Id;
  productId: Id;
  /** The model, as messages name it. */
  name: string;
  /** What is billed for one. */
  price: number;
  quantity: number;
  /** Volume of one in m³. */
  loadVolume?: number;
  /** What the end user pays for one, as typed or suggested. */
  retailPrice?: string;
  rule?: RetailRule;
}

/**
 * An order while it is being filled in. Whoever takes the goods stands where an end user does: a
 * warehouse's keeper has a name and a number, too.
 */
export interface Order<Line extends OrderLine = OrderLine> extends EndUser {
  lines: Line[];
  lists: Lists;
  chosen: ChosenOptions;
  methods: Method[];
  method?: Method;
  /** It leaves the warehouse that dealers share. */
  shared?: boolean;
  /** Name and phone of the receiver at each former destination: the dealer may change back to it. */
  takers?: Record<string, Pick<EndUser, 'contact' | 'phone'>>;
  /** Who sends it off; without it nobody can tell when it comes. */
  consignor?: string;
  /** The town that the chosen address lacks. */
  mended?: Region;
  /** Retail prices that were typed, by line. */
  typedPrices: Record<string, string>;
  /** The day on which it is wanted, "2024-05-01". */
  day: string;
  remark: string;
}

const untouched = { ...newUser, typedPrices: {}, day: '', remark: '' };

/** What a confirmation loads; an order's other fields it may fill in too. */
export type Loaded<O extends Order> = Omit<O, keyof typeof untouched | 'chosen' | 'method'> &
  Partial<O>;

/** The first of each list is the choice until the user makes another. */
export const firstChoices = (lists: Lists): ChosenOptions =>
  Object.fromEntries(Object.entries(lists).map(([kind, list]) => [kind, list?.[0]]));

const isUsual = ({ check }: Method) => Number(check) === 1;

/**
 * The one that the back end marks is the choice until the user makes another. That stays the choice,
 * with all that was entered for it; where it isn't offered any more, it says so and stops the order.
 */
export function waysOf(methods: Method[], before?: Method) {
  const same = byKey(methods, before?.id, 'id');
  const isGone = !same && before && (before.toUser || !isUsual(before));
  const gone = isGone && { ...before, msg: `“${before.name}”已不可选，请重新选择配送方式` };
  return { methods, method: same ?? (gone || methods.find(isUsual)) };
}

const nobody = { contact: '', phone: '' };

type Addressed = Pick<Order, 'method' | 'chosen'>;

/** Who takes the goods at their address, if that is known; for an end user it isn't. */
function takerAt({ method, chosen }: Addressed): typeof nobody {
  if (method?.toUser) return nobody;
  const { keeper, address, distributorAddress } = chosen;
  const { contactPerson, contactPersonTel } =
    (method?.toDistributor ? distributorAddress : address) ?? {};
  const { contact = '', phone = '' } = keeper ?? {
    contact: contactPerson,
    phone: contactPersonTel,
  };
  // Some back ends write phones as numbers.
  return { contact, phone: `${phone}` };
}

/** The form as it opens, or opens anew for another supplier: what was typed then stays. */
export function beginOrder<O extends Order>(loaded: Loaded<O>, before?: O): O {
  const { lists } = loaded;
  const chosen: ChosenOptions = { ...firstChoices(lists), ...loaded.chosen };
  const ways = waysOf(loaded.methods, before?.method);
  const sent = { ...ways, chosen };
  return {
    ...untouched,
    ...before,
    ...(before ? takerIn(sent, before) : takerAt(sent)),
    mended: undefined,
    ...ways,
    ...loaded,
    chosen,
  } as unknown as O;
}

/** To whom the goods go: an end user, a distributor, or a warehouse and its keeper. */
function destinationOf({ method, chosen }: Addressed) {
  if (method?.toUser) return 'user';
  if (method?.toDistributor) return `distributor ${chosen.distributorAddress?.key}`;
  return `${chosen.address?.key} ${chosen.keeper?.key}`;
}

/**
 * Each destination has a receiver of its own. A name that was typed before a way of delivery was chosen may
 * be meant for any.
 */
function takerIn(next: Addressed, before: Order): Partial<Order> {
  const { contact, phone, method } = before;
  if (!method && contact && contact !== takerAt(before).contact)
    return { takers: { user: { contact, phone } } };
  const former = destinationOf(before);
  const place = destinationOf(next);
  if (place === former) return {};
  const takers = { ...before.takers, [former]: { contact, phone } };
  return { takers, ...(takers[place] ?? takerAt(next)) };
}

/** The order after a change, without what was entered for the former choice. */
export function changedOrder<O extends Order>(order: O, changes: Partial<O>): O {
  const next = { ...order, ...changes };
  const moved = next.regions.district?.key !== order.regions.district?.key;
  const sent = next.chosen.address?.key !== order.chosen.address?.key;
  return {
    ...order,
    ...(moved && { street: '' }),
    // Other ways of delivery have other days.
    ...(changes.method && changes.method.id !== order.method?.id && { day: '' }),
    ...(sent && { mended: undefined }),
    ...takerIn(next, order),
    ...changes,
  };
}

/** The lines of which any piece is wanted. */
export const wantedLines = <Line extends OrderLine>(lines: Line[]) =>
  lines.filter(({ quantity }) => quantity > 0);

type Priced = Pick<OrderLine, 'price' | 'quantity' | 'loadVolume'>;

/** The goods alone: what they cost, how many they are and how much room they take. */
export const goodsTotals = (lines: Priced[]) => ({
  amount: cents(sum(lines, ({ price, quantity }) => price * quantity)),
  quantity: sum(lines, ({ quantity }) => quantity),
  volume: sum(lines, ({ loadVolume, quantity }) => Number(loadVolume) * quantity),
});

const keyOf = (region?: Region) => region?.key;

/** The codes of an end user's region. */
export const codesOf = ({ regions }: Pick<Order, 'regions'>) => ({
  province: keyOf(regions.province),
  city: keyOf(regions.city),
  district: keyOf(regions.district),
  town: keyOf(regions.town),
});
