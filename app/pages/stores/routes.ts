import type { StoreKeeper } from '../../api/records/accounts';
import type { Id } from '../../api/records/common';
import type { Store } from '../../api/records/stores';
import { page } from '../../core/router/registry';

const keeperId = ({ data }: { data?: StoreKeeper }) => `${data?.id}`;

const storeCode = ({ obj }: { obj?: Store }) => `${obj?.shopKdvCode}`;

/** The dealer's stores, their sales, the accounts responsible for them, and their price tags. */
export const storeRoutes = {
  Mystore: page(() => import('./Mystore')),
  MyAddedStores: page(() => import('./MyAddedStores')),
  AddStore: page<{ state: number; id: Id }>(() => import('./AddStore'), { recordOf: 'id' }),
  StoreAddressConfirm: page<import('./StoreAddressConfirm').Params>(
    () => import('./StoreAddressConfirm'),
  ),
  StoreMap: page<{ data: { lon: Id; lat: Id } }>(() => import('./StoreMap')),
  AccountStores: page(() => import('./AccountStores')),
  NewStore: page<import('./NewStore').Params>(() => import('./NewStore'), {
    inside: true,
    recordOf: keeperId,
  }),
  StoreDetail: page<import('./StoreDetail').Params>(() => import('./StoreDetail'), {
    recordOf: storeCode,
  }),
  StoreEvaluation: page<import('./StoreEvaluation').Params>(() => import('./StoreEvaluation')),
  StoreSalesDetail: page<import('./StoreSalesDetail').Params>(() => import('./StoreSalesDetail')),
  MaterialGroup: page<import('./MaterialGroup').Params>(() => import('./MaterialGroup')),
  PeldrinAddUser: page<{ mydata: string }>(() => import('./PeldrinAddUser')),
  FourUserIndex: page(() => import('./FourUserIndex')),
  StoreDetailWebView: page<{ url: string }>(() => import('./StoreDetailWebView'), { inside: true }),
  PriceTagManage: page(() => import('./PriceTagManage')),
  PriceTagCreate: page(() => import('./PriceTagCreate')),
  PriceTagHistory: page(() => import('./PriceTagHistory')),
  PriceTagView: page<{ url: string }>(() => import('./PriceTagView'), { inside: true }),
};
