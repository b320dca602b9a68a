import { MainApiClient as api, ask } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance } from '../../../api/records/orderForms';
import type { PricePolicy } from '../../../api/records/products';
import { namedMethods } from '../../../business/order/deliveryMethods';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { LoadedOrder, Order } from '../../../business/order/order';
import { currentLines } from '../../../business/order/stopIfChanged';
import { byKey } from '../../../core/CommonUtils';
import { type BilledLine, repeatedLine, settlementContent } from '../another';

/** What a distributor asked for, and where it wants that. */
export interface Params {
  /** What the confirmation is asked with. */
  parmis: Parameters<typeof api.cart_directBuyInitnd_POST>[0];
  customerName: string;
  address: string;
  kdvAddressId: Id;
  contact: string;
  contactInfo: string;
  /** The distributor's own number of it. */
  customerPurchase: string;
}

interface DirectLine extends BilledLine {
  policies: PricePolicy[];
  /** The one under which it is bought, and its place among them. */
  policy?: PricePolicy;
  select?: number;
}

/** An order from the maker that goes on to a distributor. */
export interface DirectOrder extends Order<DirectLine>, MakerOrderFields {
  orgAndGroup: string;
  balance: Balance;
  maxDate: string;
  /** The dealer means to pay from its account. */
  fromAccount: boolean;
}

/** The line under another policy, or under none. */
export const underPolicy = (
  { billed }: DirectLine,
  policy?: PricePolicy,
  select = -1,
): Partial<DirectLine> => ({ policy, select, price: Number((policy ?? billed).price) });

/** What its lines cost by now, each under its policy. */
export async function directNow({ lines }: DirectOrder, { parmis = {} }: Partial<Params>) {
  const { cartDTOs, policyMap } = await ask(api.cart_directBuyInitnd_POST, parmis);
  const entries = cartDTOs?.map(({ productId, price, quantity }, id) => {
    const policy = byKey(policyMap?.[productId], lines[id]?.policy?.id, 'id');
    return { id, price: (policy ?? { price }).price, quantity };
  });
  return { lines: currentLines(lines, entries) };
}

const way = { id: 502005, propertyName: '直配到分销商' };

export async function loadDirect(params: Partial<Params>): Promise<LoadedOrder<DirectOrder>> {
  const { parmis = {}, contact = '', contactInfo = '', customerPurchase = '' } = params;
  const answer = await ask(api.cart_directBuyInitnd_POST, parmis);
  const { cartDTOs = [], cartOrder, policyMap } = answer;
  const { balanceDTO = {}, maxDate = '' } = cartOrder;
  return {
    ...settlementContent(answer),
    maxDate,
    lines: cartDTOs.map((line, at) => ({
      ...repeatedLine(line, at),
      policies: policyMap?.[line.productId] ?? [],
    })),
    methods: namedMethods([way]),
    contact,
    phone: contactInfo,
    remark: customerPurchase,
    balance: balanceDTO,
    fromAccount: Number(balanceDTO.balanceAccount) > 0,
    useRebate: true,
  };
}
