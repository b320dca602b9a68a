import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

export const financeRoutes = {
  /** 余额 */
  AccountBalance: page(() => import('./AccountBalance')),
  /** 资金流水 */
  FundFlow: page(() => import('./FundFlow')),
  /** 资金认领: the payments that the maker has received */
  capitalClaimList: page(() => import('./capitalClaimList')),
  /** 资金认领明细 */
  claimDetail: page<import('./claimDetail').Params>(() => import('./claimDetail')),
  /** 资金认领: the form for one payment */
  ClaimProcessing: page<import('./ClaimProcessing').Params>(() => import('./ClaimProcessing'), {
    inside: true,
  }),
  /** 资金电子账单, 政策电子账单, 政策核对单: the months */
  EStatementList: page<{ type: string | number }>(() => import('./EStatementList')),
  /** 资金电子账单: one month */
  Capitalsubsidiary: page<{ id: Id }>(() => import('./Capitalsubsidiary')),
  /** 发票明细, 回款明细, 澜岳方已发货未开票, 客户方已退货未退税 */
  Invoicedetails: page<import('./Invoicedetails').Params>(() => import('./Invoicedetails')),
  /** 政策电子账单: one month */
  Billdital: page<{ id: Id }>(() => import('./Billdital')),
  /** 政策核对单: one month */
  Policycheck: page<{ id: Id }>(() => import('./Policycheck')),
  /** 政策返利 */
  PolicyRebateCenter: page(() => import('./PolicyRebateCenter')),
  /** 政策返利详情 */
  PolicyRebateDetail: page<import('./PolicyRebateDetail').Params>(
    () => import('./PolicyRebateDetail'),
  ),
  /** 政策对账单待办 */
  PolicyRebateTodo: page<import('./PolicyRebateTodo').Params>(() => import('./PolicyRebateTodo')),
  /** 政策合同: all contracts */
  PolicyContract: page(() => import('./PolicyContract')),
  /** 考核通知单 */
  AssessInfoList: page(() => import('./AssessInfoList')),
  /** 考核通知单详情, 处理, 申诉: for stores below the standards */
  AssessInfoDetail: page<{ id: Id }>(() => import('./AssessInfoDetail')),
  /** 考核通知单详情, 处理, 申诉: for a month's missed targets */
  AssessInfoDetail2x: page<{ id: Id }>(() => import('./AssessInfoDetail2x')),
  // Links can't open pages that sign something, or that open a URL from their params.
  /** 资金电子账单: one month, to be sealed */
  Signaturebill: page<{ id: Id }>(() => import('./Signaturebill'), { inside: true }),
  /** 政策电子账单: one month, to be sealed */
  Policyofelectronic: page<{ id: Id }>(() => import('./Policyofelectronic'), { inside: true }),
  /** 政策核对单: one month, to be sealed */
  Policy: page<{ id: Id }>(() => import('./Policy'), { inside: true }),
  /** 资金电子签章, 政策电子签章, 政策核对单签章 */
  Signature: page<{ type: string; uri: string }>(() => import('./Signature'), { inside: true }),
  /** 政策返利: the text of a policy */
  PolicyRebateWebview: page<{ contractNo: string }>(() => import('./PolicyRebateWebview'), {
    inside: true,
  }),
  /** 政策合同: one contract */
  PolicyContractWebView: page<{ uri: string }>(() => import('./PolicyContractWebView'), {
    inside: true,
  }),
};
