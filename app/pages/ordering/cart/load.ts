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

async function fromMaker(lines: CartLine[]): Promise<Offer[]> {
  const goods = lines.map(fromCart);
  const [prices, stocks] = await Promise.all([
    loadMakerPrices(goods),
    ifNotRefused(loadBothStocks(goods)),
  ]);
  return lines.map((_, at) => ({ prices: prices[at], stocks: stocks?.[at] }));
}

/** The gateway has nothing to tell about these products. */
const nothingKnown = '9401';

async function fromAgent(lines: CartLine[]): Promise<Offer[]> {
  const [prices, { data, code, msg }] = await Promise.all([
    loadAgentPrices(lines.map(fromCart)),
    loadDealerStocks(
      lines[0]?.agentKdvCode ?? '',
      lines.map(({ productId }) => productId),
    ),
  ]);
  if (!data && `${code}` !== nothingKnown) Toast.fail(msg);
  const stockOf = ({ productId }: CartLine) => byKey(data, productId, 'productCode') ?? {};
  return lines.map((line, at) => ({ prices: prices[at], stocks: data && stockOf(line) }));
}

/** What is paid back for one later. Where an agent's stock can't be told, no rebate is. */
export const rebateOfLine = async (line: CartRow) =>
  isFromAgent(line) && !line.stocks
    ? undefined
    : loadRebate(fromCart(line), { pricingGroup: line.prices?.pricingGroupCode });

async function loadGroup({ code }: CartGroup): Promise<CartSection> {
  const content: CartContent = await ask(api.cart_showCartListnd_GET, { orgAndGroup: code });
  const { cartDTOs = [], policyMap: policies = {}, customerModel } = content;
  // Where a quantity came as a text, one more of it would be ten times as much.
  const lines = cartDTOs.map(line => ({ ...line, quantity: Number(line.quantity) || 0 }));
  return { code, kdvCode: customerModel?.kdvCode, lines, policies };
}

/**
 * The cart's groups, and the lines of those that are picked; one that can't be read fails them all.
 * What is known of the groups from before is asked for at once, and counts where it still holds.
 */
export async function loadCart(pick: (named: CartGroup[]) => CartGroup[]) {
  const early = new Map(pick(latestCartGroups()).map(group => [group.code, loadGroup(group)]));
  for (const group of early.values()) group.catch(() => {});
  const named = await loadCartGroups();
  const groups = await Promise.all(pick(named).map(one => early.get(one.code) ?? loadGroup(one)));
  return { named, groups: groups.filter(({ lines }) => lines.length) };
}

/** Whom a group's first line is bought from; that holds for all of them. */
const sellerOf = ({ lines: [first] }: CartSection) =>
  first && isFromAgent(first) ? `agent ${first.agentKdvCode}` : 'maker';

/** What the suppliers say of each line, by its id. Each is asked once, whatever it sells. */
export async function offersFor(groups: CartSection[]): Promise<Map<CartRow['id'], Offer>> {
  const sellers = [...new Set(groups.map(sellerOf))];
  const offers = sellers.map(async seller => {
    const lines = groups.filter(group => sellerOf(group) === seller).flatMap(group => group.lines);
    const told = await (seller === 'maker' ? fromMaker(lines) : fromAgent(lines));
    return lines.map(({ id }, at) => [id, told[at] ?? {}] as const);
  });
  return new Map((await Promise.all(offers)).flat());
}
