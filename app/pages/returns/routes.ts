import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

export const returnRoutes = {
  /** 退货入库: with the tabs "零售退货" and "正品退货明细" */
  NewChannelProReturn: page<{ type?: 'home' | 'returned' }>(() => import('./NewChannelProReturn')),
  /** 采购退货 */
  PurchaseReturn: page<{ tab?: import('./PurchaseReturn').Tab }>(() => import('./PurchaseReturn')),
  /** 退货入库, 渠道退货出库: without tabs */
  ChannelReturnList: page<{ type: string }>(() => import('./ChannelReturnList'), {
    // Links can't open this page, because one of its params is the name of a gateway's operation.
    inside: true,
  }),
  /** 正品退货详情: from a customer or distributor */
  ReturnDetailsXS: page<{ id: Id }>(() => import('./ReturnDetailsXS')),
  /** 正品退货详情: to a supplier */
  ReturnDetailsCG: page<{ id: Id }>(() => import('./ReturnDetailsCG')),
  // This page and the next ones move goods, so links can't open them.
  /** 销售退货录入 */
  SalesReturnEntry: page<import('./SalesReturnEntry').Params>(() => import('./SalesReturnEntry'), {
    inside: true,
  }),
  /** 销售退货入库: opened from a tab of 退货入库 */
  SalesReturnReceiptXS: page<{ id: Id; type: string }>(() => import('./SalesReturnReceiptXS'), {
    inside: true,
  }),
  /** 采购退货出库 */
  SalesReturnReceiptCG: page<{ id: Id }>(() => import('./SalesReturnReceiptCG'), { inside: true }),
  /** 销售退货入库: opened from the 退货入库 without tabs */
  ReturnGoodsSureDL: page<import('./ReturnGoodsSureDL').Params>(
    () => import('./ReturnGoodsSureDL'),
    { inside: true },
  ),
  /** 分销商出库 */
  ReturnGoodsSureFX: page<import('./ReturnGoodsSureFX').Params>(
    () => import('./ReturnGoodsSureFX'),
    { inside: true },
  ),
  /** 残次退 */
  DefectReturnIndex: page(() => import('./DefectReturnIndex')),
  /** 残次退详情 */
  DefectReturnDetail: page<{ id: Id }>(() => import('./DefectReturnDetail')),
  /** 产品信息: damaged goods in stock */
  DefectReturnCommodity: page<import('./DefectReturnCommodity').Params>(
    () => import('./DefectReturnCommodity'),
  ),
  /** 退机申请 */
  DefectReturnMachine: page<import('./DefectReturnMachine').Params>(
    () => import('./DefectReturnMachine'),
  ),
  /** 残次退录入: damaged machines of one order */
  DefectiveReturn: page<import('./orderDefect').Params>(() => import('./DefectiveReturn'), {
    inside: true,
  }),
  /** 残次品退货 */
  DefectiveProductReturn: page(() => import('./DefectiveProductReturn')),
  /** 添加产品: to the 残次品退货 */
  AddProduct: page<import('./AddProduct').Params>(() => import('./AddProduct'), {
    inside: true,
  }),
};
