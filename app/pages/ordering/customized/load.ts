import { MainApiClient as api, ask, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance } from '../../../api/records/orderForms';
import { loadWeekBalance } from '../../../business/order/balance';
import { namedMethods } from '../../../business/order/deliveryMethods';
import type { MakerOrderFields } from '../../../business/order/maker';
import { goodsTotals, type LoadedOrder, type Order } from '../../../business/order/order';
import { type BilledLine, repeatedLine, settlementContent } from '../another';
import { distributorsIn } from '../distributor';

export interface Params {
  orgId: Id;
  matklId?: Id;
  modelId: Id;
  /** The chosen variant, and how many of it. */
  productId: Id;
  productNumbers: number | string;
  /** 1 urgent, 2 routine. */
  purchaseType: 1 | 2;
  /** The version of the policy. */
  versions: Id;
}

/** An order of one variant of a customised model. */
export interface CustomizedOrder extends Order<BilledLine>, MakerOrderFields {
  orgAndGroup: string;
  purchaseType: number;
  balance: Balance;
  /** The money counts by the week in which the goods are wanted. */
  byWeek: boolean;
  rebateByWeek: true;
  /** They may come before the week that was asked for. */
  early: boolean;
}

const modelOf = ({ orgId, matklId, modelId, purchaseType }: Partial<Params>) => ({
  orgId,
  matklId,
  modelId,
  purchaseType,
});

export const customisedSettlement = ({
  productId,
  productNumbers,
  versions,
  ...more
}: Partial<Params>) =>
  ask(api.cart_directBuyInitnd_POST, {
    ...modelOf(more),
    products: productId,
    productNumbers,
    versions,
  });

export async function loadCustomized(
  params: Partial<Params>,
): Promise<LoadedOrder<CustomizedOrder>> {
  const { productId, purchaseType = 2 } = params;
  const model = modelOf(params);
  const [answer, week] = await Promise.all([
    customisedSettlement(params),
    options(api.cart_orderWeeknd_POST, { ...model, productId }),
  ]);
  const { cartOrder, cartDTOs = [] } = answer;
  const { balanceDTO = {}, deliveryList } = cartOrder;
  const { lists, ...content } = settlementContent(answer);
  const lines = cartDTOs.map((line, at) => repeatedLine(line, at, line.b2bName));
  const due = {
    ...balanceDTO,
    totalMoney: Number(balanceDTO.totalMoney) || goodsTotals(lines).amount,
  };
  const [first] = week;
  const rebateByWeek = true;
  const [distributors, balance] = await Promise.all([
    distributorsIn(cartOrder.custMarketModelDtos),
    first ? loadWeekBalance({ ...content, rebateByWeek, weekName: first.name }, due) : due,
  ]);
  return {
    ...content,
    lines,
    lists: { ...lists, ...distributors.lists, week },
    chosen: { distributor: undefined },
    methods: namedMethods(deliveryList),
    purchaseType: Number(purchaseType),
    balance,
    byWeek: !!cartOrder.isPujie,
    rebateByWeek,
    early: false,
    useRebate: true,
  };
}
