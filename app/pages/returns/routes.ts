import { page } from '../../core/router/registry';

/** What goes back, from buyers to sellers and from dealers to the maker. */
export const returnRoutes = {
  NewChannelProReturn: page(() => import('./NewChannelProReturn')),
  PurchaseReturn: page(() => import('./PurchaseReturn')),
  ChannelReturnList: page(() => import('./ChannelReturnList'), {
    // What it asks the back end is one of its params.
    inside: true,
  }),
  ReturnDetailsXS: page(() => import('./ReturnDetailsXS')),
  ReturnDetailsCG: page(() => import('./ReturnDetailsCG')),
  // Goods are moved here, and never twice.
  SalesReturnEntry: page(() => import('./SalesReturnEntry'), { inside: true }),
  SalesReturnReceiptXS: page(() => import('./SalesReturnReceiptXS'), { inside: true }),
  SalesReturnReceiptCG: page(() => import('./SalesReturnReceiptCG'), { inside: true }),
  ReturnGoodsSureDL: page(() => import('./ReturnGoodsSureDL'), { inside: true }),
  ReturnGoodsSureFX: page(() => import('./ReturnGoodsSureFX'), { inside: true }),
  DefectReturnIndex: page(() => import('./DefectReturnIndex')),
  DefectReturnDetail: page(() => import('./DefectReturnDetail')),
  DefectReturnCommodity: page(() => import('./DefectReturnCommodity')),
  DefectReturnMachine: page(() => import('./DefectReturnMachine')),
  DefectiveReturn: page(() => import('./DefectiveReturn'), { inside: true }),
  DefectiveProductReturn: page(() => import('./DefectiveProductReturn')),
  AddProduct: page(() => import('./AddProduct')),
};
