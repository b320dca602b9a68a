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
  /** The number of products in the catalogue. */
  products?: number;
  /** Beside a real main back end, whose users don't exist here: all of them are treated as the demo account. */
  guests?: boolean;
}

/** The data that several areas share. */
function sharedData({ products, guests = false }: Seed) {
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
    /** The last order confirmation that each dealer has opened, and the earlier order that it repeats. */
    settled: new Map<number, { bill: string; orderId?: number; versions?: string[] }>(),
    /** All purchases and sales, the newest first. */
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
      { id: 5007820, label: '旧机换新' },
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
    /** The pictures at the top of the home tab, and the pages that they open. */
    topPictures: [
      { imgName: 'spring.svg', url: 'Activity' },
      { imgName: 'fridges.svg', url: 'SearchResult?keyword=冰箱' },
      { imgName: 'service.svg', url: 'OperationManual' },
    ],
    /** The menu entries that each account opened, the latest first. */
    menuVisits: new Map<number, number[]>(),
    /** Uploaded files by id; a text if the request had no content. */
    files: new Map<string, Blob | string>(),
    /** SMS codes that were sent and not used yet. */
    smsCodes: [] as { phone: string; account: string; purpose: string; code: string }[],
    /** Picture codes by device, and the number of wrong passwords from each device. */
    pictureCodes: new Map<string, string>(),
    wrongPasswords: new Map<string, number>(),
    /** The newest version in the app stores. `codepush` isn't "Y" while the stores review it. */
    newestApp: { version: '1.0.0', appurl: '', codepush: 'Y' },
  };
}

type SharedData = ReturnType<typeof sharedData>;

/** All data of the stand-in. Each area adds its data in its own file, with `addToWorld`. */
export interface World extends SharedData {
  nextId(): number;
}

type Added = Omit<World, keyof SharedData | 'nextId'>;
const additions: Partial<Record<string, (world: World) => unknown>> = {};

/**
 * Adds the data of one area to the world. This is done in the area's own file and nowhere else:
 *
 *   declare module './' {
 *     interface World {
 *       booths: Booth[];
 *     }
 *   }
 *   addToWorld('booths', world => …);
 *
 * The function creates the data for each new world, after the dealers' history. It can place orders, move stock
 * and send notices in the same way as the app. If it needs the data of another area, it must import its file.
 * An area can also add a field to orders or stock, with `declare module './orders'`. Example: `problems.ts`.
 */
export function addToWorld<Name extends keyof Added>(
  name: Name,
  make: (world: World) => Added[Name],
) {
  if (additions[name]) throw new Error(`Two files add "${name}"`);
  additions[name] = make;
}

/** Separate from the data, because `structuredClone` can't copy functions. */
const methods = {
  nextId(this: SharedData) {
    return ++this.lastId;
  },
};
const withMethods = (data: SharedData): World => Object.setPrototypeOf(data, methods);

function buildWorld(seed: Seed) {
  const world = withMethods(sharedData(seed));
  seedHistory(world);
  for (const [name, make] of Object.entries(additions))
    Object.assign(world, { [name]: make?.(world) });
  return world;
}

/** Creating a year's history takes time, so worlds that are created within a minute are copies of the first. */
let cache = { seed: '', began: 0, world: {} as World };

export function createWorld(seed: Seed = {}): World {
  const now = Date.now();
  const key = JSON.stringify(seed);
  if (cache.seed !== key || Math.abs(now - cache.began) > 60_000)
    cache = { seed: key, began: now, world: buildWorld(seed) };
  return withMethods(structuredClone(cache.world));
}
