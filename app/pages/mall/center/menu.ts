import { mallPage } from '../../../ComponentLibrary';

interface Entry {
  title: string;
  /** A page of the mall, or a sheet of the centre's own. */
  actionType: 'url' | 'alert';
  actionPath: string;
}

export interface MallTile extends Entry {
  Icon: string;
}

const address = (page: string) => {
  const back = page.endsWith('BankCardList') ? '&fromPage=Me' : '';
  return mallPage(`${page}?OPENSOURCE=QVZ${back}`);
};

/** `['我的收入', 'O2OShopIncomes']`: its icon has the page's name. */
const tile = ([title = '', page = '']: string[]): MallTile => ({
  title,
  Icon: `menu_${page}`,
  ...(page === 'recycling'
    ? { actionType: 'alert', actionPath: 'jiudianhuishoufangshi' }
    : { actionType: 'url', actionPath: address(page) }),
});

/** What a dealer looks after in its shop, on the mall's own pages. */
export const getShopMenu = () => [
  {
    name: '商家中心',
    template: [
      ['我的收入', 'O2OShopIncomes'],
      ['订单管理', 'SellerOrderList'],
      ['退货款管理', 'SellerRefundList'],
      ['店铺信息管理', 'O2OShopInfo'],
      ['会员奖励', 'MemberShipReward'],
      ['素材库', 'Material'],
      ['旧电回收方式', 'recycling'],
      ['在线客服', 'O2OQiyuChat'],
    ].map(tile),
  },
  {
    name: '自助服务',
    template: [
      ['支付密码', 'AuthPassword'],
      ['绑定银行卡', 'BankCardList'],
    ].map(tile),
  },
];

/** Behind the wallet; some kinds of business have newer pages. */
const others = {
  WalletWithdrawal: ['余额提现', 'WalletWithdrawal', 'WalletWithdrawalNew'],
  BillFlow: ['我的账单', 'BillFlow'],
  AuthReal: ['实名认证', 'AuthReal'],
  BankCardList: ['绑定银行卡', 'BankCardList', 'NewBankCardList'],
  AuthPasswordInit: ['支付密码', 'AuthPasswordInit'],
};

export type Other = keyof typeof others;

export function getOtherMenu(key: Other, businessType?: unknown): Entry {
  const [title = '', page = '', newer = page] = others[key];
  const own = `${businessType}` === '0' ? newer : page;
  return { title, actionType: 'url', actionPath: address(own) };
}
