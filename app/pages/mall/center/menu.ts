import { mallPage } from '../../../ComponentLibrary';

interface Entry {
  title: string;
  /** "url" opens a page of the mall, "alert" a popup of the app. */
  actionType: 'url' | 'alert';
  actionPath: string;
}

export interface MallTile extends Entry {
  Icon: string;
}

const pageUrl = (page: string) => {
  const backParam = page.endsWith('BankCardList') ? '&fromPage=Me' : '';
  return mallPage(`${page}?OPENSOURCE=QVZ${backParam}`);
};

/** A tile from title and page: `['我的收入', 'O2OShopIncomes']`. Its icon is named after the page. */
const tile = ([title = '', page = '']: string[]): MallTile => ({
  title,
  Icon: `menu_${page}`,
  ...(page === 'recycling'
    ? { actionType: 'alert', actionPath: 'jiudianhuishoufangshi' }
    : { actionType: 'url', actionPath: pageUrl(page) }),
});

/** Groups of tiles for managing the shop. */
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

/** Title and page of the wallet's links. The third text is a newer page for some types of business. */
const walletPages = {
  WalletWithdrawal: ['余额提现', 'WalletWithdrawal', 'WalletWithdrawalNew'],
  BillFlow: ['我的账单', 'BillFlow'],
  AuthReal: ['实名认证', 'AuthReal'],
  BankCardList: ['绑定银行卡', 'BankCardList', 'NewBankCardList'],
  AuthPasswordInit: ['支付密码', 'AuthPasswordInit'],
};

export type WalletPage = keyof typeof walletPages;

export function getOtherMenu(key: WalletPage, businessType?: unknown): Entry {
  const [title = '', page = '', newerPage = page] = walletPages[key];
  const currentPage = `${businessType}` === '0' ? newerPage : page;
  return { title, actionType: 'url', actionPath: pageUrl(currentPage) };
}
