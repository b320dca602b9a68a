import { MainApiClient as api, ask, type Option, raw } from '../../../api';
import type { ActivityLine } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { activityKind } from '../../../business/order/activity';
import { NavigationService, roundToCents, ShownError, sum } from '../../../ComponentLibrary';

/** Products of an activity that a dealer secures with a deposit. */
export interface Deposit {
  /** The activity's id. */
  id?: Id;
  name?: string;
  discount?: string;
  until?: string;
  suppliers: Option[];
  supplier?: Option;
  /** The activity's products, each with the chosen quantity. */
  lines: ActivityLine[];
  /** Number of packages. */
  sets: number;
  /** "Y": the deposit goes to the dealer's agent. */
  isFenXiao?: string;
  /** The dealer agrees that the agent gets the deposit. */
  agreed: boolean;
}

export const kindOf = ({ discount: discountTypeName }: Deposit) =>
  activityKind({ discountTypeName });

export const goesToAgent = ({ supplier, isFenXiao }: Deposit) =>
  [supplier?.desc, isFenXiao].includes('Y');

/** Only the maker has price groups, so they are hidden for an agent. */
export const displayedLines = (deposit: Deposit) =>
  goesToAgent(deposit)
    ? deposit.lines.map(line => ({ ...line, priceGroupName: undefined }))
    : deposit.lines;

/** Each product's deposit is rounded to cents, because that is what is charged. */
export function depositSums(lines: ActivityLine[]) {
  const chargedAmount = sum(lines, line => (Number(line.deposit) * line.buyQty).toFixed(2));
  return {
    amount: roundToCents(chargedAmount),
    quantity: sum(lines, ({ buyQty }) => buyQty),
    volume: sum(lines, line => Number(line.volume) * line.buyQty),
  };
}

/** The lines with the quantities that the given number of packages has. */
export const depositLines = (lines: ActivityLine[], sets: number) =>
  lines.map(line => ({ ...line, buyQty: (Number(line.packageNum) || 1) * sets }));

export const quantitiesById = (lines: ActivityLine[]): Record<string, number> =>
  Object.fromEntries(lines.map(({ id, buyQty }) => [id, buyQty]));

export const withQuantities = (lines: ActivityLine[], quantities: Record<string, number>) =>
  lines.map(line => ({ ...line, buyQty: quantities[line.id] ?? 0 }));

export interface DepositClaim {
  /** The claim's number, and the id of what can be ordered with it. */
  orderCode?: string;
  id?: Id;
  /** URL of the page on which the deposit is paid. */
  payInfo?: string;
}

/** Claims the products. Some packages have their own endpoint. */
export async function saveDeposit({
  lines,
  supplier,
  discount = '',
}: Deposit): Promise<DepositClaim> {
  const ids = lines.map(({ id }) => id).join(',');
  const quantities = lines.map(({ buyQty }) => buyQty).join(',');
  const orgId = supplier?.key ?? '';
  const answer = ['套购', '组合购'].includes(discount)
    ? await ask(
        api.marketActivity_saveManynd_POST,
        { prdIds: ids, buyNums: quantities, orgId },
        raw,
      )
    : await ask(api.marketActivity_savend_POST, { prdId: ids, buyNum: quantities, orgId }, raw);
  if (Number(answer?.code ?? -1) !== 0) throw new ShownError(answer?.msg || '认购失败');
  const { data = {}, payInfo } = answer;
  return {
    orderCode: answer.orderCode ?? data.orderCode,
    id: answer.id ?? data.packageMainInfoId,
    payInfo,
  };
}

/**
 * Waits for a claim. Then `onOrdered` deselects its products, also if no answer came: they may be claimed, and
 * would be claimed again with others.
 */
export async function claimOnce<Answer>(claim: Promise<Answer>, onOrdered = () => {}) {
  await claim.then(onOrdered, failure => failure instanceof ShownError || onOrdered());
  return claim;
}

/** The payment page replaces the form, so that nothing is claimed or paid twice. */
export const payDeposit = (uri?: string) =>
  uri
    ? NavigationService.replace('ActivityPayPage', { uri })
    : NavigationService.replace('MyRushPurchase');
