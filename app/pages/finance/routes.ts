import { page } from '../../core/router/registry';

export const financeRoutes = {
  AccountBalance: page(() => import('./AccountBalance')),
  FundFlow: page(() => import('./FundFlow')),
  capitalClaimList: page(() => import('./capitalClaimList')),
  claimDetail: page(() => import('./claimDetail')),
  ClaimProcessing: page(() => import('./ClaimProcessing')),
  EStatementList: page(() => import('./EStatementList')),
  Capitalsubsidiary: page(() => import('./Capitalsubsidiary')),
  Invoicedetails: page(() => import('./Invoicedetails')),
  Billdital: page(() => import('./Billdital')),
  Policycheck: page(() => import('./Policycheck')),
  PolicyRebateCenter: page(() => import('./PolicyRebateCenter')),
  PolicyRebateDetail: page(() => import('./PolicyRebateDetail')),
  PolicyRebateTodo: page(() => import('./PolicyRebateTodo')),
  PolicyContract: page(() => import('./PolicyContract')),
  AssessInfoList: page(() => import('./AssessInfoList')),
  AssessInfoDetail: page(() => import('./AssessInfoDetail')),
  AssessInfoDetail2x: page(() => import('./AssessInfoDetail2x')),
  // No link may lead to what is signed, or to an address that it names.
  Signaturebill: page(() => import('./Signaturebill'), { inside: true }),
  Policyofelectronic: page(() => import('./Policyofelectronic'), { inside: true }),
  Policy: page(() => import('./Policy'), { inside: true }),
  Signature: page(() => import('./Signature'), { inside: true }),
  PolicyRebateWebview: page(() => import('./PolicyRebateWebview'), { inside: true }),
  PolicyContractWebView: page(() => import('./PolicyContractWebView'), { inside: true }),
};
