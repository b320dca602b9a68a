import type { Option } from '../../api/options';
import type { Id } from '../../api/records/common';
import type { RetailRule } from '../../api/records/orderForms';
import type { Region } from '../../components/region/cascade';
import { roundToCents, sum } from '../../components/screen/figures';
import { byKey } from '../../core/utilities/records';
import type { DeliveryMethod } from './deliveryMethods';
import { type EndUser, newUser } from './endUser';

/** A delivery address of the dealer. */
export interface Address extends Option {
  contactPerson?: string;
  contactPersonTel?: string;
  shareWarehouseId?: Id;
  consigneeAddressCounty?: string;
}

/** The store that gets the credit for a sale to an end user. */
export interface CreditedStore extends Option {
  id?: Id;
  code?: string;
  kdvCode?: string;
  /** The dealer that runs the store, and whether it is a distributor. */
  customerInfoId?: Id;
  ifDistributorShop?: string;
}

/** A contact who receives goods at an address. */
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

/** A building site for which an agent and the dealer have agreed terms. */
interface Project extends Option {
  orgId: Id;
  customerName: string;
}

/** Everything that the user selects from a list, by kind. */
export interface ChoiceTypes {
  billTo: Option;
  address: Address;
  keeper: Keeper;
  office: Option;
  store: CreditedStore;
  week: Option;
  warehouse: Option;
  materialGroup: Option;
  /** The maker's organisation that sells the goods. */
  organisation: Option;
  supplier: Supplier;
  /** The building site that the order is for. */
  project: Project;
  /** The distributor to whom the goods are forwarded. */
  distributor: Option;
  distributorAddress: Address;
  /** The employee who enters the purchase. */
  clerk: Option;
}
export type ChoiceKind = keyof ChoiceTypes;
export type Lists = { [K in ChoiceKind]?: ChoiceTypes[K][] };
export type ChosenOptions = { [K in ChoiceKind]?: ChoiceTypes[K] };

export interface OrderLine {
  id: Id;
  productId: Id;
  /** The model, for messages. */
  name: string;
  /** Price of one piece. */
  price: number;
  quantity: number;
  /** Volume of one piece in m³. */
  loadVolume?: number;
  /** What the end user pays for one piece, as typed or suggested. */
  retailPrice?: string;
  rule?: RetailRule;
}

/**
 * An order while it is being filled in. `contact` and `phone` belong to the receiver: an end user, or
 * the contact at a warehouse.
 */
export interface Order<Line extends OrderLine = OrderLine> extends EndUser {
  lines: Line[];
  lists: Lists;
  chosen: ChosenOptions;
  methods: DeliveryMethod[];
  method?: DeliveryMethod;
  /** The order uses the warehouse that dealers share (统仓). */
  shared?: boolean;
  /** Name and phone entered for each earlier destination; restored when the user goes back to it. */
  receivers?: Record<string, Pick<EndUser, 'contact' | 'phone'>>;
  /** Code of the sender. Without it the arrival date can't be requested. */
  consignor?: string;
  /** Town that the user added to an incomplete address. */
  addedTown?: Region;
  /** Retail prices that were typed, by line id. */
  typedPrices: Record<string, string>;
  /** Requested delivery day, "2024-05-01". */
  day: string;
  remark: string;
}

const emptyOrder = { ...newUser, typedPrices: {}, day: '', remark: '' };

/** What an order form loads. It may also set the fields that have defaults. */
export type LoadedOrder<O extends Order> = Omit<O, keyof typeof emptyOrder | 'chosen' | 'method'> &
  Partial<O>;

export const firstChoices = (lists: Lists): ChosenOptions =>
  Object.fromEntries(Object.entries(lists).map(([kind, list]) => [kind, list?.[0]]));

const isDefault = ({ check }: DeliveryMethod) => Number(check) === 1;

/**
 * Keeps the selected delivery method; at first, the back end's default is selected. If a selected
 * method is no longer offered, it stays selected with a message that stops the order, so that what
 * was entered for it isn't lost. Only a default delivery to a warehouse is replaced.
 */
export function selectMethod(methods: DeliveryMethod[], previous?: DeliveryMethod) {
  const stillOffered = byKey(methods, previous?.id, 'id');
  const isGone = !stillOffered && previous && (previous.toUser || !isDefault(previous));
  const unavailable = isGone && {
    ...previous,
    msg: `“${previous.name}”已不可选，请重新选择配送方式`,
  };
  return { methods, method: stillOffered ?? (unavailable || methods.find(isDefault)) };
}

const noReceiver = { contact: '', phone: '' };

type Destination = Pick<Order, 'method' | 'chosen'>;

/** Name and phone of the receiver at the selected address; empty for end users. */
function receiverAt({ method, chosen }: Destination): typeof noReceiver {
  if (method?.toUser) return noReceiver;
  const { keeper, address, distributorAddress } = chosen;
  const { contactPerson, contactPersonTel } =
    (method?.toDistributor ? distributorAddress : address) ?? {};
  const { contact = '', phone = '' } = keeper ?? {
    contact: contactPerson,
    phone: contactPersonTel,
  };
  // Some back ends send phone numbers as numbers.
  return { contact, phone: `${phone}` };
}

/** Creates the order that a form edits. After a change of supplier, `previous` keeps what was typed. */
export function createOrder<O extends Order>(loadedOrder: LoadedOrder<O>, previous?: O): O {
  const { lists } = loadedOrder;
  const chosen: ChosenOptions = { ...firstChoices(lists), ...loadedOrder.chosen };
  const selection = selectMethod(loadedOrder.methods, previous?.method);
  const destination = { ...selection, chosen };
  return {
    ...emptyOrder,
    ...previous,
    ...(previous ? receiverChanges(destination, previous) : receiverAt(destination)),
    addedTown: undefined,
    ...selection,
    ...loadedOrder,
    chosen,
  } as unknown as O;
}

/** Identifies the receiver: the end user, a distributor, or a warehouse and its contact. */
function destinationKey({ method, chosen }: Destination) {
  if (method?.toUser) return 'user';
  if (method?.toDistributor) return `distributor ${chosen.distributorAddress?.key}`;
  return `${chosen.address?.key} ${chosen.keeper?.key}`;
}

/**
 * Each destination has its own receiver, which is remembered while another one is selected. A name
 * that was typed before a delivery method was selected stays, and counts for the end user, too.
 */
function receiverChanges(next: Destination, previous: Order): Partial<Order> {
  const { contact, phone, method } = previous;
  if (!method && contact && contact !== receiverAt(previous).contact)
    return { receivers: { user: { contact, phone } } };
  const previousKey = destinationKey(previous);
  const key = destinationKey(next);
  if (key === previousKey) return {};
  const receivers = { ...previous.receivers, [previousKey]: { contact, phone } };
  return { receivers, ...(receivers[key] ?? receiverAt(next)) };
}

/** Applies changes to an order, and removes what was entered for a previous choice. */
export function changedOrder<O extends Order>(order: O, changes: Partial<O>): O {
  const next = { ...order, ...changes };
  const districtChanged = next.regions.district?.key !== order.regions.district?.key;
  const addressChanged = next.chosen.address?.key !== order.chosen.address?.key;
  return {
    ...order,
    ...(districtChanged && { street: '' }),
    // Each delivery method has its own delivery days.
    ...(changes.method && changes.method.id !== order.method?.id && { day: '' }),
    ...(addressChanged && { addedTown: undefined }),
    ...receiverChanges(next, order),
    ...changes,
  };
}

/** Lines with a quantity above 0. */
export const wantedLines = <Line extends OrderLine>(lines: Line[]) =>
  lines.filter(({ quantity }) => quantity > 0);

type Priced = Pick<OrderLine, 'price' | 'quantity' | 'loadVolume'>;

/** Totals of the goods, without delivery fees. */
export const goodsTotals = (lines: Priced[]) => ({
  amount: roundToCents(sum(lines, ({ price, quantity }) => price * quantity)),
  quantity: sum(lines, ({ quantity }) => quantity),
  volume: sum(lines, ({ loadVolume, quantity }) => Number(loadVolume) * quantity),
});

const keyOf = (region?: Region) => region?.key;

export const regionCodes = ({ regions }: Pick<Order, 'regions'>) => ({
  province: keyOf(regions.province),
  city: keyOf(regions.city),
  district: keyOf(regions.district),
  town: keyOf(regions.town),
});
