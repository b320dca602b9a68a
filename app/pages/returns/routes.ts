import type { Id } from '../../api/records/common';
import { page } from '../../core/router/registry';

/** Returns to dealers, suppliers and the maker. */
export const returnRoutes = {
  NewChannelProReturn: page<{ type?: 'home' | 'returned' }>(() => import('./NewChannelProReturn')),
  PurchaseReturn: page<{ tab?: import('./PurchaseReturn').Tab }>(() => import('./PurchaseReturn')),
  ChannelReturnList: page<{ type: string }>(() => import('./ChannelReturnList'), {
    // Links can't open this page, because one of its params is the name of a gateway's operation.
    inside: true,
  }),
  ReturnDetailsXS: page<{ id: Id }>(() => import('./ReturnDetailsXS')),
  ReturnDetailsCG: page<{ id: Id }>(() => import('./ReturnDetailsCG')),
  // This page and the next ones move goods, so links can't open them.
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
  DefectiveReturn: page<import('./orderDefect').Params>(() => import('./DefectiveReturn'), {
    inside: true,
  }),
  DefectiveProductReturn: page(() => import('./DefectiveProductReturn')),
  AddProduct: page<import('./AddProduct').Params>(() => import('./AddProduct'), {
    inside: true,
  }),
};
