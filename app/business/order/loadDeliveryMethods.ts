import { MainApiClient as api, ask, dms, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { ifNotRefused } from '../../components/refusals';
import { Toast } from '../../core/kit';
import { isAcceptedCode } from '../../core/request';
import { session } from '../../core/store';
import { type DeliveryMethod, methodsOf, siteMethods } from './deliveryMethods';

interface Product {
  productId: Id;
  orgId: Id;
  materialGroup?: Id;
  /** The warehouse that sends the product, if it is known. */
  from?: { warehouseName?: string; isShareWarehouse: boolean };
}

/** Groups products by supplier and material group. */
export function consignmentsOf(products: Product[]) {
  const consignments: { orgId: Id; matklCode?: Id; productIds: object[] }[] = [];
  for (const { productId, orgId, materialGroup, from } of products) {
    let consignment = consignments.find(
      candidate => candidate.orgId === orgId && candidate.matklCode === materialGroup,
    );
    if (!consignment) {
      consignment = { orgId, matklCode: materialGroup, productIds: [] };
      consignments.push(consignment);
    }
    consignment.productIds.push({ id: productId, warehouseName: '', ...from });
  }
  return consignments;
}

interface MethodsQuery {
  orderType: string;
  /** Dealer codes. Default: the dealer's own code, as in orders to the maker. */
  buyer?: string;
  seller?: string;
  items: ReturnType<typeof consignmentsOf>;
}

/** The delivery methods for these goods. A refusal is shown, but may still contain some. */
export async function loadDeliveryMethods(
  query: MethodsQuery,
  readMethods = methodsOf,
): Promise<DeliveryMethod[]> {
  const { orderType, buyer, seller, items } = query;
  const { kdvCode } = session();
  const { code, msg, data } = await ask(
    api.kdv_b2brest_fxZsyhGetDeliveryMethod_POST,
    { orderType, fxCustKdvCode: buyer ?? kdvCode, dlCustKdvCode: seller ?? kdvCode, items },
    raw,
  );
  if (!isAcceptedCode(code)) Toast.fail(msg || '系统异常');
  return readMethods(data?.items);
}

/** The delivery methods for a building site, which depend on the quantity. */
export const loadSiteMethods = async (group: { orgId: Id; matklId: Id }, productNum: number) =>
  siteMethods(
    await ifNotRefused(ask(api.engineering_findDeliverListnd_GET, { ...group, productNum })),
  );

/** Code of the owner of a material group's goods in the shared warehouse; empty if it can't be loaded. */
export const loadOwner = (materialGroupCode?: string): Promise<string> =>
  dms('findOwnerCodeByMaterialGroupCode', { materialGroupCode }).then(
    ({ data }) => data ?? '',
    () => '',
  );
