import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

export const financeRoutes = {
  AccountBalance: page(() => import('./AccountBalance')),
  FundFlow: page(() => import('./FundFlow')),
  capitalClaimList: page(() => import('./capitalClaimList')),
  claimDetail: page<import('./claimDetail').Params>(() => import('./claimDetail')),
  ClaimProcessing: page<import('./ClaimProcessing').Params>(() => import('./ClaimProcessing'), {
    inside: true,
  }),
  EStatementList: page<{ type: string | number }>(() => import('./EStatementList')),
  Capitalsubsidiary: page<{ id: Id }>(() => import('./Capitalsubsidiary')),
  Invoicedetails: page<import('./Invoicedetails').Params>(() => import('./Invoicedetails')),
  Billdital: page<{ id: Id }>(() => import('./Billdital')),
  Policycheck: page<{ id: Id }>(() => import('./Policycheck')),
  PolicyRebateCenter: page(() => import('./PolicyRebateCenter')),
  PolicyRebateDetail: page<import('./PolicyRebateDetail').Params>(
    () => import('./PolicyRebateDetail'),
  ),
  PolicyRebateTodo: page<import('./PolicyRebateTodo').Params>(() => import('./PolicyRebateTodo')),
  PolicyContract: page(() => import('./PolicyContract')),
  AssessInfoList: page(() => import('./AssessInfoList')),
  AssessInfoDetail: page<{ id: Id }>(() => import('./AssessInfoDetail')),
  AssessInfoDetail2x: page<{ id: Id }>(() => import('./AssessInfoDetail2x')),
  // Links can't open pages that sign something, or that open a URL from their params.
  Signaturebill: page<{ id: Id }>(() => import('./Signaturebill'), { inside: true }),
  Policyofelectronic: page<{ id: Id }>(() => import('./Policyofelectronic'), { inside: true }),
  Policy: page<{ id: Id }>(() => import('./Policy'), { inside: true }),
  Signature: page<{ type: string; uri: string }>(() => import('./Signature'), { inside: true }),
  PolicyRebateWebview: page<{ contractNo: string }>(() => import('./PolicyRebateWebview'), {
    inside: true,
  }),
  PolicyContractWebView: page<{ uri: string }>(() => import('./PolicyContractWebView'), {
    inside: true,
  }),
};
