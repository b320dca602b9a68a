import type { World } from './';
import { type Account, accountNamed, customerOf, demoAccount } from './accounts';
import type { Store } from './stores';

export interface Session {
  token: string;
  account: string;
  /** The reason why it has ended. */
  ended?: string;
}

const header = (headers: Headers, name: string) => {
  const value = headers.get(name) ?? '';
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
};

/** Finds the account of a request by its headers, or the reason why there is no session. */
export function sessionOf(world: World, headers: Headers): { account?: Account; over: string } {
  const token = header(headers, 'ssologintoken');
  if (token && world.guests)
    return { account: accountNamed(world, demoAccount.userName), over: '' };
  const session = world.sessions.find(session => session.token === token);
  const reason = session?.ended ?? '登录已失效，请登录';
  // Uploads only have the token.
  const account = header(headers, 'account') || session?.account;
  if (!session || session.ended || session.account !== account) return { over: reason };
  return {
    account: world.accounts.find(account => account.account === session.account),
    over: reason,
  };
}

export function endSession(world: World, account: string, elsewhere = false) {
  for (const session of world.sessions)
    if (session.account === account)
      session.ended = elsewhere ? '账号已在其他地方登陆' : '登录已过期，请登录';
}

/** The address of a dealer is that of its first store. */
const addressOf = (store?: Store) => ({
  currentTradeCode: store?.provinceCode,
  currentTradeName: store?.provinceName,
  currentCityCode: store?.cityCode,
  currentCityName: store?.cityName,
  currentAreaCode: store?.countyCode,
  currentAreaName: store?.countyName,
  townCode: store?.townCode,
  townName: store?.townName,
});

/** Opens a session, and returns the answer to an accepted sign-in. */
export function openSession(world: World, account: Account) {
  const customer = customerOf(world, account);
  const token = `sso-${account.account}-${world.nextId()}`;
  world.sessions.push({ token, account: account.account });
  const { password, payPassword, customerId, status, rights, extraStep, agentOperator, ...shown } =
    account;
  const parts = world.materialGroups.map(({ id, name }) => {
    const product = world.products.find(({ group }) => group.id === id);
    return { id, name, imgUrl: `/kdvapi/product/viewImg.api?productId=${product?.id}` };
  });
  const stores = world.stores.filter(({ customerId: owner }) => owner === customerId);
  const exclusive = stores.some(({ isExclusiveShop }) => isExclusiveShop) ? '1' : '0';
  return {
    sessionid: `session-${token}`,
    ssoLoginToken: token,
    basePartInfo: parts,
    zyPartInfo: customer.buysFrom.includes('maker') ? parts : [],
    fxPartInfo: customer.buysFrom.includes('agent') ? parts : [],
    account: shown,
    customer: { ...customer, ...addressOf(stores[0]) },
    organizationList: world.organisations.map(({ id, name }) => ({ id, organizationName: name })),
    isAgentOperator: agentOperator ? '1' : '0',
    // The main accounts of dealers that buy from the maker see its ratings.
    showOperatorCore: account.type === 'main' && customer.buysFrom[0] === 'maker' ? '1' : '0',
    showExclusiveCore: account.type === 'main' || account.specialShop ? exclusive : '0',
    xsOpenId: `xs-${account.id}`,
    masterSecret: `ms-${account.id}`,
  };
}
