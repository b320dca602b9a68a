import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** What goes back, from buyers to sellers and from dealers to the maker. */
export const returnRoutes = {
  NewChannelProReturn: page<{ type?: 'home' | 'returned' }>(() => import('./NewChannelProReturn')),
  PurchaseReturn: page<{ tab?: import('./PurchaseReturn').Tab }>(() => import('./PurchaseReturn')),
  ChannelReturnList: page<{ type: string }>(() => import('./ChannelReturnList'), {
    // What it asks the back end is one of its params.
    inside: true,
  }),
  ReturnDetailsXS: page<{ id: Id }>(() => import('./ReturnDetailsXS')),
  ReturnDetailsCG: page<{ id: Id }>(() => import('./ReturnDetailsCG')),
  // Goods are moved here, and never twice.
  SalesReturnEntry: page<import('./SalesReturnEntry').Params>(() => import('./SalesReturnEntry'), {
    inside: true,
  }),
  SalesReturnReceiptXS: page<{ id: Id; type: string }>(() => import('./SalesReturnReceiptXS'), {
    inside: true,
  }),
  SalesReturnReceiptCG: page<{ id: Id }>(() => import('./SalesReturnReceiptCG'), { inside: true }),
  ReturnGoodsSureDL: page<import('./ReturnGoodsSureDL').Params>(
    () => import('./ReturnGoodsSureDL'),
    { inside: true },
  ),
  ReturnGoodsSureFX: page<import('./ReturnGoodsSureFX').Params>(
    () => import('./ReturnGoodsSureFX'),
    { inside: true },
  ),
  DefectReturnIndex: page(() => import('./DefectReturnIndex')),
  DefectReturnDetail: page<{ id: Id }>(() => import('./DefectReturnDetail')),
  DefectReturnCommodity: page<import('./DefectReturnCommodity').Params>(
    () => import('./DefectReturnCommodity'),
  ),
  DefectReturnMachine: page<import('./DefectReturnMachine').Params>(
    () => import('./DefectReturnMachine'),
  ),
  DefectiveReturn: page<import('./damaged').Params>(() => import('./DefectiveReturn'), {
    inside: true,
  }),
  DefectiveProductReturn: page(() => import('./DefectiveProductReturn')),
  AddProduct: page<import('./olderProducts').DefectRequest>(() => import('./AddProduct'), {
    inside: true,
  }),
};
