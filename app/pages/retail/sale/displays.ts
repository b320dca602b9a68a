import { MainApiClient as api, ask } from '../../../api';
import { regionCodes } from '../../../business/order/order';
import { isShared } from '../../../business/stock/stock';
import { ifNotRefused } from '../../../components/refusals';
import { Toast } from '../../../core/kit';
import { type RetailSale, type SaleMethod, stockIn } from './sale';

/** Material groups of commercial displays, which are only sold in some regions. */
const displayGroups = ['1100104', '1100107'];

/** The request about displays; undefined unless the sale has some, all from shared warehouses. */
export function displayQuery(sale: RetailSale) {
  const stock = stockIn(sale);
  const { province, city } = regionCodes(sale);
  const isNeeded =
    city &&
    sale.lines.every(isShared) &&
    stock.some(({ materialGroupCode }) => displayGroups.includes(`${materialGroupCode}`));
  return isNeeded
    ? { productIdList: stock.map(row => row.productCode), provinceId: province, cityId: city }
    : undefined;
}

interface DisplayReply {
  /** 0: they aren't sold in this region. */
  configAddress?: unknown;
  message?: string;
}

const includesInstallation = ({ code }: SaleMethod) => code === '08';

/**
 * Displays are delivered with installation, so that method is selected if it is available. If the
 * region doesn't get displays, the method gets a message, which prevents sending.
 */
export function selectInstallation(
  methods: SaleMethod[],
  { configAddress, message }: DisplayReply,
): SaleMethod[] {
  if (Number(configAddress) === 0)
    return methods.map(method =>
      includesInstallation(method) ? { ...method, msg: message } : method,
    );
  if (!methods.some(includesInstallation)) return methods;
  return methods.map(method =>
    includesInstallation(method) ? { ...method, display: true, check: 1 } : { ...method, check: 0 },
  );
}

export async function applyDisplayRules(
  methods: SaleMethod[],
  query: ReturnType<typeof displayQuery>,
) {
  if (!query) return methods;
  const reply: DisplayReply | undefined = await ifNotRefused(
    ask(api.dealerProductRegion_isSxProductnd_POST, query, { ok: [0] }),
  );
  if (!reply) return methods;
  if (Number(reply.configAddress) === 0) Toast.info(reply.message);
  return selectInstallation(methods, reply);
}
