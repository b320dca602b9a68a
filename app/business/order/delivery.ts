import { anyAnswer, MainApiClient as api, ask, dms } from '../../api';
import type { Id } from '../../api/records/common';
import { Toast } from '../../core/kit';
import type { Answer } from '../../core/request';
import { session } from '../../core/store';
import { type Method, methodsOf, siteMethods } from './ways';

interface Product {
  productId: Id;
  orgId: Id;
  materialGroup?: string;
}

/** What one supplier delivers of one material group, in the order of the lines. */
export function consignmentsOf(products: Product[]) {
  const consignments: { orgId: Id; matklCode?: string; productIds: object[] }[] = [];
  for (const { productId, orgId, materialGroup } of products) {
    let one = consignments.find(
      known => known.orgId === orgId && known.matklCode === materialGroup,
    );
    if (!one) {
      one = { orgId, matklCode: materialGroup, productIds: [] };
      consignments.push(one);
    }
    one.productIds.push({ id: productId, warehouseName: '' });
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

/** Why there are none is told, and no failure. */
async function offers(asked: Promise<Answer>): Promise<Answer> {
  const { code, msg, data } = await asked;
  if (Number(code)) Toast.fail(msg);
  return data;
}

/** The ways in which these goods can be delivered. */
export async function deliveryMethods(question: Question, read = methodsOf): Promise<Method[]> {
  const { orderType, buyer, seller, items } = question;
  const { kdvCode } = session();
  const data = await offers(
    ask(
      api.kdv_b2brest_fxZsyhGetDeliveryMethod_POST,
      { orderType, fxCustKdvCode: buyer ?? kdvCode, dlCustKdvCode: seller ?? kdvCode, items },
      { ...anyAnswer, pick: '' },
    ),
  );
  return read(data?.items);
}

/** The ways in which so many pieces can come to a building site. */
export const siteWays = async (group: { orgId: Id; matklId: Id }, productNum: number) =>
  siteMethods(
    await offers(
      ask(
        api.engineering_findDeliverListnd_GET,
        { ...group, productNum },
        { ...anyAnswer, pick: '' },
      ),
    ),
  );

/** Who owns a material group's goods in the shared warehouse; nobody when it can't be told. */
export const ownerOf = (materialGroupCode?: string): Promise<string> =>
  dms('findOwnerCodeByMaterialGroupCode', { materialGroupCode }).then(
    ({ data }) => data ?? '',
    () => '',
  );
