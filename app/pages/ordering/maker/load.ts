import { MainApiClient as api, ask, type Option, options } from '../../../api';
import type { BillTo, CartLine, ShippingAddress } from '../../../api/records/cart';
import type { Id } from '../../../api/records/common';
import { dealerStocks, inCart, makerStocks, ownStock } from '../../../business/goods/offers';
import { type Balance, balanceOfWeek } from '../../../business/order/account';
import { consignmentsOf, deliveryMethods, ownerOf } from '../../../business/order/delivery';
import { makerLists, needsRemark, salesStores } from '../../../business/order/maker';
import type { Loaded } from '../../../business/order/order';
import { session } from '../../../core/store';
import { listed } from '../another';
import type { MakerLine, MakerOrder } from './order';

export interface Params {
  /** Lines of the cart, each with the policy chosen for it. */
  cartDTOs: (Pick<CartLine, 'id'> & { zhenceid?: Id })[];
  orgAndGroup: string;
  /** 3: a line that can be bought either way; it is bought as routine. */
  purchaseType: number;
  /** An earlier order, to be placed again. */
  id: Id;
}

interface Settled {
  orgAndGroup: string;
  shareFlag?: string;
  office?: { code: string; name: string }[];
  /** The lines of an earlier order. */
  cartDTOs?: MakerLine[];
  cartOrder: {
    orgId: Id;
    matklId: Id;
    isPujie?: boolean;
    cartMap: Record<string, MakerLine[]>;
    balanceMap?: Record<string, Balance>;
    balanceDTO?: Balance;
    billToDTOs?: BillTo[];
    customerAddressDTOs?: ShippingAddress[];
  };
}

async function settle({ cartDTOs = [], orgAndGroup, purchaseType, id }: Partial<Params>) {
  if (id) {
    const again: Settled = await ask(api.cart_showAnotherOrderListnd_GET, { id }, { pick: '' });
    const lines = again.cartDTOs ?? [];
    const balance = again.cartOrder.balanceDTO ?? {};
    return {
      settled: again,
      lines,
      balance,
      versions: listed(lines, ({ policyId }) => policyId),
      cartIds: '',
    };
  }
  const cartIds = listed(cartDTOs, ({ id }) => id);
  const versions = listed(cartDTOs, ({ zhenceid }) => zhenceid);
  const settled: Settled = await ask(
    api.cart_settlementnd_GET,
    { carts: cartIds, orgAndGroup, versions, purchaseType },
    { pick: '' },
  );
  const { cartMap, balanceMap = {} } = settled.cartOrder;
  const [lines = []] = Object.values(cartMap);
  return { settled, lines, balance: Object.values(balanceMap).at(-1) ?? {}, versions, cartIds };
}

async function withStocks(lines: MakerLine[]): Promise<MakerLine[]> {
  const goods = lines.map(line => inCart(line as unknown as CartLine));
  const [stocks, own] = await Promise.all([
    makerStocks(goods, 'stock', session().kdvCode),
    dealerStocks(
      '',
      lines.map(({ productId }) => productId),
    ),
  ]);
  return lines.map((line, at) => {
    const held = own.data?.find(({ productCode }) => `${productCode}` === `${line.productId}`);
    return {
      ...line,
      name: line.b2bName,
      price: Number(line.price),
      quantity: Number(line.quantity),
      inventory: stocks[at]?.inventory,
      myNum: held && ownStock(held),
    };
  });
}

/** The dealer itself is billed for partners' goods, whose delivery is free. */
const arePartners = ([line]: MakerLine[]) => line?.orgCode === '118A';

type Goods = Pick<MakerOrder, 'lines' | 'purchaseType'>;

export async function makerMethods({ lines, purchaseType }: Goods) {
  const orderType = purchaseType === 1 ? '5' : '1';
  const methods = await deliveryMethods({ orderType, items: consignmentsOf(lines) });
  return arePartners(lines) ? methods.map(method => ({ ...method, fee: false })) : methods;
}

/** Everything that the confirmation of an order from the maker starts with. */
export async function loadMakerOrder(params: Partial<Params>): Promise<Loaded<MakerOrder>> {
  const purchaseType = Number(params.purchaseType) === 1 ? 1 : 2;
  const { settled, lines, balance, versions, cartIds } = await settle({ ...params, purchaseType });
  const { cartOrder, office, shareFlag } = settled;
  const { orgId, matklId } = cartOrder;
  const orgAndGroup = params.orgAndGroup ?? settled.orgAndGroup;
  const [organisation = ''] = orgAndGroup.split('-');
  const shared = shareFlag === 'Y';
  const byWeek = purchaseType === 2 && !!cartOrder.isPujie;
  const group = { orgId, matklId };

  async function weeksAndBalance(): Promise<[Option[], Balance]> {
    const weeks = await options(api.cart_orderWeeknd_POST, { ...group, purchaseType });
    const weekName = weeks[0]?.name;
    return [weeks, byWeek ? await balanceOfWeek({ ...group, weekName }, balance) : balance];
  }
  const [stocked, remark, stores, [week, money], consignor, methods] = await Promise.all([
    withStocks(lines),
    needsRemark(organisation),
    salesStores(group),
    weeksAndBalance(),
    // Nobody can tell when routine orders arrive.
    shared && purchaseType === 1 ? ownerOf(lines[0]?.materialGroup) : '',
    makerMethods({ lines, purchaseType }),
  ]);
  const isEcologyGoods = arePartners(lines);
  const lists = { ...makerLists({ ...cartOrder, office }), store: stores, week };
  return {
    lines: stocked,
    lists: isEcologyGoods ? { ...lists, billTo: undefined } : lists,
    methods,
    shared,
    consignor,
    ...group,
    repeats: params.id,
    orgAndGroup,
    versions,
    cartIds,
    purchaseType,
    balance: money,
    byWeek,
    needsRemark: remark,
    isZhsh: organisation === '1161',
    isEcologyGoods,
    useRebate: true,
    early: true,
    payOnline: false,
  };
}
