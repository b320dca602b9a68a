import type { Page } from '../core/router/registry';

/** Routes that other pages already open, with their titles, until their screens are there. */
const titles = {
  SupplementaryInfomation: '',
  BankBranchSearch: '',
  ShopAgreement: '',
  CreateStore: '申请建店',
};

const load = () => import('./ComingSoon');

type Coming = Record<keyof typeof titles, Page>;

export const comingPages = Object.fromEntries(
  Object.entries(titles).map(([name, title]): [string, Page] => [
    name,
    { load, title: title || '敬请期待' },
  ]),
) as Coming;
