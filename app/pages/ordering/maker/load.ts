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
  /** Lines of the cart, each with the policy chosen for it. */
  cartDTOs?: (Pick<CartLine, 'id'> & Sold & { zhenceid?: Id })[];
  orgAndGroup?: string;
  /** 3: a line that can be bought either way; it is bought as routine. */
  purchaseType?: number;
  /** An earlier order, to be placed again. */
  id?: Id;
}

/** What an earlier order held has no place in the cart. */
const keyed = (line: SettledLine) => ({ ...line, id: line.id || line.productId });

async function settle({ cartDTOs = [], orgAndGroup, purchaseType, id }: Partial<Params>) {
  if (id) {
    const again = await ask(api.cart_showAnotherOrderListnd_GET, { id });
    const lines = again.cartDTOs ?? [];
    const balance = again.cartOrder.balanceDTO ?? {};
    return {
      settled: again,
      lines,
      balance,
      versions: lines.map(({ policyId }) => policyId).join(','),
      cartIds: '',
    };
  }
  const cartIds = cartDTOs.map(({ id }) => id).join(',');
  const versions = cartDTOs.map(({ zhenceid }) => zhenceid).join(',');
  const settled = await ask(api.cart_settlementnd_GET, {
    carts: cartIds,
    orgAndGroup,
    versions,
    purchaseType,
  });
  const { cartMap = {}, balanceMap = {} } = settled.cartOrder;
  const [lines = []] = Object.values(cartMap);
  return { settled, lines, balance: Object.values(balanceMap).at(-1) ?? {}, versions, cartIds };
}

/** What was settled, as it would be settled now. */
export async function settledNow({ lines, purchaseType }: OrderFromMaker, params: Partial<Params>) {
  const now = await settle({ ...params, purchaseType });
  return { lines: currentLines(lines, now.lines.map(keyed)) };
}

/** What the maker has of each, and the dealer itself. */
export async function stocksOf(lines: MakerLine[]): Promise<Partial<MakerLine>[]> {
  const stocks = await loadBothStocks(lines);
  return stocks.map(({ inventory, myNum }) => ({ inventory, myNum }));
}

/** What the ways of delivery hang on. */
type Sold = Pick<MakerLine, 'productId' | 'orgId' | 'orgCode' | 'materialGroup'>;

/** The dealer itself is billed for partners' goods, whose delivery is free. */
const arePartners = ([line]: Sold[]) => line?.orgCode === '118A';

interface Goods extends Pick<OrderFromMaker, 'purchaseType'> {
  lines: Sold[];
}

export async function makerMethods({ lines, purchaseType }: Goods) {
  const orderType = purchaseType === 1 ? '5' : '1';
  const methods = await loadDeliveryMethods({ orderType, items: consignmentsOf(lines) });
  return arePartners(lines) ? methods.map(method => ({ ...method, fee: false })) : methods;
}

/** Everything that the confirmation of an order from the maker starts with. */
export async function loadMakerOrder(
  params: Partial<Params>,
): Promise<LoadedOrder<OrderFromMaker>> {
  const purchaseType = Number(params.purchaseType) === 1 ? 1 : 2;
  const settling = settle({ ...params, purchaseType });
  // The cart tells what is ordered, and of whom, before it is settled.
  const { orgAndGroup = '', cartDTOs: expected = [] } = params.cartDTOs
    ? params
    : await settling.then(({ settled, lines }) => ({ ...settled, cartDTOs: lines }));
  const [orgId = '', matklId = ''] = orgAndGroup.split('-');
  const group = { orgId, matklId };

  const [{ settled, lines, ...known }, remark, store, week, methods] = await allInOrder(
    settling,
    ifNotRefused(loadNeedsRemark(orgId)),
    ifNotRefused(loadSalesStores(group)),
    options(api.cart_orderWeeknd_POST, { ...group, purchaseType }),
    expected.every(({ materialGroup }) => materialGroup) &&
      makerMethods({ lines: expected, purchaseType }),
  );
  const { cartOrder, office, shareFlag } = settled;
  const shared = shareFlag === 'Y';
  const byWeek = purchaseType === 2 && !!cartOrder.isPujie;
  const [balance, consignor] = await allInOrder(
    byWeek ? loadWeekBalance({ ...group, weekName: week[0]?.name }, known.balance) : known.balance,
    // For routine orders no day of arrival is known.
    shared && purchaseType === 1 ? loadOwner(lines[0]?.materialGroup) : '',
  );
  const isEcologyGoods = arePartners(lines);
  const lists = { ...makerLists({ ...cartOrder, office }), store, week };
  return {
    lines: lines.map(line => ({
      ...keyed(line),
      name: line.b2bName ?? line.productName,
      price: Number(line.price),
      quantity: Number(line.quantity),
    })),
    lists: isEcologyGoods ? { ...lists, billTo: undefined } : lists,
    methods:
      methods && isSame(consignmentsOf(lines), consignmentsOf(expected))
        ? methods
        : await makerMethods({ lines, purchaseType }),
    shared,
    consignor,
    orgId: cartOrder.orgId,
    matklId: cartOrder.matklId,
    repeats: params.id,
    orgAndGroup,
    versions: known.versions,
    cartIds: known.cartIds,
    purchaseType,
    balance,
    byWeek,
    needsRemark: remark,
    isZhsh: orgId === '1161',
    isEcologyGoods,
    useRebate: true,
    early: true,
    payOnline: false,
  };
}
