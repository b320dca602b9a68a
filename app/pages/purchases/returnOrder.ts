import type { Id } from '../../api/records/common';

/** Goods that go back to the maker. */
export interface ReturnOrder {
  id: Id;
  returnCode: string;
  statusName: string;
  source?: string;
  /** The order that they came with. */
  orderCode?: string;
  orderTypeName?: string;
  orgName?: string;
  createdDateStr?: string;
  createUserId?: Id;
  createUserName?: string;
  reasons?: string;
  returnOrderItemList?: {
    productId?: Id;
    productModel: string;
    orderQty?: Id;
    returnQty?: Id;
    price?: number;
    brand?: string;
    productVolume?: number;
  }[];
}

/** They came from an order at an online shop. */
export const isOnline = ({ source }: ReturnOrder) => source === 'ZORQ';
