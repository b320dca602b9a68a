import type { Page } from '../../core/router/registry';

/** What goes back, from buyers to sellers and from dealers to the maker. */
export const returnRoutes = {
  NewChannelProReturn: { load: () => import('./NewChannelProReturn'), headerShown: false },
  PurchaseReturn: { load: () => import('./PurchaseReturn'), headerShown: false },
  ChannelReturnList: {
    load: () => import('./ChannelReturnList'),
    headerShown: false,
    // What it asks the back end is one of its params.
    inside: true,
  },
  ReturnDetailsXS: { load: () => import('./ReturnDetailsXS'), headerShown: false },
  ReturnDetailsCG: { load: () => import('./ReturnDetailsCG'), headerShown: false },
  // Goods are moved here, and never twice.
  SalesReturnEntry: { load: () => import('./SalesReturnEntry'), headerShown: false, inside: true },
  SalesReturnReceiptXS: {
    load: () => import('./SalesReturnReceiptXS'),
    headerShown: false,
    inside: true,
  },
  SalesReturnReceiptCG: {
    load: () => import('./SalesReturnReceiptCG'),
    headerShown: false,
    inside: true,
  },
  ReturnGoodsSureDL: {
    load: () => import('./ReturnGoodsSureDL'),
    headerShown: false,
    inside: true,
  },
  ReturnGoodsSureFX: {
    load: () => import('./ReturnGoodsSureFX'),
    headerShown: false,
    inside: true,
  },
  DefectReturnIndex: { load: () => import('./DefectReturnIndex'), headerShown: false },
  DefectReturnDetail: { load: () => import('./DefectReturnDetail'), headerShown: false },
  DefectReturnCommodity: { load: () => import('./DefectReturnCommodity'), headerShown: false },
  DefectReturnMachine: { load: () => import('./DefectReturnMachine'), headerShown: false },
  DefectiveReturn: { load: () => import('./DefectiveReturn'), headerShown: false, inside: true },
  DefectiveProductReturn: { load: () => import('./DefectiveProductReturn'), headerShown: false },
  AddProduct: { load: () => import('./AddProduct'), headerShown: false },
} satisfies Record<string, Page>;
