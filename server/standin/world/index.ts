import { seedAccounts, seedCustomers } from './accounts';
import { seedAddresses } from './addresses';
import { seedCommunities } from './communities';
import type { Evaluation } from './evaluations';
import { seedHistory } from './history';
import { seedManuals } from './manuals';
import { type Message, seedAnnouncements } from './messages';
import type { Booking } from './money';
import type { CartLine, FeeDocument, Order } from './orders';
import { materialGroups, organisations } from './organisations';
import type { KnownUser } from './potentialUsers';
import { seedProducts } from './products';
import type { Return } from './returns';
import type { Session } from './sessions';
import type { Statement } from './statements';
import type { Movement, Reservation, Stock } from './stock';
import { seedStores } from './stores';

export interface Seed {
  /** How many products the catalogue holds. */
  products?: number;
  /** With a real main back end its users aren't known here: they all count as the demo account. */
  guests?: boolean;
}

/** The data that several areas share. */
function trunk({ products, guests = false }: Seed) {
  return {
    lastId: 100_000,
    /** Hours by which this world is ahead of the real time: tests raise it to let days pass. */
    ahead: 0,
    accounts: seedAccounts(),
    customers: seedCustomers(),
    sessions: [] as Session[],
    guests,
    organisations,
    materialGroups,
    products: seedProducts(products),
    /** Favourites as "customer-product". */
    favourites: new Set<string>(),
    cart: [] as CartLine[],
    /** The last confirmation that each dealer was shown, and the earlier order that it repeats. */
    settled: new Map<number, { bill: string; orderId?: number; versions?: string[] }>(),
    /** Every purchase and every sale once, the newest first. */
    orders: [] as Order[],
    fees: [] as FeeDocument[],
    returns: [] as Return[],
    evaluations: [] as Evaluation[],
    stock: [] as Stock[],
    reservations: [] as Reservation[],
    movements: [] as Movement[],
    bookings: [] as Booking[],
    statements: [] as Statement[],
    potentialUsers: [] as KnownUser[],
    userLabels: [
      { id: 5007817, label: '新居' },
      { id: 5007818, label: '换新' },
      { id: 5007819, label: '关注价格' },
    ],
    userSources: [
      { id: 5007684, source: '自然到访' },
      { id: 5007685, source: '老客户介绍' },
      { id: 5007686, source: '小区推广' },
      { id: 5007683, source: '小区拓展' },
    ],
    communities: seedCommunities(),
    stores: seedStores(),
    addresses: seedAddresses(),
    manuals: seedManuals(),
    messages: {
      notices: [] as Message[],
      todos: [] as Message[],
      announcements: seedAnnouncements(),
    },
    /** What the maker shows at the top of the home tab, and the page behind each picture. */
    topPictures: [
      { imgName: 'spring.svg', url: 'Activity' },
      { imgName: 'fridges.svg', url: 'SearchResult?keyword=冰箱' },
      { imgName: 'service.svg', url: 'OperationManual' },
    ],
    /** The menu entries that each account opened, the latest first. */
    menuVisits: new Map<number, number[]>(),
    /** Uploaded files by id; a text if the content was missing. */
    files: new Map<string, Blob | string>(),
    /** SMS codes that were sent and not used yet. */
    smsCodes: [] as { phone: string; account: string; purpose: string; code: string }[],
    /** Picture codes by device, and the wrong passwords typed there. */
    pictureCodes: new Map<string, string>(),
    wrongPasswords: new Map<string, number>(),
    /** The newest version in the app stores; anything but "Y" while they review it. */
    newestApp: { version: '1.0.0', appurl: '', codepush: 'Y' },
  };
}

type Trunk = ReturnType<typeof trunk>;

/** All data of the stand-in. Each area adds its own in its own file. */
export interface World extends Trunk {
  nextId(): number;
}

type Added = Omit<World, keyof Trunk | 'nextId'>;
const additions: Partial<Record<string, (world: World) => unknown>> = {};

/**
 * Adds to the world what one area remembers, in the area's own file and nowhere else:
 *
 *   declare module './' {
 *     interface World {
 *       booths: Booth[];
 *     }
 *   }
 *   remember('booths', world => …);
 *
 * It is made anew for every world, when the dealers' past is there: it can place orders, move
 * stock and send messages as a screen would. What it builds on, it imports. An order or a stock line
 * gets a field of one area in the same way, by `declare module './orders'`. See `problems.ts`.
 */
export function remember<Name extends keyof Added>(
  name: Name,
  make: (world: World) => Added[Name],
) {
  if (additions[name]) throw new Error(`Two files remember "${name}"`);
  additions[name] = make;
}

/** Kept apart from the data, because functions can't be copied. */
const methods = {
  nextId(this: Trunk) {
    return ++this.lastId;
  },
};
const alive = (data: Trunk): World => Object.setPrototypeOf(data, methods);

function begin(seed: Seed) {
  const world = alive(trunk(seed));
  seedHistory(world);
  for (const [name, make] of Object.entries(additions))
    Object.assign(world, { [name]: make?.(world) });
  return world;
}

/** Creating a year's history takes time: worlds of the same minute are copies of one. */
let copied = { seed: '', began: 0, world: {} as World };

export function createWorld(seed: Seed = {}): World {
  const now = Date.now();
  const of = JSON.stringify(seed);
  if (copied.seed !== of || Math.abs(now - copied.began) > 60_000)
    copied = { seed: of, began: now, world: begin(seed) };
  return alive(structuredClone(copied.world));
}
