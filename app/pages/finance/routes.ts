export const financeRoutes = {
  AccountBalance: { load: () => import('./AccountBalance'), headerShown: false },
  FundFlow: { load: () => import('./FundFlow'), headerShown: false },
  capitalClaimList: { load: () => import('./capitalClaimList'), headerShown: false },
  claimDetail: { load: () => import('./claimDetail'), headerShown: false },
  ClaimProcessing: { load: () => import('./ClaimProcessing'), headerShown: false },
};
