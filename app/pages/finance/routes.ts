export const financeRoutes = {
  AccountBalance: { load: () => import('./AccountBalance'), headerShown: false },
  FundFlow: { load: () => import('./FundFlow'), headerShown: false },
  capitalClaimList: { load: () => import('./capitalClaimList'), headerShown: false },
  claimDetail: { load: () => import('./claimDetail'), headerShown: false },
  ClaimProcessing: { load: () => import('./ClaimProcessing'), headerShown: false },
  EStatementList: { load: () => import('./EStatementList'), headerShown: false },
  Capitalsubsidiary: { load: () => import('./Capitalsubsidiary'), headerShown: false },
  Invoicedetails: { load: () => import('./Invoicedetails'), headerShown: false },
  Billdital: { load: () => import('./Billdital'), headerShown: false },
  Policycheck: { load: () => import('./Policycheck'), headerShown: false },
  // No link may lead to what is signed.
  Signaturebill: { load: () => import('./Signaturebill'), headerShown: false, inside: true },
  Policyofelectronic: {
    load: () => import('./Policyofelectronic'),
    headerShown: false,
    inside: true,
  },
  Policy: { load: () => import('./Policy'), headerShown: false, inside: true },
  Signature: { load: () => import('./Signature'), headerShown: false, inside: true },
};
