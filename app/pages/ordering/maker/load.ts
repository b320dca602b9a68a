import { MainApiClient as api, ask, options } from '../../../api';
import type { CartLine } from '../../../api/records/cart';
import type { Id } from '../../../api/records/common';
import type { SettledLine } from '../../../api/records/orderForms';
import { loadBothStocks } from '../../../business/goods/pricesAndStock';
import { loadWeekBalance } from '../../../business/order/balance';
import {
  consignmentsOf,
  loadDeliveryMethods,
  loadOwner,
} from '../../../business/order/loadDeliveryMethods';
import { loadNeedsRemark, loadSalesStores, makerLists } from '../../../business/order/maker';
import type { LoadedOrder } from '../../../business/order/order';
import { currentLines } from '../../../business/order/stopIfChanged';
import { ifNotRefused } from '../../../ComponentLibrary';
import { isSame } from '../../../components/screen/isSame';
import { allInOrder } from '../../../core/allInOrder';
import type { MakerLine, OrderFromMaker } from './order';

export interface Params {
  /** Lines of the cart, each with its selected policy. */
  cartDTOs?: (Pick<CartLine, 'id'> & DeliveredLine & { zhenceid?: Id })[];
  orgAndGroup?: string;
  /** 3: the goods can be bought both ways, and are bought as routine. */
  purchaseType?: number;
  /** Id of an earlier order that is repeated. */
  id?: Id;
}

/** Lines of an earlier order have no id in the cart. */
const withId = (line: SettledLine) => ({ ...line, id: line.id || line.productId });

async function loadSettlement({ cartDTOs = [], orgAndGroup, purchaseType, id }: Partial<Params>) {
  if (id) {
    const earlierOrder = await ask(api.cart_showAnotherOrderListnd_GET, { id });
    const lines = earlierOrder.cartDTOs ?? [];
    const balance = earlierOrder.cartOrder.balanceDTO ?? {};
    return {
      answer: earlierOrder,
      lines,
      balance,
      versions: lines.map(({ policyId }) => policyId).join(','),
      cartIds: '',
    };
  }
  const cartIds = cartDTOs.map(({ id }) => id).join(',');
  const versions = cartDTOs.map(({ zhenceid }) => zhenceid).join(',');
  const answer = await ask(api.cart_settlementnd_GET, {
    carts: cartIds,
    orgAndGroup,
    versions,
    purchaseType,
  });
  const { cartMap = {}, balanceMap = {} } = answer.cartOrder;
  const [lines = []] = Object.values(cartMap);
  return {
    answer,
    lines,
    balance: Object.values(balanceMap).at(-1) ?? {},
    versions,
    cartIds,
  };
}

/** The lines as they would be billed now. */
export async function reloadSettledLines(
  { lines, purchaseType }: OrderFromMaker,
  params: Partial<Params>,
) {
  const newSettlement = await loadSettlement({ ...params, purchaseType });
  return { lines: currentLines(lines, newSettlement.lines.map(withId)) };
}

/** The stock of the maker and of the dealer. */
export async function loadLineStocks(lines: MakerLine[]): Promise<Partial<MakerLine>[]> {
  const stocks = await loadBothStocks(lines);
  return stocks.map(({ inventory, myNum }) => ({ inventory, myNum }));
}

/** The fields that the delivery methods depend on. */
type DeliveredLine = Pick<MakerLine, 'productId' | 'orgId' | 'orgCode' | 'materialGroup'>;

/** Partners' goods (118A): the dealer itself gets the invoice, and delivery is free. */
const arePartnersGoods = ([line]: DeliveredLine[]) => line?.orgCode === '118A';

interface Goods extends Pick<OrderFromMaker, 'purchaseType'> {
  lines: DeliveredLine[];
}

export async function loadMakerMethods({ lines, purchaseType }: Goods) {
  const orderType = purchaseType === 1 ? '5' : '1';
  const methods = await loadDeliveryMethods({ orderType, items: consignmentsOf(lines) });
  return arePartnersGoods(lines) ? methods.map(method => ({ ...method, fee: false })) : methods;
}

export async function loadMakerOrder(
  params: Partial<Params>,
): Promise<LoadedOrder<OrderFromMaker>> {
  const purchaseType = Number(params.purchaseType) === 1 ? 1 : 2;
  const settlementRequest = loadSettlement({ ...params, purchaseType });
  // The cart's params contain what the other requests need, so those don't wait for the settlement.
  const { orgAndGroup = '', cartDTOs: expected = [] } = params.cartDTOs
    ? params
    : await settlementRequest.then(({ answer, lines }) => ({ ...answer, cartDTOs: lines }));
  const [orgId = '', matklId = ''] = orgAndGroup.split('-');
  const group = { orgId, matklId };

  const [{ answer, lines, ...settlement }, needsRemark, stores, weeks, methods] = await allInOrder(
    settlementRequest,
    ifNotRefused(loadNeedsRemark(orgId)),
    ifNotRefused(loadSalesStores(group)),
    options(api.cart_orderWeeknd_POST, { ...group, purchaseType }),
    expected.every(({ materialGroup }) => materialGroup) &&
      loadMakerMethods({ lines: expected, purchaseType }),
  );
  const { cartOrder, office, shareFlag } = answer;
  const isShared = shareFlag === 'Y';
  const byWeek = purchaseType === 2 && !!cartOrder.isPujie;
  const [balance, consignor] = await allInOrder(
    byWeek
      ? loadWeekBalance({ ...group, weekName: weeks[0]?.name }, settlement.balance)
      : settlement.balance,
    // The arrival date of routine orders isn't known.
    isShared && purchaseType === 1 ? loadOwner(lines[0]?.materialGroup) : '',
  );
  const isEcologyGoods = arePartnersGoods(lines);
  const lists = { ...makerLists({ ...cartOrder, office }), store: stores, week: weeks };
  return {
    lines: lines.map(line => ({
      ...withId(line),
      name: line.b2bName ?? line.productName,
      price: Number(line.price),
      quantity: Number(line.quantity),
    })),
    lists: isEcologyGoods ? { ...lists, billTo: undefined } : lists,
    methods:
      methods && isSame(consignmentsOf(lines), consignmentsOf(expected))
        ? methods
        : await loadMakerMethods({ lines, purchaseType }),
    shared: isShared,
    consignor,
    orgId: cartOrder.orgId,
    matklId: cartOrder.matklId,
    repeats: params.id,
    orgAndGroup,
    versions: settlement.versions,
    cartIds: settlement.cartIds,
    purchaseType,
    balance,
    byWeek,
    needsRemark,
    isZhsh: orgId === '1161',
    isEcologyGoods,
    useRebate: true,
    early: true,
    payOnline: false,
  };
}
