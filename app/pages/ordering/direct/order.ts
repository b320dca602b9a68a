import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance } from '../../../api/records/orderForms';
import type { PricePolicy } from '../../../api/records/products';
import { namedMethods } from '../../../business/order/deliveryMethods';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { LoadedOrder, Order } from '../../../business/order/order';
import { currentLines } from '../../../business/order/stopIfChanged';
import { byKey } from '../../../core/CommonUtils';
import { type BilledLine, billedLine, settlementContent } from '../orderWithoutCart';

/** A distributor's request, and its address. */
export interface Params {
  /** The fields with which the settlement is loaded. */
  parmis: Parameters<typeof api.cart_directBuyInitnd_POST>[0];
  customerName: string;
  address: string;
  kdvAddressId: Id;
  contact: string;
  contactInfo: string;
  /** The distributor's own number of the purchase. */
  customerPurchase: string;
}

interface DirectLine extends BilledLine {
  policies: PricePolicy[];
  /** The policy under which the line is bought, and its index in `policies`. */
  policy?: PricePolicy;
  select?: number;
}

/** An order from the maker that is sent to a distributor. */
export interface DirectOrder extends Order<DirectLine>, MakerOrderFields {
  orgAndGroup: string;
  balance: Balance;
  maxDate: string;
  /** The dealer wants to pay from its account. */
  fromAccount: boolean;
}

/** Applies another policy, or none. */
export const withPolicy = (
  { billed }: DirectLine,
  policy?: PricePolicy,
  select = -1,
): Partial<DirectLine> => ({ policy, select, price: Number((policy ?? billed).price) });

/** The lines at current prices, each under its policy. */
export async function reloadDirectLines({ lines }: DirectOrder, { parmis = {} }: Partial<Params>) {
  const { cartDTOs, policyMap } = await ask(api.cart_directBuyInitnd_POST, parmis);
  const entries = cartDTOs?.map(({ productId, price, quantity }, id) => {
    const policy = byKey(policyMap?.[productId], lines[id]?.policy?.id, 'id');
    return { id, price: (policy ?? { price }).price, quantity };
  });
  return { lines: currentLines(lines, entries) };
}

const method = { id: 502005, propertyName: '直配到分销商' };

export async function loadDirect(params: Partial<Params>): Promise<LoadedOrder<DirectOrder>> {
  const { parmis = {}, contact = '', contactInfo = '', customerPurchase = '' } = params;
  const answer = await ask(api.cart_directBuyInitnd_POST, parmis);
  const { cartDTOs = [], cartOrder, policyMap } = answer;
  const { balanceDTO = {}, maxDate = '' } = cartOrder;
  return {
    ...settlementContent(answer),
    maxDate,
    lines: cartDTOs.map((line, index) => ({
      ...billedLine(line, index),
      policies: policyMap?.[line.productId] ?? [],
    })),
    methods: namedMethods([method]),
    contact,
    phone: contactInfo,
    remark: customerPurchase,
    balance: balanceDTO,
    fromAccount: Number(balanceDTO.balanceAccount) > 0,
    useRebate: true,
  };
}
