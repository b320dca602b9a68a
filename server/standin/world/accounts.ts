/** The dealer behind one or more accounts. */
export interface Customer {
  id: number;
  /** The dealer's code, and the code of the agent from which it buys. */
  kdvCode: string;
  /**
   * Holds the kdvCode of another customer, by which distributorsOf finds an agent's buyers. It is
   * empty for a dealer without an agent.
   */
  parentKdvCode: string;
  customerCode: string;
  customerName: string;
  legalPerson: string;
  /** Buys from the maker, from an agent, or from both. */
  buysFrom: ('maker' | 'agent')[];
  /** Its goods are in a warehouse that several dealers share, and it is supported by an office of the maker. */
  shares?: boolean;
  /** The id of an organisation that gets a separate payment for each building site. The remark names the site. */
  paysBySite?: number;
}

/** The rights and notices of a sub-account, as ids. */
export type Rights = Record<
  'works' | 'groups' | 'roles' | 'warehouses' | 'todos' | 'notices',
  string[]
>;

/**
 * A person's sign-in. Several accounts can belong to one dealer, which customerOf finds through
 * customerId.
 */
export interface Account {
  id: number;
  account: string;
  type: 'main' | 'sub';
  userName: string;
  mobile: string;
  email: string;
  jobs: string[];
  specialShop: 0 | 1;
  loginSystem: string;
  marketModels: string;
  password: string;
  payPassword: string;
  customerId: number;
  status: 'active' | 'inActive' | 'cancelling';
  rights: Rights;
  /** What the sign-in requires besides the password. */
  extraStep?: 'firstLogin' | 'secondFactor' | 'newPhone';
  agentOperator?: boolean;
}

/**
 * Every seeded account gets these two passwords. Here userName is the name for signing in, which
 * Account keeps in account, while its own userName is the person's name.
 */
export const demoAccount = { userName: 'demo', password: 'Lanyue@2024', payPassword: 'Pay@2024' };

/**
 * Derives the customer code by replacing the first letter with 88: "V8001001" becomes "888001001".
 */
const customer = (
  id: number,
  kdvCode: string,
  customerName: string,
  legalPerson: string,
  buysFrom: Customer['buysFrom'],
  parentKdvCode = '',
): Customer => ({
  id,
  kdvCode,
  parentKdvCode,
  customerCode: `88${kdvCode.slice(1)}`,
  customerName,
  legalPerson,
  buysFrom,
});

/**
 * Builds new objects on each call, so a change to one world's dealers does not reach another's.
 * The order matters, because the seeded adjustments belong to the first dealer.
 */
export const seedCustomers = (): Customer[] => [
  customer(501, 'V8001001', '青岛海岚电器有限公司', '周海', ['maker', 'agent'], 'V8002001'),
  {
    ...customer(502, 'V8002001', '山东宏远家电代理有限公司', '孙宏远', ['maker']),
    paysBySite: 1103,
  },
  customer(503, 'V8003001', '胶州惠民电器商行', '李惠', ['agent'], 'V8002001'),
  customer(504, 'V8003002', '莱西顺达家电城', '姜顺', ['agent'], 'V8002001'),
  {
    ...customer(505, 'V8004001', '崂山澜岳专卖店', '王丽', ['maker'], 'V8002001'),
    shares: true,
  },
];

const gridManager = '20231110';
const sinkingStaff = '17594638392';
const storeClerk = '14181287847';

/**
 * A seed must name its account, person, phone and dealer; seedAccounts fills in what else it
 * leaves out.
 */
const seeds: (Pick<Account, 'account' | 'userName' | 'mobile' | 'customerId'> &
  Partial<Account>)[] = [
  { account: 'demo', userName: '周海', mobile: '13800000001', customerId: 501, type: 'main' },
  { account: 'demo01', userName: '刘洋', mobile: '13800000002', customerId: 501 },
  {
    account: 'demo02',
    userName: '陈静',
    mobile: '13800000003',
    customerId: 501,
    status: 'inActive',
  },
  {
    account: 'agent',
    userName: '孙宏远',
    mobile: '13800000010',
    customerId: 502,
    type: 'main',
    agentOperator: true,
  },
  { account: 'fx', userName: '李惠', mobile: '13800000011', customerId: 503, type: 'main' },
  {
    account: 'store',
    userName: '王丽',
    mobile: '13800000012',
    customerId: 505,
    specialShop: 1,
    jobs: [storeClerk],
  },
  {
    account: 'grid',
    userName: '赵磊',
    mobile: '13800000013',
    customerId: 502,
    jobs: [gridManager],
  },
  {
    account: 'sink',
    userName: '钱勇',
    mobile: '13800000014',
    customerId: 502,
    jobs: [sinkingStaff],
  },
  // One account for each extra step of the sign-in.
  {
    account: 'first',
    userName: '吴芳',
    mobile: '13800000020',
    customerId: 504,
    type: 'main',
    extraStep: 'firstLogin',
  },
  {
    account: 'factor',
    userName: '郑凯',
    mobile: '13800000021',
    customerId: 501,
    extraStep: 'secondFactor',
  },
  { account: 'nophone', userName: '冯雪', mobile: '', customerId: 501, extraStep: 'secondFactor' },
  {
    account: 'shared',
    userName: '周小海',
    mobile: '13800000001',
    customerId: 501,
    extraStep: 'newPhone',
  },
];

/**
 * The seed is spread last, so its own values replace the defaults. Ids follow the position, so
 * "agent", the fourth seed, gets 9004, and a seed inserted before it would shift that. Where a
 * seed has jobs, the same array serves as jobs and as rights.works, and again on the next call, so
 * it should be replaced and not changed in place.
 */
export const seedAccounts = (): Account[] =>
  seeds.map((seed, index) => ({
    id: 9001 + index,
    type: 'sub',
    email: `${seed.account}@example.com`,
    jobs: [],
    specialShop: 0,
    loginSystem: '14168810879,14168810880',
    marketModels: '17453',
    password: demoAccount.password,
    payPassword: demoAccount.payPassword,
    status: 'active',
    rights: {
      works: seed.jobs ?? ['14181287852'],
      groups: ['201', '203'],
      roles: ['601'],
      warehouses: ['700101'],
      todos: ['102001'],
      notices: ['101001', '101002'],
    },
    ...seed,
  }));

/**
 * The part of a world that the lookups below need, so they also work while the rest is still being
 * built.
 */
interface People {
  accounts: Account[];
  customers: Customer[];
}

/**
 * Compares the name exactly, including case, and throws for an unknown one, so the result needs no
 * check.
 */
export function accountNamed(world: People, name: string): Account {
  const account = world.accounts.find(account => account.account === name);
  if (!account) throw new Error(`No account is called ${name}`);
  return account;
}

/**
 * Accepts either of a dealer's two codes and returns undefined if neither matches. The comparison
 * is strict, so a code given as a number finds nothing.
 */
export const dealerByCode = ({ customers }: People, code: unknown) =>
  customers.find(({ kdvCode, customerCode }) => kdvCode === code || customerCode === code);

/**
 * Throws if customerId points to no dealer, so an account must not outlive its dealer in the
 * world.
 */
export function customerOf(world: People, account: Account): Customer {
  const dealer = world.customers.find(customer => customer.id === account.customerId);
  if (!dealer) throw new Error(`${account.account} belongs to no dealer`);
  return dealer;
}

/**
 * Goes by the parent code and not by buysFrom. For V8002001 it therefore returns four seeded
 * dealers, including 505, which buys from the maker alone.
 */
export const distributorsOf = ({ customers }: People, { kdvCode }: Customer) =>
  customers.filter(({ parentKdvCode }) => parentKdvCode === kdvCode);
