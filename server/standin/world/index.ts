import { seedAccounts, seedCustomers } from './accounts';
import { seedAddresses } from './addresses';
import { seedManuals } from './manuals';
import { seedMessages } from './messages';
import type { CartLine, FeeDocument, Order } from './orders';
import { materialGroups, organisations } from './organisations';
import { seedTrade } from './placing';
import { seedProducts } from './products';
import type { Session } from './sessions';
import { seedStores } from './stores';

export interface Seed {
  /** How many products the catalogue holds. */
  products?: number;
  /** A real main back end signs people in: whoever it let in counts as the demo account here. */
  guests?: boolean;
}

/** Everything that the back ends remember. Each family seeds its own part. */
function emptyWorld({ products, guests = false }: Seed = {}) {
  let last = 100_000;
  return {
    nextId: () => ++last,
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
    /** What each dealer's last settlement showed, and the earlier order that it repeats. */
    settled: new Map<number, { bill: string; orderId?: number }>(),
    orders: [] as Order[],
    /** Fee documents, and the money that each dealer keeps for them. */
    fees: [] as FeeDocument[],
    feeMoney: new Map<number, number>(),
    /** Money by "customer-organisation-group". */
    balances: new Map<string, { account: number; waiting: number; rebate: number }>(),
    userLabels: [
      { id: 5007817, label: '新居' },
      { id: 5007818, label: '换新' },
      { id: 5007819, label: '关注价格' },
    ],
    userSources: [
      { id: 5007684, source: '自然到访' },
      { id: 5007685, source: '老客户介绍' },
      { id: 5007686, source: '小区推广' },
    ],
    stores: seedStores(),
    addresses: seedAddresses(),
    manuals: seedManuals(),
    messages: seedMessages(),
    problems: [] as { id: number; by: string; [field: string]: unknown }[],
    /** What the maker shows at the top of the home tab, and the page behind each picture. */
    topPictures: [
      { imgName: 'spring.svg', url: 'Activity' },
      { imgName: 'fridges.svg', url: 'SearchResult?keyword=冰箱' },
      { imgName: 'service.svg', url: 'OperationManual' },
    ],
    /** The menu entries that each account opened, the latest first. */
    menuVisits: new Map<number, number[]>(),
    /** Uploaded files by id; a text stands for one that came without its content. */
    files: new Map<string, Blob | string>(),
    /** The store that each dealer last signed in to at the mall. */
    mallLogins: new Map<number, string>(),
    /** SMS codes that went out and were not used yet. */
    smsCodes: [] as { phone: string; account: string; purpose: string; code: string }[],
    /** Picture codes by device, and the wrong passwords typed there. */
    pictureCodes: new Map<string, string>(),
    wrongPasswords: new Map<string, number>(),
    /** What the stores offer; anything but "Y" while they review it. */
    newestApp: { version: '1.0.0', appurl: '', codepush: 'Y' },
  };
}

export type World = ReturnType<typeof emptyWorld>;

export function createWorld(seed: Seed = {}): World {
  const world = emptyWorld(seed);
  seedTrade(world);
  return world;
}
