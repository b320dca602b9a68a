import { MainApiClient as api, ask, type Option, raw } from '../../../api';
import type { ActivityLine } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import { activityKind } from '../../../business/order/activity';
import { cents, NavigationService, ShownError, sum } from '../../../ComponentLibrary';

/** What a dealer secures of one activity. */
export interface Deposit {
  /** The activity's. */
  id?: Id;
  name?: string;
  discount?: string;
  until?: string;
  suppliers: Option[];
  supplier?: Option;
  /** Its products, each with how many are wanted. */
  lines: ActivityLine[];
  /** How many packages. */
  sets: number;
  /** "Y": it goes through the dealer's agent. */
  isFenXiao?: string;
  /** The agent may have the deposit. */
  agreed: boolean;
}

export const kindIn = ({ discount: discountTypeName }: Deposit) =>
  activityKind({ discountTypeName });

export const goesToAgent = ({ supplier, isFenXiao }: Deposit) =>
  [supplier?.desc, isFenXiao].includes('Y');

/** Price groups are the maker's: an agent has none. */
export const shownLines = (deposit: Deposit) =>
  goesToAgent(deposit)
    ? deposit.lines.map(line => ({ ...line, priceGroupName: undefined }))
    : deposit.lines;

/** To the cent for each product, as it is charged. */
export function depositOf(lines: ActivityLine[]) {
  const charged = sum(lines, line => (Number(line.deposit) * line.buyQty).toFixed(2));
  return {
    amount: cents(charged),
    quantity: sum(lines, ({ buyQty }) => buyQty),
    volume: sum(lines, line => Number(line.volume) * line.buyQty),
  };
}

/** As many of a package's products as so many packages have. */
export const depositLines = (lines: ActivityLine[], sets: number) =>
  lines.map(line => ({ ...line, buyQty: (Number(line.packageNum) || 1) * sets }));

/** How many of each are wanted. */
export const amountsIn = (lines: ActivityLine[]): Record<string, number> =>
  Object.fromEntries(lines.map(({ id, buyQty }) => [id, buyQty]));

export const withAmounts = (lines: ActivityLine[], amounts: Record<string, number>) =>
  lines.map(line => ({ ...line, buyQty: amounts[line.id] ?? 0 }));

export interface Saved {
  /** The number under which it was claimed, and what an order can be made of. */
  orderCode?: string;
  id?: Id;
  /** The page on which the deposit is paid. */
  payInfo?: string;
}

/** Claims it. Some packages have an endpoint of their own. */
export async function saveDeposit({ lines, supplier, discount = '' }: Deposit): Promise<Saved> {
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

/** Nothing is claimed or paid twice from the same page: the payment page takes its place. */
export const payDeposit = (uri?: string) =>
  uri
    ? NavigationService.replace('ActivityPayPage', { uri })
    : NavigationService.replace('MyRushPurchase');
