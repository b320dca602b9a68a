import type { Store } from '../../api/records/stores';
import { page } from '../../core/router/registry';
import type { Keeper } from './keeper';

const ofKeeper = ({ data }: { data?: Keeper }) => `${data?.id}`;

const ofStore = ({ obj }: { obj?: Store }) => `${obj?.shopKdvCode}`;

/** The dealer's stores: where they are, what they sell, who looks after them, and their price tags. */
export const storeRoutes = {
  Mystore: page(() => import('./Mystore')),
  MyAddedStores: page(() => import('./MyAddedStores')),
  AddStore: page(() => import('./AddStore'), { recordOf: 'id' }),
  StoreAddressConfirm: page(() => import('./StoreAddressConfirm')),
  StoreMap: page(() => import('./StoreMap')),
  AccountStores: page(() => import('./AccountStores')),
  NewStore: page(() => import('./NewStore'), { recordOf: ofKeeper }),
  StoreDetail: page(() => import('./StoreDetail'), { recordOf: ofStore }),
  StoreEvaluation: page(() => import('./StoreEvaluation')),
  StoreSalesDetail: page(() => import('./StoreSalesDetail')),
  MaterialGroup: page(() => import('./MaterialGroup')),
  PeldrinAddUser: page(() => import('./PeldrinAddUser')),
  FourUserIndex: page(() => import('./FourUserIndex')),
  StoreDetailWebView: page(() => import('./StoreDetailWebView'), { inside: true }),
  PriceTagManage: page(() => import('./PriceTagManage')),
  PriceTagCreate: page(() => import('./PriceTagCreate')),
  PriceTagHistory: page(() => import('./PriceTagHistory')),
  PriceTagView: page(() => import('./PriceTagView'), { inside: true }),
};
