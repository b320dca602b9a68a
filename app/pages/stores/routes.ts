import type { Store } from '../../api/records/stores';
import type { Params } from '../../core/NavigationService';
import type { Page } from '../../core/router/registry';
import type { Keeper } from './keeper';

const ofApproval = ({ id }: Params) => `${id}`;
const ofKeeper = ({ data }: { data?: Keeper }) => `${data?.id}`;

const ofStore = ({ obj }: { obj?: Store }) => `${obj?.shopKdvCode}`;

/** The dealer's stores: where they are, what they sell, who looks after them, and their price tags. */
export const storeRoutes = {
  Mystore: { load: () => import('./Mystore'), headerShown: false },
  MyAddedStores: { load: () => import('./MyAddedStores'), headerShown: false },
  AddStore: { load: () => import('./AddStore'), headerShown: false, recordOf: ofApproval },
  StoreAddressConfirm: { load: () => import('./StoreAddressConfirm'), headerShown: false },
  StoreMap: { load: () => import('./StoreMap'), headerShown: false },
  AccountStores: { load: () => import('./AccountStores'), headerShown: false },
  NewStore: { load: () => import('./NewStore'), headerShown: false, recordOf: ofKeeper },
  StoreDetail: { load: () => import('./StoreDetail'), headerShown: false, recordOf: ofStore },
  StoreEvaluation: { load: () => import('./StoreEvaluation'), headerShown: false },
  StoreSalesDetail: { load: () => import('./StoreSalesDetail'), headerShown: false },
  MaterialGroup: { load: () => import('./MaterialGroup'), headerShown: false },
  PeldrinAddUser: { load: () => import('./PeldrinAddUser'), headerShown: false },
  FourUserIndex: { load: () => import('./FourUserIndex'), headerShown: false },
  StoreDetailWebView: {
    load: () => import('./StoreDetailWebView'),
    headerShown: false,
    inside: true,
  },
  PriceTagManage: { load: () => import('./PriceTagManage'), headerShown: false },
  PriceTagCreate: { load: () => import('./PriceTagCreate'), headerShown: false },
  PriceTagHistory: { load: () => import('./PriceTagHistory'), headerShown: false },
  PriceTagView: { load: () => import('./PriceTagView'), headerShown: false, inside: true },
} satisfies Record<string, Page>;
