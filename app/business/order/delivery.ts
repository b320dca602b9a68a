import { anyAnswer, MainApiClient as api, ask, dms } from '../../api';
import type { Id } from '../../api/records/common';
import { Toast } from '../../core/kit';
import { session } from '../../core/store';

/** A way of delivery as the back end offers it. */
interface Offered {
  id: Id;
  code: string;
  /** 1: chosen unless the user takes another. */
  check?: number | string;
  haveDeliveryFee?: number;
  /** Why no order can have it. */
  msg?: string;
  name?: string;
  propertyName?: string;
}

/** What a way of delivery asks of an order. */
interface Demands {
  /** It goes to an end user's door: the order needs region and address. */
  toUser: boolean;
  /** The order tells who the end user is, and at what price the dealer sells. */
  endUser: boolean;
  /** The chosen warehouse's address must be complete. */
  shipToCheck: boolean;
  /** What must be known before anybody can say when it arrives. */
  arrival: 'never' | 'county' | 'town' | 'always';
}

export interface Method extends Offered, Demands {
  name: string;
  /** The delivery is charged by itself. */
  fee: boolean;
}

const toWarehouse = { toUser: false, endUser: false, shipToCheck: true };
const toDoor: Demands = { toUser: true, endUser: true, shipToCheck: false, arrival: 'town' };

const byCode: Record<string, Demands> = {
  '01': { ...toWarehouse, arrival: 'never' },
  '02': { ...toWarehouse, arrival: 'county' },
  '04': toDoor,
  '08': toDoor,
};
const others: Demands = { ...toWarehouse, shipToCheck: false, arrival: 'always' };

export const methodsOf = (offered: Offered[] = []): Method[] =>
  offered.map(method => ({
    ...method,
    ...(byCode[method.code] ?? others),
    name: method.propertyName ?? method.name ?? '',
    fee: Number(method.haveDeliveryFee) === 1,
  }));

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

/** The ways in which these goods can be delivered. Why there are none is told, and no failure. */
export async function deliveryMethods({ orderType, buyer, seller, items }: Question) {
  const { kdvCode } = session();
  const { code, msg, data } = await ask(
    api.kdv_b2brest_fxZsyhGetDeliveryMethod_POST,
    { orderType, fxCustKdvCode: buyer ?? kdvCode, dlCustKdvCode: seller ?? kdvCode, items },
    { ...anyAnswer, pick: '' },
  );
  if (Number(code)) Toast.fail(msg);
  return methodsOf(data?.items);
}

/** Who owns a material group's goods in the shared warehouse; nobody when it can't be told. */
export const ownerOf = (materialGroupCode?: string): Promise<string> =>
  dms('findOwnerCodeByMaterialGroupCode', { materialGroupCode }).then(
    ({ data }) => data ?? '',
    () => '',
  );
