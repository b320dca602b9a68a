import { MainApiClient as api, ask, dict, type Option, raw } from '../../api';
import type { FeeDocumentRecord, FeePayment } from '../../api/records/fees';
import { toNumber } from '../../ComponentLibrary';
import { allInOrder } from '../../core/allInOrder';
import { ShownError } from '../../core/ShownError';

type Code = string | number;

/** The payment for one or several fee documents, and the choices that the user has. */
export interface Payment extends FeePayment {
  /** The balance of the dealer's account. Missing if it isn't known. */
  balance?: number;
  invoiceTypes: Option[];
}

/** The type of invoice that most dealers choose. */
const defaultInvoice = 15691143853;

export interface PaymentChoice {
  method?: 'balance' | 'online';
  invoiceType?: Code;
  agreed?: boolean;
}

/** The user's choices, without an empty balance. The type of invoice has a default. */
export function choiceOf(
  { balance, invoiceTypes }: Payment,
  userChoice: PaymentChoice,
): PaymentChoice {
  const defaultType = invoiceTypes.find(({ key }) => Number(key) === defaultInvoice);
  return {
    ...userChoice,
    method: userChoice.method === 'balance' && Number(balance) <= 0 ? undefined : userChoice.method,
    invoiceType: userChoice.invoiceType ?? defaultType?.key,
  };
}

/** For these endpoints, only the code marks a refusal. */
const isDone = (answer: { code?: unknown }) => Number(answer.code) === 0;

/** An unknown balance isn't 0. The user can try to pay from it, and the back end decides. */
async function loadBalance(feeCodeList: string[]): Promise<number | undefined> {
  const answer = await ask(api.orderServiceFee_queryYuend_POST, { feeCodeList }, raw);
  return isDone(answer) ? toNumber(answer.msg?.canUseMoney) : undefined;
}

/** Loads the payment for one document, or with `batch` for several together. */
export async function loadPayment<Own extends FeePayment>(
  codes: string[],
  batch?: boolean,
): Promise<Payment & Own> {
  const fields = { code: codes.join(','), batch };
  const [balance, record, invoiceTypes] = await allInOrder(
    loadBalance(codes),
    ask(api.orderServiceFee_selectByCodend_GET, fields, {
      ok: [0],
      pick: ({ data }): Own => data,
    }),
    dict('invoiceTypes'),
  );
  return { ...record, balance, invoiceTypes };
}

type FeeState = Partial<Pick<FeeDocumentRecord, 'feeCode' | 'status' | 'statusName'>>;

const unpaidStatus = 1;
const paidStatuses = [2, 9];

/**
 * Whether everything is paid. Throws a message for the user if the rest can't be paid any more,
 * because a document was cancelled or has expired, or because only some documents are paid.
 */
export function areFeesPaid(documents: FeeState[]): boolean {
  const unpaidDocuments = documents.filter(({ status }) => !paidStatuses.includes(Number(status)));
  if (!unpaidDocuments.length) return documents.length > 0;
  const closed = documents.find(({ status = unpaidStatus }) => Number(status) !== unpaidStatus);
  if (closed) {
    const { feeCode = '', statusName = '' } = closed;
    throw new ShownError(`服务费单${feeCode}${statusName}，无法继续支付`);
  }
  return false;
}

const loadFeeState = async (feeCode: string): Promise<FeeState> =>
  (await ask(api.orderServiceFee_queryFeeItemnd_POST, { feeCode }, { ok: [0] })).main;

/**
 * If the states can't be loaded, the fees count as unpaid, like one without a status. The back end
 * decides whether it accepts the money.
 */
export const loadFeeStates = (codes: string[]): Promise<FeeState[]> =>
  Promise.all(codes.map(loadFeeState)).catch(() => []);

interface Bill {
  feeCodeList: string[];
  invoiceType?: Code;
}

/** Returns the URL of the page on which a bill is paid online. */
export async function loadCashierPage(bill: Bill): Promise<string> {
  const answer = await ask(api.orderServiceFee_payInfond_POST, bill, raw);
  const { qrCodeUrl, errMsg } = answer.data ?? {};
  if (isDone(answer) && qrCodeUrl) return qrCodeUrl;
  throw new ShownError(answer.msg || errMsg || '系统异常');
}

export const payFromBalance = (bill: Bill) =>
  ask(api.orderServiceFee_sapPaynd_POST, bill, { ok: [0] });
