import { MainApiClient as api, ask } from '../../../api';
import { regionCodes } from '../../../business/order/order';
import { isShared } from '../../../business/stock/stock';
import { ifNotRefused } from '../../../components/refusals';
import { Toast } from '../../../core/kit';
import { type RetailSale, type SaleWay, stockIn } from './sale';

/** Goods that shops and hotels put on display: only some regions get them. */
const groups = ['1100104', '1100107'];

/** What is asked of goods for display, all of which leave the shared warehouse. */
export function displaysIn(sale: RetailSale) {
  const stock = stockIn(sale);
  const { province, city } = regionCodes(sale);
  const asked =
    city &&
    sale.lines.every(isShared) &&
    stock.some(({ materialGroupCode }) => groups.includes(`${materialGroupCode}`));
  return asked
    ? { productIdList: stock.map(one => one.productCode), provinceId: province, cityId: city }
    : undefined;
}

interface DisplayReply {
  /** 0: the region doesn't get them. */
  configAddress?: unknown;
  message?: string;
}

const isInstalled = ({ code }: SaleWay) => code === '08';

/** They can only be installed where they are delivered, if the region gets them at all. */
export function withDisplays(ways: SaleWay[], { configAddress, message }: DisplayReply): SaleWay[] {
  if (Number(configAddress) === 0)
    return ways.map(way => (isInstalled(way) ? { ...way, msg: message } : way));
  if (!ways.some(isInstalled)) return ways;
  return ways.map(way =>
    isInstalled(way) ? { ...way, display: true, check: 1 } : { ...way, check: 0 },
  );
}

export async function forDisplay(ways: SaleWay[], asked: ReturnType<typeof displaysIn>) {
  if (!asked) return ways;
  const told: DisplayReply | undefined = await ifNotRefused(
    ask(api.dealerProductRegion_isSxProductnd_POST, asked, { ok: [0] }),
  );
  if (!told) return ways;
  if (Number(told.configAddress) === 0) Toast.info(told.message);
  return withDisplays(ways, told);
}
