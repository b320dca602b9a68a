import { MainApiClient as api, ask, dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import { ifNotRefused } from '../../components/refusals';
import { byKey } from '../../core/CommonUtils';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { reloadStock } from './loadStock';
import type { AtHand } from './StockAtHand';
import { warehouseTypes } from './stock';
import type { StockLine } from './stockLines';

/** An order that was placed with the dealer. */
interface ReceivedOrder {
  orgId?: Id;
  orgCode?: string;
  /** The dealer whose stock at the maker is requested. */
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

/** Some dealers may send the goods of some material groups only from shared warehouses. */
async function usesOnlyShared({ orgCode }: ReceivedOrder, [first]: WantedProduct[]) {
  const limited = await ifNotRefused(ask(api.comm_sysconfignd_GET, { key: 'QD_ONLY_SHARE_STORE' }));
  if (limited !== 'Y') return false;
  const query = { orgId: orgCode, matklId: first?.materialGroupCode };
  return (await ifNotRefused(ask(api.customer_queryShareFlagnd_GET, query))) === 'Y';
}

function loadMakerStock({ kdvCode, orgId }: ReceivedOrder, lines: WantedProduct[]) {
  const fields = {
    code: lines.map(({ productCode }) => productCode).join(','),
    kdvCode: lines.map(() => kdvCode).join(','),
    orgId: lines.map(() => orgId).join(','),
    queryType: 'check',
  };
  return ask(api.product_getStocksnd_POST, fields);
}

async function loadDealerStock(lines: WantedProduct[]) {
  const productCodes = lines.map(({ productCode }) => productCode);
  const fields = { supplierCode: session().kdvCode, productCodes };
  const { data } = await dms('hasProInv', fields, { as });
  return data;
}

/** The best stock for a line, from the dealer's own warehouses or from the shared ones. */
async function findBestStock(
  order: ReceivedOrder,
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

type StockOptions = Required<
  Pick<StockLine, 'remaining' | 'maxQuantity' | 'stock' | 'atHand' | 'portions'>
>;

/**
 * For each line of such an order: the stock that it can be taken from. `refuse` returns a message
 * if a type of warehouse can't be used.
 */
export async function loadStockForOrder(
  order: ReceivedOrder,
  lines: WantedProduct[],
  refuse?: (stock: Pick<StockRow, 'wmrWarehouseType'>) => string | undefined,
): Promise<(StockOptions & Pick<StockLine, 'refuse'>)[]> {
  const [onlyShared, maker, dealer] = await Promise.all([
    usesOnlyShared(order, lines),
    ifNotRefused(loadMakerStock(order, lines)),
    ifNotRefused(loadDealerStock(lines)),
  ]);
  return lines.map(line => {
    const { productCode, zzprdmodel, quantity } = line;
    const makerEntry = byKey(maker, productCode, 'productCode');
    const dealerEntry = byKey(dealer, productCode, 'productCode');
    const takeFrom = (wmrWarehouseType: string) => async () => {
      const refusal = refuse?.({ wmrWarehouseType });
      if (refusal) throw new ShownError(refusal);
      return findBestStock(order, line, wmrWarehouseType);
    };
    const places: AtHand[] = [
      { name: '自有仓', count: dealerEntry?.invQty, takeBest: takeFrom(warehouseTypes.own) },
      { name: '共享仓', count: dealerEntry?.wmrInvQty, takeBest: takeFrom(warehouseTypes.shared) },
      { name: '澜岳', count: makerEntry?.inventory },
      { name: '共享', count: makerEntry?.sharedInv },
    ];
    return {
      remaining: quantity,
      maxQuantity: 999,
      atHand: places.filter(({ count }) => count !== undefined && count !== ''),
      stock: {
        productCode,
        zzprdmodel,
        type: zzprdmodel,
        orgId: makerEntry?.orgId ?? order.orgId,
        wmrWarehouseType: onlyShared ? warehouseTypes.shared : '',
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

/** Updates the available quantity of all portions. */
export const reloadPortions = async <Line extends StockLine>({ lines }: { lines: Line[] }) => ({
  lines: await Promise.all(
    lines.map(async (line): Promise<Line> => {
      const { lines: portions } = await reloadStock({ lines: line.portions });
      return { ...line, portions };
    }),
  ),
});

/** The same, together with the available quantity in each place. */
export async function reloadStockLines<Line extends StockLine>(
  lines: Line[],
  places: Promise<Pick<StockLine, 'atHand'>[]>,
): Promise<Line[]> {
  const [currentPlaces, reloaded] = await Promise.all([places, reloadPortions({ lines })]);
  return reloaded.lines.map((line, index) => ({ ...line, atHand: currentPlaces[index]?.atHand }));
}
