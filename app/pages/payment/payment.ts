import { MainApiClient as api, ask, dict, type Option, raw } from '../../api';
import type { FeeDocumentRecord, FeePayment } from '../../api/records/fees';
import { number } from '../../ComponentLibrary';
import { allInOrder } from '../../core/allInOrder';
import { ShownError } from '../../core/ShownError';

type Code = string | number;

/** What is asked for one or several fee documents, and what it can be paid with. */
export interface Payment extends FeePayment {
  /** On the dealer's account; nothing while it isn't known. */
  balance?: number;
  invoiceTypes: Option[];
}

/** The invoice that most dealers ask for. */
const usualInvoice = 15691143853;

export interface PaymentChoice {
  method?: 'balance' | 'online';
  invoiceType?: Code;
  agreed?: boolean;
}

/** What the user has chosen, as far as it can be had; the usual invoice where nothing was. */
export function choiceOf({ balance, invoiceTypes }: Payment, chosen: PaymentChoice): PaymentChoice {
  const usual = invoiceTypes.find(({ key }) => Number(key) === usualInvoice);
  return {
    ...chosen,
    method: chosen.method === 'balance' && Number(balance) <= 0 ? undefined : chosen.method,
    invoiceType: chosen.invoiceType ?? usual?.key,
  };
}

/** The payment pages tell a refusal by this code alone. */
const isDone = (answer: { code?: unknown }) => Number(answer.code) === 0;

/** An unknown balance is not 0: the payment is tried, and the back end decides. */
async function balanceFor(feeCodeList: string[]): Promise<number | undefined> {
  const answer = await ask(api.orderServiceFee_queryYuend_POST, { feeCodeList }, raw);
  return isDone(answer) ? number(answer.msg?.canUseMoney) : undefined;
}

/** The payment record of one document, or with `batch` of several together. */
export async function loadPayment<Own extends FeePayment>(
  codes: string[],
  batch?: boolean,
): Promise<Payment & Own> {
  const asked = { code: codes.join(','), batch };
  const [balance, record, invoiceTypes] = await allInOrder(
    balanceFor(codes),
    ask(api.orderServiceFee_selectByCodend_GET, asked, {
      ok: [0],
      pick: ({ data }): Own => data,
    }),
    dict('invoiceTypes'),
  );
  return { ...record, balance, invoiceTypes };
}

/** Where a fee document stands. */
type Standing = Pick<FeeDocumentRecord, 'feeCode' | 'status' | 'statusName'>;

const unpaid = 1;
const paid = [2, 9];

/**
 * Has everything been paid? Throws what the user is told when that can't be done any more: a
 * document was cancelled or came too late, or some were paid and others not.
 */
export function areFeesPaid(documents: Standing[]): boolean {
  const others = documents.filter(({ status }) => !paid.includes(Number(status)));
  if (!others.length) return documents.length > 0;
  const closed = documents.find(({ status }) => Number(status) !== unpaid);
  if (closed) throw new ShownError(`服务费单${closed.feeCode}${closed.statusName}，无法继续支付`);
  return false;
}

const headOf = async (feeCode: string): Promise<Standing> =>
  (await ask(api.orderServiceFee_queryFeeItemnd_POST, { feeCode }, { ok: [0] })).main;

/** Unknown counts as open: the back end has the last word when the money comes. */
export const feeStandings = (codes: string[]): Promise<Standing[]> =>
  Promise.all(codes.map(headOf)).catch(() => []);

interface Bill {
  feeCodeList: string[];
  invoiceType?: Code;
}

/** The address of the page on which a bill is paid online. */
export async function cashierOf(bill: Bill): Promise<string> {
  const answer = await ask(api.orderServiceFee_payInfond_POST, bill, raw);
  const { qrCodeUrl, errMsg } = answer.data ?? {};
  if (isDone(answer) && qrCodeUrl) return qrCodeUrl;
  throw new ShownError(answer.msg || errMsg || '系统异常');
}

export const payFromBalance = (bill: Bill) =>
  ask(api.orderServiceFee_sapPaynd_POST, bill, { ok: [0] });
