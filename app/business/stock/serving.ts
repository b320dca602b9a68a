import { MainApiClient as api, ask, dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import { ifNotRefused } from '../../components/refusals';
import { byKey } from '../../core/CommonUtils';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import type { StockLine } from './portions';
import type { AtHand } from './StockAtHand';
import { warehouses } from './stock';
import { withStockNow } from './stockPage';

/** An order that was placed with the dealer. */
interface Served {
  orgId?: Id;
  orgCode?: string;
  /** Whose prices and stock at the maker count. */
  kdvCode?: string;
  customerCode?: string;
  engineeringCode?: string;
}

interface WantedProduct {
  productCode: Id;
  materialGroupCode?: Id;
  zzprdmodel?: string;
  quantity: number;
}

const as = 'dealer';

/** Some dealers send goods of some groups from the shared warehouses alone. */
async function sharedOnly({ orgCode }: Served, [first]: WantedProduct[]) {
  const limited = await ifNotRefused(ask(api.comm_sysconfignd_GET, { key: 'QD_ONLY_SHARE_STORE' }));
  if (limited !== 'Y') return false;
  const asked = { orgId: orgCode, matklId: first?.materialGroupCode };
  return (await ifNotRefused(ask(api.customer_queryShareFlagnd_GET, asked))) === 'Y';
}

/** What the maker has of each, the products side by side. */
function atMaker({ kdvCode, orgId }: Served, lines: WantedProduct[]) {
  const fields = {
    code: lines.map(({ productCode }) => productCode).join(','),
    kdvCode: lines.map(() => kdvCode).join(','),
    orgId: lines.map(() => orgId).join(','),
    queryType: 'check',
  };
  return ask(api.product_getStocksnd_POST, fields);
}

async function atDealer(lines: WantedProduct[]) {
  const productCodes = lines.map(({ productCode }) => productCode);
  const fields = { supplierCode: session().kdvCode, productCodes };
  const { data } = await dms('hasProInv', fields, { as });
  return data;
}

/** The stock line that serves a line best, from the dealer's own warehouses or the shared ones. */
async function bestOf(
  order: Served,
  line: WantedProduct,
  wmrWarehouseType: string,
): Promise<StockRow> {
  const { productCode: code, zzprdmodel, quantity: borderedQty } = line;
  const terms = {
    borderedQty,
    code,
    zzprdmodel,
    model: zzprdmodel,
    wmrWarehouseType,
    wmrInvStatus: '110',
    invType: '110',
    isFuzzy: false,
    orgCode: order.orgCode,
    customerCode: order.customerCode ?? '',
    isEngineering: !!order.engineeringCode,
  };
  const { data } = await dms('salesOrderInventoryFast', { terms }, { as });
  if (!data) throw new ShownError('暂无符合条件的库存');
  return data;
}

type Serving = Required<Pick<StockLine, 'rest' | 'most' | 'stock' | 'atHand' | 'portions'>>;

/**
 * From where each line of such an order can be served, side by side with the lines. `refuse` tells
 * why one kind of warehouse won't do.
 */
export async function serving(
  order: Served,
  lines: WantedProduct[],
  refuse?: (stock: Pick<StockRow, 'wmrWarehouseType'>) => string | undefined,
): Promise<(Serving & Pick<StockLine, 'refuse'>)[]> {
  const [onlyShared, maker, dealer] = await Promise.all([
    sharedOnly(order, lines),
    ifNotRefused(atMaker(order, lines)),
    ifNotRefused(atDealer(lines)),
  ]);
  return lines.map(line => {
    const { productCode, zzprdmodel, quantity } = line;
    const there = byKey(maker, productCode, 'productCode');
    const here = byKey(dealer, productCode, 'productCode');
    const takeFrom = (wmrWarehouseType: string) => async () => {
      const refusal = refuse?.({ wmrWarehouseType });
      if (refusal) throw new ShownError(refusal);
      return bestOf(order, line, wmrWarehouseType);
    };
    const places: AtHand[] = [
      { name: '自有仓', count: here?.invQty, take: takeFrom(warehouses.own) },
      { name: '共享仓', count: here?.wmrInvQty, take: takeFrom(warehouses.shared) },
      { name: '澜岳', count: there?.inventory },
      { name: '共享', count: there?.sharedInv },
    ];
    return {
      rest: quantity,
      most: 999,
      atHand: places.filter(({ count }) => count !== undefined && count !== ''),
      stock: {
        productCode,
        zzprdmodel,
        type: zzprdmodel,
        orgId: there?.orgId ?? order.orgId,
        wmrWarehouseType: onlyShared ? warehouses.shared : '',
        pageType: 'NewTheorderdetails',
        isFuzzy: '1',
        orgShow: true,
        isShowShipper: true,
      },
      portions: [],
      refuse,
    };
  });
}

/** Lines that were split over the stock, with what that holds now. */
export const withPortionsNow = async <Line extends StockLine>({ lines }: { lines: Line[] }) => ({
  lines: await Promise.all(
    lines.map(async (line): Promise<Line> => {
      const { lines: portions } = await withStockNow({ lines: line.portions });
      return { ...line, portions };
    }),
  ),
});

/** The same, with what there is of each product in all places. */
export async function servedNow<Line extends StockLine>(
  lines: Line[],
  places: Promise<Pick<StockLine, 'atHand'>[]>,
): Promise<Line[]> {
  const [now, taken] = await Promise.all([places, withPortionsNow({ lines })]);
  return taken.lines.map((line, index) => ({ ...line, atHand: now[index]?.atHand }));
}
