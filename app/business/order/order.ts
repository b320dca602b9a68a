import type { Option } from '../../api/options';
import type { Id } from '../../api/records/common';
import type { Region, Regions } from '../../components/region/cascade';
import type { Method } from './delivery';
import type { RetailRule } from './retail';

/** Where the dealer has goods sent. */
export interface Address extends Option {
  contactPerson?: string;
  contactPersonTel?: string;
  shareWarehouseId?: Id;
  consigneeAddressCounty?: string;
}

/** The store that a sale to an end user counts for. */
export interface Store extends Option {
  id?: Id;
  code?: string;
  kdvCode?: string;
}

/** Somebody who takes goods at an address. */
export interface Keeper extends Option {
  contact: string;
  phone: string;
}

/** An agent that can supply the order. */
export interface Supplier extends Option {
  orgId?: Id;
  code?: string;
  kdvCode?: string;
}

/** What an order names one of, out of a list. */
export interface Choices {
  billTo: Option;
  address: Address;
  keeper: Keeper;
  office: Option;
  store: Store;
  week: Option;
  warehouse: Option;
  supplier: Supplier;
}
export type Kind = keyof Choices;
export type Lists = { [K in Kind]?: Choices[K][] };
export type Chosen = { [K in Kind]?: Choices[K] };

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

export interface UserSource {
  id: Id;
  source: string;
}
export interface UserLabel {
  id: Id;
  label: string;
}

/** An order while it is being filled in. */
export interface Order<Line extends OrderLine = OrderLine> {
  lines: Line[];
  lists: Lists;
  chosen: Chosen;
  methods: Method[];
  method?: Method;
  /** It leaves the warehouse that dealers share. */
  shared?: boolean;
  /** Who sends it off; without it nobody can tell when it comes. */
  consignor?: string;

  /** Where an end user lives. */
  regions: Regions;
  street: string;
  /** The town that the chosen address lacks. */
  mended?: Region;

  /** Who takes the goods: the warehouse's keeper or the end user. */
  contact: string;
  phone: string;
  /** "1" male, "2" female. */
  gender: string;
  source?: UserSource;
  labels: UserLabel[];
  /** "1": bought with the state's subsidy, "0": without. */
  subsidy?: string;

  /** Retail prices that were typed, by line. */
  typedPrices: Record<string, string>;
  /** The day on which it is wanted, "2024-05-01". */
  day: string;
  remark: string;
}

export const usualSource: UserSource = { id: 5007684, source: '自然到访' };
export const usualLabels: UserLabel[] = [{ id: 5007817, label: '新居' }];

const untouched = {
  regions: {},
  street: '',
  contact: '',
  phone: '',
  gender: '1',
  source: usualSource,
  labels: usualLabels,
  typedPrices: {},
  day: '',
  remark: '',
};

/** What a confirmation loads; an order's other fields it may fill in too. */
export type Loaded<O extends Order> = Omit<O, keyof typeof untouched | 'chosen' | 'method'> &
  Partial<O>;

/** The first of each list is the choice until the user makes another. */
const firstOf = (lists: Lists): Chosen =>
  Object.fromEntries(Object.entries(lists).map(([kind, list]) => [kind, list?.[0]]));

/** The one that the back end marks is the choice until the user makes another. */
export const waysOf = (methods: Method[]) => ({
  methods,
  method: methods.find(({ check }) => Number(check) === 1),
});

const nobody = { contact: '', phone: '' };

/** Who takes what is sent to the chosen warehouse, as far as that is known. */
function keeperOf({ keeper, address }: Chosen): Partial<typeof nobody> {
  if (keeper) return { contact: keeper.contact, phone: keeper.phone };
  const { contactPerson, contactPersonTel = '' } = address ?? {};
  return contactPerson ? { contact: contactPerson, phone: contactPersonTel } : {};
}

/** Nobody else was named to take the goods. */
const isKeeper = ({ contact, chosen }: Order) => !contact || contact === keeperOf(chosen).contact;

/** The form as it opens, or opens anew for another supplier: what was typed then stays. */
export function begin<O extends Order>(loaded: Loaded<O>, before?: O): O {
  const { lists } = loaded;
  const chosen: Chosen = { ...firstOf(lists), ...loaded.chosen };
  const ways = waysOf(loaded.methods);
  const named = before && !isKeeper(before);
  return {
    ...untouched,
    ...before,
    ...(!named && { ...nobody, ...(!ways.method?.toUser && keeperOf(chosen)) }),
    mended: undefined,
    ...ways,
    ...loaded,
    chosen,
  } as unknown as O;
}

/** Goods for an end user are not announced to the warehouse's keeper, nor the other way round. */
function takerIn(next: Order, before: Order): Partial<typeof nobody> {
  const turned = !!next.method?.toUser !== !!before.method?.toUser;
  const moved = (['address', 'keeper'] as const).some(
    kind => next.chosen[kind]?.key !== before.chosen[kind]?.key,
  );
  if (next.method?.toUser) return turned && isKeeper(before) ? nobody : {};
  if (!turned && !moved) return {};
  return { ...(isKeeper(before) && nobody), ...keeperOf(next.chosen) };
}

/** The form after a change, less what was entered for what has changed. */
export function changed<O extends Order>(order: O, changes: Partial<O>): O {
  const next = { ...order, ...changes };
  const moved = next.regions.district?.key !== order.regions.district?.key;
  const sent = next.chosen.address?.key !== order.chosen.address?.key;
  return {
    ...order,
    ...(moved && { street: '' }),
    // Other ways of delivery have other days.
    ...(changes.method && { day: '' }),
    ...(sent && { mended: undefined }),
    ...takerIn(next, order),
    ...changes,
  };
}

/** The goods alone: what they cost, how many they are and how much room they take. */
export function totalsOf(lines: OrderLine[]) {
  const sum = (of: (line: OrderLine) => number) =>
    lines.reduce((total, line) => total + of(line), 0);
  return {
    amount: sum(({ price, quantity }) => price * quantity),
    quantity: sum(({ quantity }) => quantity),
    volume: sum(({ loadVolume, quantity }) => (Number(loadVolume) || 0) * quantity),
  };
}

const keyOf = (region?: Region) => region?.key;

/** The codes of an end user's region. */
export const codesOf = ({ regions }: Pick<Order, 'regions'>) => ({
  province: keyOf(regions.province),
  city: keyOf(regions.city),
  district: keyOf(regions.district),
  town: keyOf(regions.town),
});
