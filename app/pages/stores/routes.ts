import type { StoreKeeper } from '../../api/records/accounts';
import type { Id } from '../../api/records/common';
import type { Store } from '../../api/records/stores';
import { page } from '../../core/router/registry';

const keeperId = ({ data }: { data?: StoreKeeper }) => `${data?.id}`;

const storeCode = ({ obj }: { obj?: Store }) => `${obj?.shopKdvCode}`;

export const storeRoutes = {
  /** 门店管理 */
  Mystore: page(() => import('./Mystore')),
  /** 我新增的门店 */
  MyAddedStores: page(() => import('./MyAddedStores')),
  /** 新增门店, 编辑门店 */
  AddStore: page<{ state: number; id: Id }>(() => import('./AddStore'), { recordOf: 'id' }),
  /** 门店地址: picked on a map */
  StoreAddressConfirm: page<import('./StoreAddressConfirm').Params>(
    () => import('./StoreAddressConfirm'),
  ),
  /** 门店地图 */
  StoreMap: page<{ data: { lon: Id; lat: Id } }>(() => import('./StoreMap')),
  /** 管辖门店: all accounts */
  AccountStores: page(() => import('./AccountStores')),
  /** 管辖门店: one account's stores */
  NewStore: page<import('./NewStore').Params>(() => import('./NewStore'), {
    inside: true,
    recordOf: keeperId,
  }),
  /** One of the dealer's stores, whose name is the title */
  StoreDetail: page<import('./StoreDetail').Params>(() => import('./StoreDetail'), {
    recordOf: storeCode,
  }),
  /** 门店综合评价 */
  StoreEvaluation: page<import('./StoreEvaluation').Params>(() => import('./StoreEvaluation')),
  /** 销售明细: of one store */
  StoreSalesDetail: page<import('./StoreSalesDetail').Params>(() => import('./StoreSalesDetail')),
  /** 选择物料组 */
  MaterialGroup: page<import('./MaterialGroup').Params>(() => import('./MaterialGroup')),
  /** 意向用户: the terminal system's page */
  PeldrinAddUser: page<{ mydata: string }>(() => import('./PeldrinAddUser')),
  /** 用户管理: the terminal system's page */
  FourUserIndex: page(() => import('./FourUserIndex')),
  /** 门店详情: a store's dashboard, or a report */
  StoreDetailWebView: page<{ url: string }>(() => import('./StoreDetailWebView'), { inside: true }),
  /** 价签管理 */
  PriceTagManage: page(() => import('./PriceTagManage')),
  /** 生成价签 */
  PriceTagCreate: page(() => import('./PriceTagCreate')),
  /** 历史价签 */
  PriceTagHistory: page(() => import('./PriceTagHistory')),
  /** 查看价签 */
  PriceTagView: page<{ url: string }>(() => import('./PriceTagView'), { inside: true }),
};
