import { lookupOperations } from './lookups';
import { purchaseOperations } from './purchases';
import { reportOperations } from './reports';
import { retailOperations } from './retail';
import { returnsOperations } from './returns';
import { salesOperations } from './sales';
import { shippingOperations } from './shipping';
import { stockOperations } from './stock';

/**
 * The operations of the dealers' gateway, which `dms` calls. A new one is one line in the file for its subject.
 * Operations that declare `userAccount` get the user's account in it, unless the caller sends another.
 */
export const gatewayOperations = {
  ...lookupOperations,
  ...purchaseOperations,
  ...reportOperations,
  ...retailOperations,
  ...returnsOperations,
  ...salesOperations,
  ...shippingOperations,
  ...stockOperations,
};
