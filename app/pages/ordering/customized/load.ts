import { MainApiClient as api, ask, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance, OrderSettlement } from '../../../api/records/orderForms';
import { loadWeekBalance } from '../../../business/order/balance';
import { namedMethods } from '../../../business/order/deliveryMethods';
import type { MakerOrderFields } from '../../../business/order/maker';
import { goodsTotals, type LoadedOrder, type Order } from '../../../business/order/order';
import { loadDistributorLists } from '../distributor';
import { type BilledLine, billedLine, settlementContent } from '../orderWithoutCart';

export interface Params {
  orgId: Id;
  matklId?: Id;
  modelId: Id;
  /** The selected variant, and its quantity. */
  productId: Id;
  productNumbers: number | string;
  /** 1 urgent, 2 routine. */
  purchaseType: 1 | 2;
  /** Version of the price policy. */
  versions: Id;
}

export interface CustomizedOrder extends Order<BilledLine>, MakerOrderFields {
  orgAndGroup: string;
  purchaseType: number;
  balance: Balance;
  /** The balance depends on the week in which the goods are requested. */
  byWeek: boolean;
  rebateByWeek: true;
  /** The goods may arrive before the requested week. */
  early: boolean;
}

const modelOf = ({ orgId, matklId, modelId, purchaseType }: Partial<Params>) => ({
  orgId,
  matklId,
  modelId,
  purchaseType,
});

export const loadCustomizedSettlement = ({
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

export const customizedLines = ({ cartDTOs = [] }: Pick<OrderSettlement, 'cartDTOs'>) =>
  cartDTOs.map((line, index) => billedLine(line, index, line.b2bName));

export async function loadCustomized(
  params: Partial<Params>,
): Promise<LoadedOrder<CustomizedOrder>> {
  const { productId, purchaseType = 2 } = params;
  const model = modelOf(params);
  const [answer, weeks] = await Promise.all([
    loadCustomizedSettlement(params),
    options(api.cart_orderWeeknd_POST, { ...model, productId }),
  ]);
  const { cartOrder } = answer;
  const { balanceDTO = {}, deliveryList } = cartOrder;
  const { lists, ...content } = settlementContent(answer);
  const lines = customizedLines(answer);
  const orderBalance = {
    ...balanceDTO,
    totalMoney: Number(balanceDTO.totalMoney) || goodsTotals(lines).amount,
  };
  const [first] = weeks;
  const rebateByWeek = true;
  const [distributors, balance] = await Promise.all([
    loadDistributorLists(cartOrder.custMarketModelDtos),
    first
      ? loadWeekBalance({ ...content, rebateByWeek, weekName: first.name }, orderBalance)
      : orderBalance,
  ]);
  return {
    ...content,
    lines,
    lists: { ...lists, ...distributors.lists, week: weeks },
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
