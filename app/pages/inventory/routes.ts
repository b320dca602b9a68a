import { page } from '../../core/router/registry';

export const inventoryRoutes = {
  /** 当前库存/盘点 */
  Inventory: page(() => import('./Inventory')),
  /** 采购入库: the purchases to be received */
  PurchaseShop: page(() => import('./PurchaseShop')),
  /** 共享退货明细 */
  SharedReturnList: page(() => import('./SharedReturnList')),
  /** 调拨 */
  TransfersEntry: page(() => import('./TransfersEntry'), { inside: 'params' }),
  /** 库存状态调整 */
  InventoryStatusAdjust: page(() => import('./InventoryStatusAdjust'), { inside: 'params' }),
  /** 调拨查询 */
  TransfersList: page(() => import('./TransfersList')),
  /** 库存调整查询 */
  InventoryAdjustList: page(() => import('./InventoryAdjustList')),
  /** 未结预留 */
  Reserved: page(() => import('./Reserved')),
  /** 库存流水 */
  InventoryLog: page(() => import('./InventoryLog')),
  /** 收发明细 */
  ReceiptIssueDetail: page(() => import('./ReceiptIssueDetail')),
  /** 收发汇总 */
  ReceiptIssueSummary: page(() => import('./ReceiptIssueSummary')),
  /** 库存对账单 */
  InventoryStatementList: page<{ months: string }>(() => import('./InventoryStatementList')),
  /** 签章详情: of a 库存对账单 */
  InventoryStatementDetail: page<import('./InventoryStatementDetail').Params>(
    () => import('./InventoryStatementDetail'),
    { inside: true },
  ),
  // A link must not determine which URL is opened.
  /** The sealing service's page for a 库存对账单 */
  InventoryStatementWebView: page<{ url: string }>(() => import('./InventoryStatementWebView'), {
    inside: true,
  }),
  /** 库龄查询: also stock that will soon be too old */
  StorageAge: page<{ isWarning: string }>(() => import('./StorageAge')),
  /** 库龄查询: stock that is too old, to be shared */
  Beyondinventory: page(() => import('./Beyondinventory')),
  // Otherwise a link could share a dealer's stock with others.
  /** 申请共享 */
  Beyondapply: page<import('./Beyondapply').Params>(() => import('./Beyondapply'), {
    inside: true,
  }),
  /** 提交成功: after an application to share stock */
  Beyondresults: page<{ data: { msg?: string } }>(() => import('./Beyondresults'), {
    inside: true,
  }),
  /** 共享申请明细 */
  Beyondapplylist: page(() => import('./Beyondapplylist')),
  /** 共享申请详情 */
  Beyonddetails: page<import('./Beyonddetails').Params>(() => import('./Beyonddetails')),
  /** 调拨详情 */
  TransfersDetail: page<{ documentNum: string }>(() => import('./TransfersDetail')),
};
