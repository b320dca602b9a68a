import { secondaryPolicy } from '../../core/request/policies';
import { endpoints, json, type Words } from '../endpoints';
import type { KeyOf } from '../onlyDeclared';
import type { FieldsFor } from '../operations';
import type { gatewayOperations } from './index';

/**
 * The fields of all operations, in the order in which they are sent; others are never sent. The files beside this
 * one declare which of them each operation has. The odd spellings are the gateway's own.
 */
const fieldNames =
  'kdvCode wmrWarehouseType supplierCode invStatusType salesOrderId _popup _loading _ignoreToast purchaseOrder loginType productCodes type terms purchaseOrderId purchaseOrderIds userAccount cityId countryId provinceId townId kdvAddressId module filterStr page orgId customerCode productCode warehouseId storeCode status salesOrder orderId orderNum orderIds changes data id documentNum returnNum supplierName returnBy invStatusId invBatchId orderItem stockTrans staItem stvId orgCode warehouseCode provinceCode cityCode countyCode townCode field formCode salesOrderIds warehouseType returnOrderId returnOrderNum returnOrder message returnItemList havePrototype standardPrice isNewRequest orderFrom carNumber carPhone carId carName toSignLading activityName userActivityCode taskName dealerCode phone model itemsIds bhoOrder recycleWay stvNum qrCodeUrl code itemIds engineeringCode sXFlag orgName skuOrderId shipmentCorpCode shipmentNos saleOrderId couponCode zzprdmodel isCountrySubsidy shipmentSerialNo shipmentName packageCode modelCode receiptCode barCode isHandInput item orgIds materialGroupCode';

type Operations = typeof gatewayOperations;
type Missing = Exclude<KeyOf<FieldsFor<Operations[keyof Operations]>>, Words<typeof fieldNames>>;

/** If this doesn't compile, a field of an operation is missing above. */
const fields: [Missing] extends [never] ? typeof fieldNames : { missing: Missing } = fieldNames;

/** Both addresses accept every operation; the second one also works without a session. */
export const dmsEndpoints = endpoints('dmshost', secondaryPolicy, {
  wechatEntrance_entrancedo_POST: json('/wechatEntrance/entrance.do', fields, 'account method*'),
  wechatEntrance_freeEntrancedo_POST: json(
    '/wechatEntrance/freeEntrance.do',
    fields,
    'account method*',
  ),
});
