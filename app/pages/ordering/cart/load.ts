import { MainApiClient as api, ask } from '../../../api';
import type { CartContent, CartGroup, CartLine } from '../../../api/records/cart';
import { latestCartGroups, loadCartGroups } from '../../../business/goods/cartGroups';
import {
  fromCart,
  isFromAgent,
  loadAgentPrices,
  loadBothStocks,
  loadDealerStocks,
  loadMakerPrices,
  loadRebate,
} from '../../../business/goods/pricesAndStock';
import { ifNotRefused } from '../../../components/refusals';
import { byKey } from '../../../core/CommonUtils';
import { Toast } from '../../../core/kit';
import type { CartRow, CartSection, Offer } from './records';

async function loadMakerOffers(lines: CartLine[]): Promise<Offer[]> {
  const goods = lines.map(fromCart);
  const [prices, stocks] = await Promise.all([
    loadMakerPrices(goods),
    ifNotRefused(loadBothStocks(goods)),
  ]);
  return lines.map((_, index) => ({ prices: prices[index], stocks: stocks?.[index] }));
}

/** The gateway's code for products about which it has no data. */
const noDataCode = '9401';

async function loadAgentOffers(lines: CartLine[]): Promise<Offer[]> {
  const [prices, { data, code, msg }] = await Promise.all([
    loadAgentPrices(lines.map(fromCart)),
    loadDealerStocks(
      lines[0]?.agentKdvCode ?? '',
      lines.map(({ productId }) => productId),
    ),
  ]);
  if (!data && `${code}` !== noDataCode) Toast.fail(msg);
  const stockOf = ({ productId }: CartLine) => byKey(data, productId, 'productCode') ?? {};
  return lines.map((line, index) => ({ prices: prices[index], stocks: data && stockOf(line) }));
}

/** The rebate that is paid back later for one piece. Without the agent's stock, no rebate is shown. */
export const loadLineRebate = async (line: CartRow) =>
  isFromAgent(line) && !line.stocks
    ? undefined
    : loadRebate(fromCart(line), { pricingGroup: line.prices?.pricingGroupCode });

async function loadGroup({ code }: CartGroup): Promise<CartSection> {
  const content: CartContent = await ask(api.cart_showCartListnd_GET, { orgAndGroup: code });
  const { cartDTOs = [], policyMap: policies = {}, customerModel } = content;
  // Quantities may be strings, and adding those would turn 1 + 1 into 11.
  const lines = cartDTOs.map(line => ({ ...line, quantity: Number(line.quantity) || 0 }));
  return { code, kdvCode: customerModel?.kdvCode, lines, policies };
}

/**
 * Loads the list of the cart's groups, and the lines of those that `pick` selects. Rejects if any of
 * them fails. To save time, the lines of the groups from the last load are requested together with the list.
 */
export async function loadCart(pick: (allGroups: CartGroup[]) => CartGroup[]) {
  const preloaded = new Map(pick(latestCartGroups()).map(group => [group.code, loadGroup(group)]));
  for (const group of preloaded.values()) group.catch(() => {});
  const allGroups = await loadCartGroups();
  const groups = await Promise.all(
    pick(allGroups).map(group => preloaded.get(group.code) ?? loadGroup(group)),
  );
  return { allGroups, groups: groups.filter(({ lines }) => lines.length) };
}

/** The supplier of a group. All of its lines have the same one. */
const supplierOf = ({ lines: [first] }: CartSection) =>
  first && isFromAgent(first) ? `agent ${first.agentKdvCode}` : 'maker';

/** The suppliers' data by line id. There is one request for each supplier. */
export async function loadOffers(groups: CartSection[]): Promise<Map<CartRow['id'], Offer>> {
  const suppliers = [...new Set(groups.map(supplierOf))];
  const offers = suppliers.map(async supplier => {
    const lines = groups
      .filter(group => supplierOf(group) === supplier)
      .flatMap(group => group.lines);
    const answers = await (supplier === 'maker' ? loadMakerOffers(lines) : loadAgentOffers(lines));
    return lines.map(({ id }, index) => [id, answers[index] ?? {}] as const);
  });
  return new Map((await Promise.all(offers)).flat());
}
