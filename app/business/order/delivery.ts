import { MainApiClient as api, ask, dms, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { ifNotRefused } from '../../components/refusals';
import { Toast } from '../../core/kit';
import { isAcceptedCode } from '../../core/request';
import { session } from '../../core/store';
import { type Method, methodsOf, siteMethods } from './ways';

interface Product {
  productId: Id;
  orgId: Id;
  materialGroup?: Id;
  /** What is known of the warehouse that it leaves. */
  from?: { warehouseName?: string; isShareWarehouse: boolean };
}

/** What one supplier delivers of one material group, in the order of the lines. */
export function consignmentsOf(products: Product[]) {
  const consignments: { orgId: Id; matklCode?: Id; productIds: object[] }[] = [];
  for (const { productId, orgId, materialGroup, from } of products) {
    let one = consignments.find(
      known => known.orgId === orgId && known.matklCode === materialGroup,
    );
    if (!one) {
      one = { orgId, matklCode: materialGroup, productIds: [] };
      consignments.push(one);
    }
    one.productIds.push({ id: productId, warehouseName: '', ...from });
  }
  return consignments;
}

interface Question {
  orderType: string;
  /** Dealer codes; an order from the maker has the dealer's own in both. */
  buyer?: string;
  seller?: string;
  items: ReturnType<typeof consignmentsOf>;
}

/** The ways in which these goods can be delivered; some may be offered beside a refusal. */
export async function deliveryMethods(question: Question, read = methodsOf): Promise<Method[]> {
  const { orderType, buyer, seller, items } = question;
  const { kdvCode } = session();
  const { code, msg, data } = await ask(
    api.kdv_b2brest_fxZsyhGetDeliveryMethod_POST,
    { orderType, fxCustKdvCode: buyer ?? kdvCode, dlCustKdvCode: seller ?? kdvCode, items },
    raw,
  );
  if (!isAcceptedCode(code)) Toast.fail(msg || '系统异常');
  return read(data?.items);
}

/** The ways in which so many pieces can come to a building site. */
export const siteWays = async (group: { orgId: Id; matklId: Id }, productNum: number) =>
  siteMethods(
    await ifNotRefused(ask(api.engineering_findDeliverListnd_GET, { ...group, productNum })),
  );

/** Who owns a material group's goods in the shared warehouse; nobody when it can't be told. */
export const ownerOf = (materialGroupCode?: string): Promise<string> =>
  dms('findOwnerCodeByMaterialGroupCode', { materialGroupCode }).then(
    ({ data }) => data ?? '',
    () => '',
  );
